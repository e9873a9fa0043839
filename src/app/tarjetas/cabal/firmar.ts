import { inject } from '@angular/core';
import { evenIfRefused, outcome } from '../../core/http/outcome';
import { whileShown } from '../../core/while-shown';
import { Entrega, ResultadoFirma, AjustesFirma, clavesComo, leerDesafio, leerRespuesta, leerResultado } from '../../segundo-factor';
import { FactorCabal, TarjetaCabalResource } from './tarjeta-cabal.resource';

/** Call it while a controller is created. The function that it returns requests the challenge of the second factor. */
export function pedirFirma(): () => Promise<Entrega> {
  const resource = inject(TarjetaCabalResource);
  const shown = whileShown();
  return () => shown(evenIfRefused(resource.solicitarFirma())).then(leerDesafio);
}

const NOMBRES = { claveIngreso: 'clave', claveMovil: 'clave', coordenadaA: 'coord1', coordenadaB: 'coord2' } as const;

/** Cabal's operations are signed and carried out in one call. A success comes without a text, so `exito` is shown. */
export function firmarCon(enviar: (factor: FactorCabal) => Promise<ResultadoFirma | undefined>, exito: string): AjustesFirma['firmar'] {
  return async (factor, tipo) => {
    const respuesta = await evenIfRefused(enviar(clavesComo(NOMBRES, tipo, factor)));
    const hecha = outcome(respuesta) === 'done' && !respuesta?.mensaje;
    return { ...(hecha ? leerRespuesta(respuesta, exito) : leerResultado(respuesta)), comprobante: false };
  };
}
