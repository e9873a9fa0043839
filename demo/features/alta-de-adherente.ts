/*
 * Enrols a customer without web banking through a chain of tokens. Checked personal and card data
 * give a token, re-entry gives another for the same document, and the last route trades one for a
 * new customer with the chosen password. The token alone carries the document from step to step.
 */
import { randomUUID } from 'node:crypto';
import type { AltaDeAdherenteResource as Alta } from '../../src/app/alta-de-adherente/alta-de-adherente.resource';
import { Api, Bank, ficha, refuse } from '../ground';

/** The document of a customer who has a debit card but no web banking yet. */
const SIN_BANCA = '40111222';

/**
 * Passes on the result of `refuse`, so that it can stand as a branch of the conditional
 * expressions below.
 */
const noCoinciden = () => refuse({ codigoError: -10, mensaje: 'Los datos ingresados no coinciden con los registrados en el banco.' });

/** A customer enrols in the web banking, and can log in afterwards. */
export function altaDeAdherente(api: Api, bank: Bank): void {
  bank.notas.push(`${SIN_BANCA} puede darse de alta en /#/alta-de-adherente/documento`);

  /** The documents whose data were checked, by the token of the check. */
  const tokens = new Map<string, string>();
  const comprobado = (dni: string) => {
    const token = randomUUID();
    tokens.set(token, dni);
    return { token, bancaActiva: bank.usuario(dni) ? 1 : 0 };
  };
  // Removes the slash from the date on file: `11/28` is matched by `1128`.
  const tieneTarjeta = (dni: string, { cvv, fechaExpiracion }: { cvv: string; fechaExpiracion: string }) => {
    const { tarjeta } = ficha(dni);
    return tarjeta.cvv === cvv && tarjeta.vencimiento.replace('/', '') === fechaExpiracion;
  };

  api.post<Alta['validarDatosAltaAdh']>('/publico/altaBlanqueoKXT/solicitarAltaKXT', ({ body }) => {
    const dni = body.nroDocumento;
    const { nacimiento, tarjeta } = ficha(dni);
    const matches = tieneTarjeta(dni, body) && body.nroTarjetaDebito === tarjeta.numero && body.fechaNacimiento === nacimiento;
    // Wrong data and an unknown document end in the same refusal, which doesn't tell them apart.
    return matches && (dni === SIN_BANCA || bank.usuario(dni)) ? comprobado(dni) : noCoinciden();
  });

  api.post<Alta['altaAdherenteReIngreso']>('/publico/altaBlanqueoKXT/solicitarReingresoKXT', ({ body }) => {
    const dni = tokens.get(body.token);
    // An unknown token gives `undefined` and stops here, before a card is looked up.
    return dni && tieneTarjeta(dni, body) ? comprobado(dni) : noCoinciden();
  });

  api.post<Alta['altaAdherente']>('/publico/altaBlanqueoKXT/altaAdherente', ({ body: { token, pass } }) => {
    // The second test is needed because re-entry leaves the earlier token in place: after
    // enrolment with one, the other would still name this document and add the customer twice.
    if (tokens.get(token) !== SIN_BANCA || bank.usuario(SIN_BANCA))
      refuse({ codigoError: -10, mensaje: 'La solicitud de alta ha vencido.' });
    tokens.delete(token);
    bank.persona(SIN_BANCA, 'Teresa Zárate', 'Dada de alta en la aplicación', { clave: pass, saldos: [['CA$', 1_500_000]] });
  });
}
