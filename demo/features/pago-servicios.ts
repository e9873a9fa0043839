/*
 * Serves the demo bank's bill payments: the catalogue of companies, the services each client has
 * adhered to, and their payment. Every adhesion lives in one per-client array from `adheridos`,
 * which the handlers change in place, so a new adhesion, a note or a payment shows in the next
 * answer. Handlers that touch adhesions reach that array through `suyos`, which first checks the
 * debit card. Paying only creates an operation; the bill is cleared and the payment recorded when
 * that operation is activated.
 */
import type {
  Ente,
  Factura,
  PagoEfectuado,
  Servicio,
  PagoServiciosResource as Pagos,
} from '../../src/app/pago-servicios/pago-servicios.resource';
import { Api, Bank, Cliente, Usuario, dia, hoy, instante, noData, refuse, stateOf, toCents } from '../ground';
import { exigirTarjeta, sinPasado } from './carga-virtual';

const TARJETA_PROPIA = '501';
const IDENTIFICADOR_RECHAZADO = '99999999';

const rubros = [
  { codigo: '01', descripcion: 'Luz, gas y agua' },
  { codigo: '02', descripcion: 'Impuestos' },
  { codigo: '03', descripcion: 'Educación' },
  { codigo: '05', descripcion: 'Tarjetas de crédito' },
];

const entes: (Ente & { rubro: string })[] = [
  { rubro: '01', codigoEnte: '101', descripcion: 'Energía del Litoral', conBase: true },
  { rubro: '01', codigoEnte: '102', descripcion: 'Aguas de la Ribera', conBase: true },
  { rubro: '01', codigoEnte: '103', descripcion: 'Gas Pampeano', conBase: true },
  { rubro: '02', codigoEnte: '201', descripcion: 'Rentas Municipales', conBase: true },
  { rubro: '03', codigoEnte: '301', descripcion: 'Colegio Los Tilos', conBase: false },
  { rubro: '05', codigoEnte: TARJETA_PROPIA, descripcion: 'Cabal Banco Orvalenta', conBase: true },
  { rubro: '05', codigoEnte: '502', descripcion: 'Visa Banco Austral', conBase: false },
];

/** An adhesion, with what is owed on it and what has been paid. */
interface Adherido {
  /**
   * `servicioId` inside is the key for every lookup, built as company code, hyphen, identification
   * code.
   */
  servicio: Servicio;
  /**
   * Absent when nothing is owed. The agenda skips such adhesions, and activating a payment on one
   * is refused.
   */
  factura?: Partial<Factura>;
  pagos: PagoEfectuado[];
}

/**
 * Refuses a company code that is not in `entes`, which covers the seeds below as well as new
 * adhesions. For '101' and '0048213377' the id becomes '101-0048213377', the same text that
 * `getPagos` and `pagar` rebuild from their input.
 */
function adherido(
  codigoEnte: string,
  codigoIdentificacion: string,
  anotacionPersonal?: string,
  factura?: Partial<Factura>,
  pagos: PagoEfectuado[] = [],
): Adherido {
  const nombreEnte = entes.find((ente) => ente.codigoEnte === codigoEnte)?.descripcion ?? refuse('La empresa no existe.');
  return {
    servicio: { servicioId: `${codigoEnte}-${codigoIdentificacion}`, nombreEnte, codigoEnte, codigoIdentificacion, anotacionPersonal },
    factura,
    pagos,
  };
}

/**
 * Takes month and two-digit year by position, so the date must be in YYYY-MM-DD form: '2031-04-09'
 * gives '04/31'.
 */
const cuota = (fecha: string) => `${fecha.slice(5, 7)}/${fecha.slice(2, 4)}`;

/**
 * A bill with a fixed amount, due `dias` days from today. The due date is given twice, on the bill
 * and in its `concepto`, and both must stay equal.
 */
function vence(dias: number, importe: number, descripcion: string, importeEditable = false): Partial<Factura> {
  const [vencimiento, cuotaAnio] = [instante(dia(dias), '12:00'), cuota(dia(dias))];
  const concepto = { descripcion, cuotaAnio, fechaVencimiento: vencimiento, importeEditable };
  return { importe, vencimiento, fechaVencimiento: vencimiento, cuotaAnio, conBase: true, concepto };
}

/**
 * The code is derived from the amount, so it is the same on every run and has three digits for any
 * amount from zero up: 17210.4 rounds to 17210, leaves 110 after dividing by 900, and gives '210'.
 */
