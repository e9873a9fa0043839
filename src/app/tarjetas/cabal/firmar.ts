import { inject } from '@angular/core';
import { evenIfRefused, outcome } from '../../core/http/outcome';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import { Entrega, ResultadoFirma, SigningHost, leerDesafio, leerRespuesta, leerResultado } from '../../segundo-factor';
import { FactorCabal, TarjetaCabalResource } from './tarjeta-cabal.resource';

/** For a confirmation, while it is being built. The function asks for the challenge; a failure it tells, and gives nothing. */
export function pedirFirma(): () => Promise<Entrega | undefined> {
  const resource = inject(TarjetaCabalResource);
  const popups = inject(PopupService);
  const shown = whileShown();
  return () => shown(evenIfRefused(resource.solicitarFirma())).then(leerDesafio, (failure) => void popups.failure(failure));
}

/** Cabal's operations are signed and made in one call, whose success comes without a text. None has a receipt. */
export function firmarCon(enviar: (factor: FactorCabal) => Promise<ResultadoFirma | undefined>, exito: string): SigningHost['firmar'] {
  return async ({ contrasena, claveMovil, coordenadaA, coordenadaB }, tipoSegundoFactor) => {
    const factor = { tipoSegundoFactor, clave: contrasena || claveMovil || undefined, coord1: coordenadaA, coord2: coordenadaB };
    const respuesta = await evenIfRefused(enviar(factor));
    const hecha = outcome(respuesta) === 'done' && !respuesta?.mensaje;
    return { ...(hecha ? leerRespuesta(respuesta, exito) : leerResultado(respuesta)), comprobante: false };
  };
}
