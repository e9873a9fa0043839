/*
 * Serves payment slips (VEP) and the contributors that a customer has added. Both lists are
 * per-customer state, and both start empty when `sinPasado` holds for the customer. Listing,
 * deleting, paying and the PDF work on the same slips, and the `pagado` flag decides which of them
 * each one accepts. Paying creates a bank operation, and only its activation callback sets the
 * flag, which moves the slip from the pending list to the paid one.
 */
import type { ConsultaVolantes, Contribuyente, Volante, VEPResource as VEP } from '../../src/app/vep/vep.resource';
import {
  Api,
  Bank,
  Cliente,
  conGuiones,
  cuit,
  dia,
  diaDe,
  formatCents,
  hoy,
  instante,
  noData,
  pdf,
  refuse,
  stateOf,
  toCents,
} from '../ground';
import { sinPasado } from './carga-virtual';

/**
 * These are kept without hyphens, the form in which `digitos` brings the incoming values for
 * comparison.
 */
const TALLER = cuit('30', '70555444');
const MADRE = cuit('27', '12333444');
/** An accountant who generates payment slips (VEP) for the customer and for the customer's contributors (`contribuyentes`). */
export const CONTADOR = cuit('20', '18222333');

/**
 * The default lets optional request fields be passed in directly.
 */
const digitos = (texto = '') => texto.replaceAll('-', '');

const contribuyentes = stateOf((cliente: Cliente): Contribuyente[] =>
  sinPasado(cliente) ? [] : [{ cuit: TALLER, referencia: 'Taller Norte' }, { cuit: MADRE }],
);

/**
 * `pagado` is extra bookkeeping on top of the client's type and is blanked before slips are
 * listed.
 */
const volantes = stateOf((cliente: Cliente): (Volante & { pagado?: boolean })[] => {
  const propio = cliente.cuit;
  // `de` fills both the user and the authorising CUIT, and `para` the contributor. `dias` is an
  // offset from today, negative for the past, and the fiscal period is the month 30 days before
  // that date. `importe` is in cents. `mas` is spread last, so it can replace defaults such as the
  // currency.
  const volante = (nroVep: number, de: string, para: string, dias: number, descripcion: string, importe: number, mas = {}) => ({
    nroVep, descripcion, importe: formatCents(importe), moneda: 'ARS', fecha: instante(dia(dias), '12:00'), concepto: 'Declaración jurada',
    subConcepto: 'Saldo', periodoFiscal: dia(dias - 30).slice(0, 7), anticipoCuota: '0', cuitUsuario: de, cuitAutorizante: de,
    cuitContribuyente: para, esTipoCERA: 0, nroFormulario: 800, ...mas,
  }); // prettier-ignore
  const pagado = { pagado: true };
  // The first two digits of the number show the pairing: 91 is the customer's own, 92 the
  // accountant for the customer, 93 the customer for the workshop and 94 the accountant for the
  // workshop. 910004 is dated in the past but still pending.
  return sinPasado(cliente) ? [] : [
    volante(910001, propio, propio, 5, 'IVA', 4_825_000),
    volante(910002, propio, propio, 12, 'Derechos de importación', 32_000, { moneda: 'USD' }),
    volante(910003, propio, propio, 20, 'Regularización de activos', 7_500_000, { esTipoCERA: 1 }),
    volante(910004, propio, propio, -8, 'Autónomos', 2_140_050),
    volante(910005, propio, propio, -25, 'Ganancias', 6_310_000, pagado),
    volante(910006, propio, propio, -95, 'Bienes Personales', 1_200_000, pagado),
    volante(920001, CONTADOR, propio, 7, 'Cargas sociales', 9_100_000),
    volante(920002, CONTADOR, propio, -23, 'Cargas sociales', 8_850_000, pagado),
    volante(930001, propio, TALLER, 3, 'Monotributo', 3_708_500),
    volante(930002, propio, TALLER, -27, 'Monotributo', 3_708_500, pagado),
    volante(940001, CONTADOR, TALLER, 10, 'Plan de pagos', 1_560_000),
    volante(940002, CONTADOR, TALLER, -20, 'Plan de pagos', 1_560_000, pagado),
  ]; // prettier-ignore
});

function listar(cliente: Cliente, consulta: ConsultaVolantes, pagados: boolean): Volante[] | null {
  // A search by date needs `fechaHasta`: with its empty default no slip passes the upper bound. An
  // empty `fechaDesde` leaves the lower end open.
  const { cuitOriginante, cuitContribuyente, nroVep, fechaDesde = '', fechaHasta = '' } = consulta;
  const lista = volantes(cliente).filter((volante) => {
    // Dates are compared as text made of digits, year first, where alphabetical order is also date
    // order. The bounds must come in the same shape.
    const fecha = digitos(diaDe(volante.fecha as number));
    // The authorising CUIT must match in every search, while the contributor narrows it only if
    // given.
    const deEllos =
      volante.cuitAutorizante === digitos(cuitOriginante) &&
      (!cuitContribuyente || volante.cuitContribuyente === digitos(cuitContribuyente));
    // A slip number replaces the date range but not the other conditions: 940001 is found only
    // with the accountant's CUIT and among the pending ones.
    return (
      deEllos && !!volante.pagado === pagados && (nroVep ? String(volante.nroVep) === nroVep : fecha >= fechaDesde && fecha <= fechaHasta)
    );
  });
  // The flag is blanked on copies, so the stored slips keep it. No match gives null, not an empty
  // list.
  return lista.length ? lista.map((volante) => ({ ...volante, pagado: undefined })) : null;
}