const pagado = (fecha: string, importe: number): PagoEfectuado => ({
  fechaPago: instante(fecha, '12:00'),
  importe,
  cuota: cuota(fecha),
  codSeg: String(100 + (Math.round(importe) % 900)),
});

/**
 * A bill with neither amount nor due date: the payer decides how much to pay.
 */
const aVoluntad = (descripcion: string) => ({ concepto: { descripcion, importeEditable: true } });

/**
 * The seeds cover the different cases: fixed and editable amounts, cards, bills without an amount,
 * and a last adhesion with no bill, which is listed among the adhesions but not in the agenda.
 * Clients for whom `sinPasado` holds start with an empty array.
 */
const adheridos = stateOf((cliente: Cliente): Adherido[] => sinPasado(cliente) ? [] : [
  adherido('101', '0048213377', 'Casa', vence(4, 18_450.75, 'Factura de luz'), [pagado(dia(-26), 17_210.4), pagado(dia(-57), 15_980)]),
  adherido('201', '7710034455', undefined, vence(9, 9_320.5, 'Tasa general', true), [pagado(dia(-21), 9_320.5)]),
  adherido('301', '20451', 'Cuota de Mateo', { ...aVoluntad('Arancel'), ingresoReferencia: true }),
  adherido(TARJETA_PROPIA, '6042010012344821', undefined, { ...vence(6, 132_600, 'Resumen', true), tarjeta: true }, [pagado(dia(-24), 98_400)]),
  adherido('502', '4509950098767310', 'Visa del otro banco', { ...aVoluntad('Resumen'), tarjeta: true }),
  adherido('102', '33001928', 'Quinta'),
]); // prettier-ignore

function suyos(usuario: Usuario, tarjeta: string): Adherido[] {
  exigirTarjeta(usuario, tarjeta);
  return adheridos(usuario.cliente);
}

function buscar(usuario: Usuario, tarjeta: string, id: Servicio['servicioId']): Adherido {
  return suyos(usuario, tarjeta).find(({ servicio }) => servicio.servicioId === id) ?? refuse('El servicio no está adherido.');
}

