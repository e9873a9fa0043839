/*
 * Simulates a customer's links with other banks and wallets, and the money brought in through
 * them. Each customer has two lists: `solicitados`, whose accounts can fund a deposit, and
 * `otorgados`, which can be listed and revoked. To link an institution, the client asks for an
 * address, the external page finds the visit by its identifier, and the choice made there calls
 * `vincular`. Two institutions have failures built in, so that the application's error paths can
 * be tried.
 */
import type { BilleterasResource as Billeteras, ConsentimientoSolicitado, Institucion } from '../../src/app/billeteras/billeteras.resource';
import { Api, Bank, Cliente, cbu, hoy, refuse, stateOf, toCents } from '../ground';

/**
 * Also called with `:clienteId` to form the route at the end, so the addresses and the route keep
 * the same shape.
 */
const logo = (clienteId: string) => `/sitio/consentimientos/logo/${clienteId}`;

const litoral = { nombre: 'Banco del Litoral', clienteId: 'litoral', imagenUrl: logo('litoral') };
const modo = { nombre: 'MODO', clienteId: 'playsistemico', imagenUrl: null };
/** This bank's logo does not load, and the bank refuses to send money and to be unlinked. */
const meseta = { nombre: 'Banco de la Meseta', clienteId: 'meseta', imagenUrl: logo('meseta') };
/** Withdrawing the consent for this wallet fails the first time. */
const andina = { nombre: 'Billetera Andina', clienteId: 'andina', imagenUrl: null };
const instituciones = [litoral, modo, meseta, andina];

interface Consentimientos {
  solicitados: ConsentimientoSolicitado[];
  otorgados: Institucion[];
  /**
   * Set by the first failed withdrawal for `andina`; from then on the customer's next attempts
   * succeed.
   */
  andinaFallo?: boolean;
}

/**
 * A customer starts with both lists empty. Changes assign a new array and leave the old one as it
 * was.
 */
const de = stateOf<Cliente, Consentimientos>(() => ({ solicitados: [], otorgados: [] }));

