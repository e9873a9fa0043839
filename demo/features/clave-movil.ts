/*
 * Issues a mobile key in two steps. The first request checks the device, the identity, the phone
 * and the PIN, then creates a seed and a coupon; the encrypted seed goes into the shared
 * `cupones`, and `pedidas` remembers both values for the customer. The second request needs that
 * pending entry and a code derived from its seed, and only then makes the seed the customer's own.
 */
import { randomBytes } from 'node:crypto';
import type { ClaveMovilResource as ClaveMovil } from '../../src/app/clave-movil';
import { Api, Bank, Usuario, codigosValidos, refuse, semillaCifrada } from '../ground';
import { exigirDispositivo, exigirIdentidad } from './identidad';
import { cupones } from './token';

const BASES =
  '<p><b>Condiciones de uso de Clave Móvil</b></p><p>La Clave Móvil es personal e intransferible. Las operaciones firmadas con ella se consideran hechas por su titular.</p><p>Cada activación deja sin efecto las anteriores y la Tarjeta de Coordenadas.</p>';

/** Creates a mobile key. It becomes the customer's factor when the first correct code arrives. */
export function claveMovil(api: Api, bank: Bank): void {
  // Holds one pending key for each customer, so a new request replaces the one before it.
  const pedidas = new Map<Usuario, { semilla: string; cupon: string }>();

  api.get<ClaveMovil['getHabilitados']>('/privado/claveMovil/habilitados', ({ usuario }) => ({
    celularesHabilitados: usuario.ficha.celulares,
  }));
  api.get<ClaveMovil['getBases']>('/privado/claveMovil/bases', () => ({ bases: BASES }));

  api.post<ClaveMovil['solicitarToken']>('/privado/claveMovil/v2/solicitarToken', ({ usuario, body }) => {
    exigirDispositivo(usuario);
    exigirIdentidad(usuario, body.tokenJWT);
    const celular = usuario.ficha.celulares.find(({ id }) => id === body.idOperador) ?? refuse('El celular no está habilitado.');
    if (!/^\d{4}$/.test(body.tokenPin)) refuse('La clave debe tener 4 dígitos.');
    // Each byte becomes two hex digits: 20 bytes give a seed of 40 characters and 4 bytes a coupon
    // of 8.
    const [semilla, cupon] = [20, 4].map((bytes) => randomBytes(bytes).toString('hex').toUpperCase());
    // The earlier coupon must go before `pedidas` is overwritten, because that entry is the only
    // record here of which coupon it was.
    cupones(bank).delete(pedidas.get(usuario)?.cupon ?? '');
    // The new seed travels in a copy of the user, so the current factor keeps working until
    // activation.
    cupones(bank).set(cupon, semillaCifrada({ ...usuario, semilla }, body.tokenPin));
    pedidas.set(usuario, { semilla, cupon });
    bank.log(`Código para ${celular.numero}: ${cupon}`);
  });

  api.post<ClaveMovil['activar']>('/privado/claveMovil/activar', ({ usuario, body }) => {
    exigirIdentidad(usuario, body.tokenJWT);
    const { semilla, cupon } = pedidas.get(usuario) ?? refuse('No hay una Clave Móvil pendiente de activación.');
    // Codes are checked against the pending seed, not the user's present one. A wrong code leaves
    // the entry in place, so the customer can try again.
    if (!codigosValidos({ ...usuario, semilla }).includes(body.tokenPin)) refuse('El código es incorrecto.');
    pedidas.delete(usuario);
    cupones(bank).delete(cupon);
    // `factorImpedido` is written as undefined on purpose: `Object.assign` would otherwise leave
    // an old block standing.
    Object.assign(usuario, { semilla, factor: 'CLAVE_MOVIL', factorImpedido: undefined } satisfies Partial<Usuario>);
    const { firmaPrimerIngreso } = usuario.respuesta;
    if (firmaPrimerIngreso) firmaPrimerIngreso.tieneClaveMovil = true;
  });
}