export function pagoServicios(api: Api, bank: Bank): void {
  bank.permitir({ pagoServicios: ['ingresar'], serviciosAdheridos: ['ingresar', 'consultarPagosEfectuados'] });
  bank.notas.push(`La adhesión de un servicio con el código ${IDENTIFICADOR_RECHAZADO} es rechazada.`);
  // The two assignments to `cuentas` below need this person to have at least two accounts.
  const { cliente, cuentas } = bank.persona('34120003', 'Paula Herrera', 'Límite transitorio para hoy, y una cuenta que no opera');
  cliente.limiteTransitorio = { fechaDisponibilidad: hoy(), limitePesos: '800.000,00' };
  cuentas[0].respuesta = { isAptoSolicitud: true, mensajeSolicitud: 'No es una cuenta especial de regularización (CERA).' };
  cuentas[1].respuesta = { opera: false };
  bank.operador(bank.habituales.lucia.cliente, '34120004', 'Hernán Juárez', 'Sin permiso para pagar VEP ni hacer cargas', {
    sinPermisos: ['consultarVep', 'agregarContribuyentes', 'removerContribuyentes', 'consultarPagosEfectuados'],
  });

  api.get<Pagos['getAgenda']>('/privado/pagoservicios/agendaPagos/:tarjetaDebito', ({ usuario, params }) => {
    // The identification code goes out as `usuario`, and `pagar` reads it back under that name to
    // find the adhesion. The bill is spread last, so its flags such as `tarjeta` reach the answer
    // too.
    const agendaDePagos = suyos(usuario, params.tarjetaDebito)
      .filter(({ factura }) => factura)
      .map(({ servicio: { nombreEnte, codigoIdentificacion, codigoEnte, anotacionPersonal }, factura }) => ({
        descripcion: nombreEnte,
        usuario: codigoIdentificacion,
        codigoEnte,
        anotacionPersonal,
        ...factura,
      }));
    return agendaDePagos.length ? { agendaDePagos } : noData('No posee vencimientos próximos.');
  });

  api.get<Pagos['getAdhesiones']>('/privado/pagoservicios/adheridos/:tarjetaDebito', ({ usuario, params }) => {
    const serviciosAdheridos = suyos(usuario, params.tarjetaDebito).map(({ servicio }) => servicio);
    return serviciosAdheridos.length ? { serviciosAdheridos } : noData('No posee servicios adheridos.');
  });

  api.get<Pagos['getRubros']>('/privado/pagoservicios/rubros/:tarjetaDebito', ({ usuario, params }) => {
    exigirTarjeta(usuario, params.tarjetaDebito);
    return { rubros };
  });

  api.get<Pagos['getEmpresas']>('/privado/pagoservicios/empresas/:tarjetaDebito/:idRubro', ({ usuario, params }) => {
    exigirTarjeta(usuario, params.tarjetaDebito);
    return { listaEmpresas: entes.filter(({ rubro }) => rubro === params.idRubro) };
  });

  api.get<Pagos['getEntes']>('/privado/properties/entesHabilitados', () => entes);

  api.post<Pagos['adherir']>('/privado/pagoservicios/adherir', ({ usuario, body }) => {
    // This code is turned down before anything is looked up or stored.
    if (body.codigoIdentificador === IDENTIFICADOR_RECHAZADO) refuse('La empresa no reconoce el código identificador.');
    // A company with a database gets a bill of 7480.20 due in 15 days; otherwise the amount is
    // left to the payer. Category '05' is the credit cards one in `rubros`.
    const factura = { ...(body.conBase ? vence(15, 7_480.2, 'Factura') : aVoluntad('Pago')), tarjeta: body.codigoRubro === '05' };
    const nuevo = adherido(body.codigoEnte, body.codigoIdentificador, body.anotacionPersonal || undefined, factura);
    const todos = suyos(usuario, body.tarjetaDebito);
    // Ids must stay unique per client, because `buscar` returns the first match and a second
    // adhesion with the same id could not be reached.
    if (todos.some(({ servicio }) => servicio.servicioId === nuevo.servicio.servicioId)) refuse('El servicio ya está adherido.');
    todos.push(nuevo);
  });

  api.get<Pagos['getPagos']>('/privado/pagoservicios/pagos/:tarjetaDebito/:codigoIdentificacion/:ente', ({ usuario, params }) => ({
    pagosEfectuados: buscar(usuario, params.tarjetaDebito, `${params.ente}-${params.codigoIdentificacion}`).pagos,
  }));

  api.post<Pagos['modificarAnotacion']>('/privado/pagoservicios/modificarAnotacion', ({ usuario, body }) => {
    buscar(usuario, body.tarjetaDebito, body.idServicio).servicio.anotacionPersonal = body.anotacionPersonal;
  });

  api.post<Pagos['bajaServicio']>('/privado/pagoservicios/baja', ({ usuario, body }) => {
    const todos = suyos(usuario, body.tarjetaDebito);
    // `buscar` refuses an unknown id before `splice` runs. Without that, `indexOf` would give -1
    // and the last adhesion would be removed. The match is by object identity, so both calls must
    // see the same stored objects.
    todos.splice(todos.indexOf(buscar(usuario, body.tarjetaDebito, body.idServicio)), 1);
  });

  api.post<Pagos['esTarjetaOrvalenta']>('/privado/pagoservicios/esTarjetaOrvalenta', ({ body }) => ({
    esTarjetaOrvalenta: body.codigoEnte === TARJETA_PROPIA,
  }));

  api.post<Pagos['pagar']>('/privado/pagoservicios/pagar', ({ usuario, body: { pago, conFirma } }) => {
    const adherido = buscar(usuario, pago.numeroTarjeta, `${pago.codigoEnte}-${pago.usuario}`);
    const importe = toCents(pago.importe);
    // Written as a negation so that NaN is refused along with zero and negative amounts.
    if (!(importe > 0)) refuse('El importe no es válido.');
    const alActivar = () => {
      // Checked on activation rather than on creation, since two operations for one bill may be
      // waiting at once; the second to be activated is refused.
      if (!adherido.factura) refuse('La factura ya fue pagada.');
      adherido.factura = undefined;
      // Newest payment first, as in the seeds. The amount goes back from cents to units, and the
      // instalment is the one being paid, not the current month that `pagado` would set.
      adherido.pagos.unshift({ ...pagado(hoy(), importe / 100), cuota: pago.cuotaAnio });
    };
    const origen = bank.cuentaPropia(usuario, pago.idCuentaOrigen);
    const atributos = { Empresa: pago.descripcion };
    return bank.operaciones.crear(usuario, { tipo: 28, descripcion: 'PAGO DE SERVICIOS', importe, origen, atributos, alActivar }, conFirma);
  });
}
