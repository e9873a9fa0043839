import { inject } from '@angular/core';
import { evenIfRefused } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { whileShown } from '../../core/while-shown';
import { Entrega, RespuestaCreacion, leerCreacion } from '../../segundo-factor';
import type { ConFirma, Firmantes } from '../../shared/confirmacion/confirmacion.component';
import type { Fila } from '../../shared/dato/filas.component';
import { EcheqUtil } from '../echeq-util';
import type { PantallaFirma } from './botones';

interface Generacion<Respuesta> {
  crear: (conFirma: boolean) => Promise<Respuesta | undefined>;
  /** Reads the answer, if it differs from that of the other create calls. */
  leer?: (respuesta?: Respuesta) => Entrega;
  detalle?: () => Fila[];
}

/**
 * Returns the handler for a confirmation's buttons; call it in an injection context. An answer with status 200, even a
 * refusal, opens the signing screen. Any other failure shows an alert, and the customer can try again.
 */
export function generarOperacion<Respuesta extends RespuestaCreacion>(
  pantalla: PantallaFirma,
  { crear, leer, detalle }: Generacion<Respuesta>,
) {
  const navigation = inject(NavigationService);
  const util = inject(EcheqUtil);
  const shown = whileShown();
  return oneAtATime((conFirma: ConFirma) =>
    shown(evenIfRefused(crear(conFirma === 's'))).then(
      (respuesta) => navigation.go(pantalla, { entrega: (leer ?? leerCreacion)(respuesta), detalle: detalle?.() }),
      (fallo) => util.showError(fallo),
    ),
  );
}

/** A company's two buttons, with the permissions that they need, if any. */
export const firmantes = (firmar?: Firmantes['firmar'], enviarFirma?: Firmantes['enviarFirma']): Firmantes => ({
  firmar,
  enviarFirma,
  textoEnviar: 'Enviar a la Firma',
});
