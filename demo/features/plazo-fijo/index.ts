/*
 * Sets up the time deposit part of the demo bank: it grants the permissions, adds an operator with
 * fewer rights and a person without deposits, and then lets three modules register their routes on
 * the same `api` and `bank`.
 */
import type { Api, Bank } from '../../ground';
import { cedips } from './cedips';
import { constitucion } from './constitucion';
import { vigentes } from './vigentes';

/** Time deposits, and the certificates that are their transferable form. */
export function plazoFijo(api: Api, bank: Bank): void {
  bank.permitir({
    constitucionPlazoFijo: ['constituir', 'firmar', 'enviarFirma'],
    consultaPlazosFijosVigentes: ['ingresar'],
    consultaGestionCedip: [
      'ingresar', 'sign', 'sendToSign', 'depositar', 'solicitarTransmision', 'modificarCtaAcreditar', 'anularTransmision',
      'aceptarTransmision', 'repudiarTransmision', 'agregarBeneficiario',
    ], // prettier-ignore
  });
  // The removed permissions mix single actions such as `firmar` with a whole area,
  // `consultaPlazosFijosVigentes`.
  bank.operador(bank.habituales.bruno.cliente, '25181001', 'Teresa Godoy', 'No firma, no ve los plazos fijos ni admite CEDIP', {
    firmante: false,
    sinPermisos: ['firmar', 'sign', 'consultaPlazosFijosVigentes', 'aceptarTransmision'],
  });
  bank.persona('25181002', 'Ramiro Ledesma', 'No tiene plazos fijos');
  vigentes(api, bank);
  constitucion(api, bank);
  cedips(api, bank);
}