/** Accounts in other banks and wallets, and the money that is brought in from them. */
export function billeteras(api: Api, bank: Bank): void {
  /** Links one account of the institution for each of `sucursales`, and removes its accounts that were linked before. */
  function vincular(cliente: Cliente, institucion: Institucion, ...sucursales: string[]): void {
    const cuentas = sucursales.map((sucursal, i) => ({ id: bank.nuevoId(), cbu: cbu(sucursal, cliente.cuit + i) }));
    // Leaves out the institution's earlier entry, so linking again replaces it. The new entry has
    // new ids, and a request that still uses the old ones is refused as no longer linked.
    const otros = de(cliente).solicitados.filter(({ clienteId }) => clienteId !== institucion.clienteId);
    de(cliente).solicitados = [...otros, { ...institucion, rutaVolver: true, idConsentimiento: bank.nuevoId(), cbu: cuentas }];
  }

  bank.persona('32000201', 'Irene Campos', 'Sin cuentas de otros bancos ni consentimientos');
  const dolares = bank.persona('32000202', 'Julio Rey', 'Sólo tiene cuentas en dólares', { saldos: [['CAU$S', 120_000]] });
  const transitorio = bank.persona('32000203', 'Lara Soler', 'Tiene un límite transitorio para hoy');
  // Applies only while `hoy()` still gives this date; the deposit route compares the two on each
  // request.
  transitorio.cliente.limiteTransitorio = { fechaDisponibilidad: hoy(), limitePesos: '2.000.000,00' };
  // Companies are filtered out, and the person 32000201 is not in the list, so that one keeps
  // empty lists.
  for (const { cliente } of [...Object.values(bank.habituales).filter(({ tipo }) => tipo === 'persona'), dolares, transitorio]) {
    vincular(cliente, litoral, '2850001', '0000003');
    vincular(cliente, modo, '0000007');
    vincular(cliente, meseta, '0110045');
    de(cliente).otorgados = [litoral, andina, modo];
  }

  api.get<Billeteras['getConsentimientosSolicitados']>('/privado/consentimientos/solicitados', ({ usuario }) => ({
    consentimientosSolicitados: de(usuario.cliente).solicitados,
  }));
  api.get<Billeteras['getConsentimientosOtorgados']>('/privado/consentimientos/otorgados', ({ usuario }) => ({
    errorCode: 0,
    consentimientosOtorgados: de(usuario.cliente).otorgados,
  }));

  api.post<Billeteras['postIngresoDineroCbu']>('/privado/consentimientos/ingreso/dinero/s', ({ usuario, body }) => {
    const { cliente } = usuario;
    const origen = de(cliente).solicitados.find(({ idConsentimiento }) => idConsentimiento === body.idconsentimiento);
    // The chosen account must belong to the chosen consent. The optional chaining covers an
    // unknown consent and one without accounts, and since `refuse` does not return, `origen` is
    // defined from here on.
    if (!origen?.cbu?.some(({ id }) => id === body.idConsCbuOrigen)) refuse('La cuenta de origen ya no está vinculada.');
    if (origen.clienteId === meseta.clienteId) refuse(`${origen.nombre} rechazó el pedido de fondos.`);
    const destino = bank.cuentaPropia(usuario, body.idCuentaDestino);
    if (destino.moneda !== '1') refuse('La cuenta destino debe ser en pesos.');
    const importe = toCents(body.monto);
    // The transitory limit replaces the usual one only on its own day: `2.000.000,00` then allows
    // up to 200000000 cents. On another day, or without such a limit, this value is falsy and the
    // next line uses `limites.$`.
    const limite = cliente.limiteTransitorio?.fechaDisponibilidad === hoy() && toCents(cliente.limiteTransitorio.limitePesos);
    // `!(importe > 0)` also catches `NaN`, which `importe <= 0` would let through. An amount equal
    // to the limit is accepted.
    if (!(importe > 0) || importe > (limite || cliente.limites.$)) refuse('El monto supera el límite diario.');
    const atributos = { 'Entidad de origen': origen.nombre, 'CBU / CVU de origen': body.nroCuentaOrigen };
    return bank.operaciones.crear(usuario, { tipo: 1, descripcion: 'INGRESO DE DINERO', importe, destino, atributos });
  });

  const revocado = (nombre: string) => ({ nombre, icono: '0', mensaje: `Desasociaste tus cuentas de ${nombre}.` });

  api.post<Billeteras['postConsentimientosSolicitadosRevocar']>('/privado/consentimientos/solicitados/revocar', ({ usuario, body }) => {
    const consentimientos = de(usuario.cliente);
    const vinculado = consentimientos.solicitados.find(({ clienteId }) => clienteId === body);
    // `body` is the bare `clienteId`. An institution that is not linked gets the same error answer
    // as `meseta`, and the list stays unchanged.
    if (!vinculado || body === meseta.clienteId) return { errorCode: -1, errorMessage: 'La entidad no pudo procesar la baja.' };
    consentimientos.solicitados = consentimientos.solicitados.filter((otro) => otro !== vinculado);
    return { errorCode: 0, iconoGeneral: '0', consentimientoRevocado: revocado(vinculado.nombre) };
  });

  api.post<Billeteras['revocarConsentimientosOtorgados']>('/privado/consentimientos/otorgados/revocar', ({ usuario, body }) => {
    const consentimientos = de(usuario.cliente);
    // Handles each institution on its own, so one failure does not hold back the others. Revoking
    // `litoral` and `andina` together first removes `litoral` and reports `andina` with icon `1`;
    // a second request removes `andina`.
    const consentimientosRevocados = body.map(({ nombre, clienteId }) => {
      if (clienteId === andina.clienteId && !consentimientos.andinaFallo) {
        consentimientos.andinaFallo = true;
        return { nombre, icono: '1', mensaje: 'La entidad no respondió. Volvé a intentarlo.' };
      }
      consentimientos.otorgados = consentimientos.otorgados.filter((otro) => otro.clienteId !== clienteId);
      return revocado(nombre);
    });
    // A single failed entry is enough to turn the general icon to `1`.
    return { iconoGeneral: consentimientosRevocados.some(({ icono }) => icono === '1') ? '1' : '0', consentimientosRevocados };
  });

  // Visits to the external consent page, by the identifier in its address. There the tester chooses the institution to link.
  const visitas = new Map<string, { cliente: Cliente; ofrecidas: Institucion[] }>();
  const pagina = (contenido: string) =>
    `<!doctype html><meta name="viewport" content="width=device-width"><title>Consentimiento</title><h1>Consentimiento</h1>${contenido}`;

  api.post<Billeteras['postConsentimientosSolicitadosObtenerUrl']>(
    '/privado/consentimientos/solicitados/obtenerUrl',
    ({ usuario, body }) => {
      if (body === meseta.clienteId) return { errorCode: -1, errorMessage: 'La entidad no está disponible.', url: null };
      const elegida = instituciones.filter(({ clienteId }) => clienteId === body);
      const visita = crypto.randomUUID();
      // If `body` names no known institution, the visit offers all of them and the page asks for a
      // choice.
      visitas.set(visita, { cliente: usuario.cliente, ofrecidas: elegida.length ? elegida : instituciones });
      return { errorCode: 0, url: `/sitio/consentimientos/${visita}` };
    },
  );
  api.page('/sitio/consentimientos/:visita', (c) => {
    // The customer comes from the visit and not from a login, so the page works from the address
    // alone.
    const visita = visitas.get(c.req.param('visita')!);
    if (!visita) return c.html(pagina('<p>El enlace ha vencido.</p>'));
    // Searches only what the visit offers; any other `entidad`, or none, shows the links again.
    const elegida = visita.ofrecidas.find(({ clienteId }) => clienteId === c.req.query('entidad'));
    const enlace = ({ clienteId, nombre }: Institucion) => `<p><a href="?entidad=${clienteId}">Vincular ${nombre}</a></p>`;
    if (!elegida) return c.html(pagina(visita.ofrecidas.map(enlace).join('')));
    // The visit stays in the map, so a reload runs this again, and `vincular` replaces the link
    // where it could have added a second.
    vincular(visita.cliente, elegida, '0720034');
    return c.html(pagina('<p>Ya podés volver a la aplicación.</p>'));
  });
  api.page(logo(':clienteId'), (c) => {
    // Only `litoral` has a picture. The 404 for the rest is what makes the logo of `meseta` fail
    // to load.
    if (c.req.param('clienteId') !== litoral.clienteId) return c.body(null, 404);
    const onda = '<path d="M8 17q6-6 12 0t12 0M8 25q6-6 12 0t12 0" fill="none" stroke="#fff" stroke-width="3"/>';
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect width="40" height="40" fill="#1769aa"/>${onda}</svg>`;
    return c.body(svg, 200, { 'Content-Type': 'image/svg+xml' });
  });
}
