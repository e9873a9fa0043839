/*
 * Enrols a card holder in public steps tied together by a token. The check of document, birth date
 * and card issues the token, re-entry exchanges a token and card data for a further one, and
 * setting the password uses it up. The map `tokens` remembers which document a token vouches for,
 * so the last step takes the document from there and not from the request.
 */
import { randomUUID } from 'node:crypto';
import type { Hono } from 'hono';
import { Bank, refuse } from './bank';
import { ficha } from './ficha';
import { crearCuentas } from './usuarios';

/** A customer who has a debit card but no web banking yet. */
const cliente = { dni: '40111222', nombre: 'Teresa', apellido: 'Zárate' };

/** A customer enrols in the web banking, and can log in afterwards. */
export function altaDeAdherente(api: Hono, bank: Bank): void {
  /** Whose data have been checked, by the token that tells so. */
  const tokens = new Map<string, string>();
  // Existing customers get a token too; `bancaActiva` is 1 for them and 0 for a document that no
  // customer has yet.
  const comprobado = (dni: string) => {
    const token = randomUUID();
    tokens.set(token, dni);
    return { token, bancaActiva: bank.usuarios.some((usuario) => usuario.dni === dni) ? 1 : 0 };
  };
  // The date on file may hold a slash, the one in the request holds none: `08/27` on file matches
  // `0827`.
  const tieneTarjeta = (dni: string, { cvv, fechaExpiracion }: { cvv: string; fechaExpiracion: string }) => {
    const { tarjeta } = ficha(dni);
    return tarjeta.cvv === cvv && tarjeta.vencimiento.replace('/', '') === fechaExpiracion;
  };

  api.post('/publico/altaBlanqueoKXT/solicitarAltaKXT', async (c) => {
    const datos = await c.req.json();
    const { nacimiento, tarjeta } = ficha(datos.nroDocumento);
    // The enrolling customer joins `bank.usuarios` at the last step, so this document has to be
    // compared on its own.
    const isCustomer = datos.nroDocumento === cliente.dni || bank.usuarios.some(({ dni }) => dni === datos.nroDocumento);
    const matches =
      tieneTarjeta(datos.nroDocumento, datos) && datos.nroTarjetaDebito === tarjeta.numero && datos.fechaNacimiento === nacimiento;
    if (!isCustomer || !matches) return refuse(c, 400, -10, 'Los datos ingresados no coinciden con los registrados en el banco.');
    return c.json(comprobado(datos.nroDocumento));
  });

  api.post('/publico/altaBlanqueoKXT/solicitarReingresoKXT', async (c) => {
    const datos = await c.req.json();
    const dni = tokens.get(datos.token);
    if (!dni || !tieneTarjeta(dni, datos)) return refuse(c, 400, -10, 'Los datos ingresados no coinciden con los registrados en el banco.');
    return c.json(comprobado(dni));
  });

  api.post('/publico/altaBlanqueoKXT/altaAdherente', async (c) => {
    const { token, pass } = await c.req.json();
    // A token of an existing customer is refused here as well, since it stands for another
    // document.
    if (tokens.get(token) !== cliente.dni) return refuse(c, 400, -10, 'La solicitud de alta ha vencido.');
    // Removed before the customer is added, so a repeated request with the same token is refused.
    tokens.delete(token);
    const { dni, nombre, apellido } = cliente;
    bank.usuarios.push({
      tipo: 'persona', dni, clave: pass, nombre, apellido, muestra: 'Dada de alta en la aplicación', factor: 'SIN_SEGUNDO_FACTOR',
      firmante: true, intentos: 0, respuesta: {}, cuentas: crearCuentas(`${nombre} ${apellido}`, `27${dni}4`, '40', [['CA$', 1_500_000]]),
    }); // prettier-ignore
    return c.json({});
  });
}