/**
 * Compares as text, so the number may arrive as a string or a number. A paid slip is refused like
 * an unknown one, which keeps it from being deleted or paid again.
 */
function pendiente(cliente: Cliente, numero: unknown) {
  return (
    volantes(cliente).find(({ nroVep, pagado }) => String(nroVep) === String(numero) && !pagado) ??
    refuse('El VEP no está pendiente de pago.')
  );
}

export function vep(api: Api, bank: Bank): void {
  bank.permitir({
    consultarVep: ['ingresar'],
    consultarContribuyente: ['viewContribuyentes', 'agregarContribuyentes', 'removerContribuyentes'],
  });
  bank.notas.push(
    `VEP generados por un tercero: CUIT ${conGuiones(CONTADOR)}; para Taller Norte, el 940001 (pendiente) y el 940002 (pagado).`,
  );

  api.get<VEP['getContribuyentes']>('/privado/VEP/findContribuyentes/:tipo', ({ usuario: { cliente }, params }) => {
    // With 'true' the customer is returned as the only contributor; any other value gives the
    // added ones.
    const contribuyente = params.tipo === 'true' ? [{ cuit: cliente.cuit, referencia: cliente.nombre }] : contribuyentes(cliente);
    return contribuyente.length ? { contribuyente } : noData('No posee contribuyentes adheridos.');
  });

  api.post<VEP['adherirContribuyente']>('/privado/VEP/adherirContribuyente', ({ usuario, body }) => {
    const suyos = contribuyentes(usuario.cliente);
    // Hyphens are stripped before comparing and before storing, so the same CUIT in either form
    // counts as a duplicate.
    if (suyos.some(({ cuit }) => cuit === digitos(body.cuit)))
      return { errorCode: 2, errorMessage: 'El contribuyente ya estaba adherido.' };
    suyos.push({ cuit: digitos(body.cuit), referencia: body.referencia });
    return { errorCode: 0, errorMessage: 'El contribuyente fue adherido.' };
  });

  api.post<VEP['bajaContribuyente']>('/privado/VEP/bajaContribuyente', ({ usuario, body }) => {
    const suyos = contribuyentes(usuario.cliente);
    // Refusing here guarantees that `indexOf` finds the entry; a -1 would make the splice remove
    // the last contributor.
    const contribuyente = suyos.find(({ cuit }) => cuit === digitos(body.cuit)) ?? refuse('El contribuyente no está adherido.');
    suyos.splice(suyos.indexOf(contribuyente), 1);
  });

  api.post<VEP['getVolantesPendientesV2']>('/privado/VEP/v2/getVolantesPendientes', ({ usuario, body }) => ({
    volantesPendientes: listar(usuario.cliente, body, false),
  }));
  api.post<VEP['getVolantesPagadosV2']>('/privado/VEP/v2/getVolantesPagados', ({ usuario, body }) => ({
    volantesPagados: listar(usuario.cliente, body, true),
  }));

  api.post<VEP['eliminarVep']>('/privado/VEP/eliminarVep', ({ usuario: { cliente }, body }) => {
    // `pendiente` refuses before the splice runs, so the index is valid and paid slips stay.
    volantes(cliente).splice(volantes(cliente).indexOf(pendiente(cliente, body.nroVEP)), 1);
    return { errorCode: 0 };
  });

  api.post<VEP['generarPagoVEP']>('/privado/VEP/generarPagoVEP', ({ usuario, body }) => {
    const { nroVep, moneda, importe, descripcion = '' } = pendiente(usuario.cliente, body.volantePendienteDTO.nroVep);
    const origen = bank.cuentaPropia(usuario, body.cuenta);
    // A slip in USD needs an account whose `moneda` is '2', and a slip in another currency needs
    // one whose `moneda` isn't.
    if ((moneda === 'USD') !== (origen.moneda === '2')) refuse('La moneda de la cuenta no es la del VEP.');
    // Looks the slip up again on activation, so if it was paid or deleted since the request, it is
    // refused instead of being marked twice. The date becomes the day of payment, which is what a
    // search among paid slips then goes by.
    const alActivar = () => void Object.assign(pendiente(usuario.cliente, nroVep), { pagado: true, fecha: instante(hoy(), '12:00') });
    const atributos = { 'Número de VEP': String(nroVep), Impuesto: descripcion };
    // The slip holds its amount as formatted text, so it is turned back into cents for the
    // operation.
    return bank.operaciones.crear(
      usuario,
      { tipo: 41, descripcion: 'PAGO DE VEP', importe: toCents(importe), origen, atributos, alActivar },
      body.conFirma,
    );
  });

  api.get('/privado/VEP/getPdfPagoVolanteElectronico', ({ usuario, params }) => {
    // Only a paid slip has a receipt; a pending one is refused like an unknown number.
    const volante = volantes(usuario.cliente).find(({ nroVep, pagado }) => pagado && String(nroVep) === params['nroVep']);
    if (!volante) refuse({ mensaje: 'El VEP no tiene comprobante.' });
    const { nroVep, descripcion, cuitContribuyente, moneda, importe } = volante;
    return pdf('Volante Electrónico de Pago', [
      `Número: ${nroVep}`,
      `Impuesto: ${descripcion}`,
      `Contribuyente: ${cuitContribuyente}`,
      `Importe: ${moneda} ${importe}`,
    ]);
  });
}
