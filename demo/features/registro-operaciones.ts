/*
 * Fills the log of operations with sample history and serves it. The setup runs first: it writes a
 * past for the usual customers and a long run of transfers for one more. The routes then read from
 * the same store, to list operations by filters, to name the kinds that a customer has, and to
 * produce the terms of a coupon advance. Amounts are stored in cents and formatted only on the way
 * out.
 */
import type { RegistroOperacionResource as Registro } from '../../src/app/registro-operaciones/registro-operaciones.resource';
import type { OperacionesResource } from '../../src/app/segundo-factor';
import { Api, Bank, ESTADOS, Operacion, Usuario } from '../ground';
import { dia, diaDe, fechaServidor, formatCents, instante, noData, pdf, pendiente, simbolo, toCents } from '../ground';

/** The only kind of operation with terms to download. It has only a credited account, no debited one. */
export const ADELANTO_DE_CUPONES = '132';

export function registroOperaciones(api: Api, bank: Bank): void {
  const { operaciones, habituales } = bank;
  bank.permitir({ modelosOrdenesFrecuentes: ['ingresar', 'verDetalle', 'verDetalleHaberes'] });
  bank.operador(habituales.bruno.cliente, '24111003', 'Raúl Acosta', 'No ve el detalle de los haberes', {
    sinPermisos: ['verDetalleHaberes'],
  });

  // Keyed by client, so users who share one do not get the same past written twice; the last of
  // them is used.
  const titulares = new Map(Object.values(habituales).map((usuario) => [usuario.cliente, usuario]));
  for (const usuario of titulares.values()) anotarPasado(bank, usuario);
  const asidua = bank.persona('34113001', 'Telma Bustos', 'Tantas operaciones como caben en el registro');
  for (let n = 1; n <= 120; n++) {
    // Steps of half an hour, so the 120 transfers reach back 60 hours. Their amounts run from
    // 100.00 to 12,000.00. The count equals the most that the list returns to a person.
    const momento = Date.now() - n * 1_800_000;
    operaciones.anotar(asidua, { ...inmediata, origen: asidua.cuentas[0], importe: n * 10_000, estado: 'Aceptada', momento });
  }

  api.get<Registro['getRegistros']>('/privado/operaciones/registro', ({ usuario, params }) => {
    const { id, estadoPK, idTipoOperacion, fechaDesde, fechaHasta, montoDesde, montoHasta } = params;
    // Filters that are absent or empty let everything through, and operations still pending are
    // left out. Dates are compared by day with both ends included. The amounts arrive in whole
    // units and are turned into cents, and montoHasta counts only together with montoDesde. An
    // operation without an amount counts as 0.
    const halladas = operaciones
      .de(usuario)
      .filter((op) => !pendiente(op) && (!id || op.id === Number(id)))
      .filter(({ estado }) => !estadoPK || ESTADOS[estado] === Number(estadoPK))
      .filter(({ tipo }) => !idTipoOperacion || String(tipo) === idTipoOperacion)
      .filter(({ momento }) => (!fechaDesde || diaDe(momento) >= diaDe(fechaDesde)) && (!fechaHasta || diaDe(momento) <= diaDe(fechaHasta)))
      .filter(({ importe = 0 }) => !montoDesde || (importe >= toCents(Number(montoDesde)) && importe <= toCents(Number(montoHasta))))
      .sort((a, b) => b.momento - a.momento);
    // The cut comes after sorting, so the oldest operations are the ones dropped: beyond 180 for a
    // company and 120 for others.
    return halladas.length ? { operaciones: halladas.slice(0, usuario.tipo === 'empresa' ? 180 : 120).map(registro) } : noData();
  });

  api.get<OperacionesResource['getAll']>('/privado/operaciones/getAll', ({ usuario }) => {
    // One entry for each kind. The key is turned into text because kinds are recorded both as
    // numbers, such as 50, and as strings, such as '28'. In a Map the last value for a key wins,
    // so after the reversal the description comes from the first operation in the store's order.
    const tipos = new Map(
      operaciones
        .de(usuario)
        .map(({ tipo, descripcion }) => [String(tipo), descripcion] as const)
        .reverse(),
    );
    return [...tipos].map(([codigoComponente, descripcion]) => ({ codigoComponente, descripcion }));
  });

  api.get('/privado/plataformaComercio/consultaDocPdfVrq', ({ usuario, params }) =>
    pdf('Términos y condiciones', [`Adelanto de cupones número ${operaciones.buscar(usuario, params['nroOperacion']).id}`]),
  );
}

function registro(op: Operacion) {
  // A coupon advance has no origin, so its credited account is shown in the debit field.
  const cuenta = op.origen ?? op.destino;
  return {
    idOperacion: op.id,
    idTipoOperacion: op.tipo,
    descripcion: op.descripcion,
    cuentaDebitoFormateada: cuenta && `${cuenta.descripcionCorta} ${cuenta.cuentaFormateada}`,
    fechaEstadoActual: fechaServidor(op.momento),
    medio: { descripcion: op.medio },
    estadoDescripcion: op.estado,
    monedaSimbolo: simbolo(op),
    importeTotal: op.importe ? formatCents(op.importe) : undefined,
    imprimeComprobante: op.estado === 'Aceptada',
    admiteTyC: String(op.tipo) === ADELANTO_DE_CUPONES,
    nombreLinkTyC: 'Términos y condiciones',
  };
}

/**
 * Used by functions that stand above it. This works because they run only after the module has
 * loaded.
 */
const inmediata = { tipo: 50, descripcion: 'TRANSF. INMEDIATA' };

function anotarPasado({ operaciones }: Bank, usuario: Usuario): void {
  // Relies on the order of the accounts: the first is taken for pesos and the third for dollars.
  const [pesos, , dolares] = usuario.cuentas;
  // Records an operation a number of days ago, by default an accepted transfer from the peso
  // account. The extra fields are spread last, so they can replace any default.
  const hace = (dias: number, hora: string, importe: number, mas: Partial<Operacion> = {}) => {
    const diaPago = dia(-dias);
    operaciones.anotar(usuario, {
      ...inmediata,
      origen: pesos,
      estado: 'Aceptada',
      importe,
      diaPago,
      momento: instante(diaPago, hora),
      ...mas,
    });
  };
  const servicio = { tipo: '28', descripcion: 'PAGO DE SERVICIOS', medio: 'Banca Internet', atributos: { Empresa: 'Aguas del Litoral' } };

  hace(88, '09:05:41', 15_000_000);
  hace(45, '16:48:02', 2_310_000, { estado: 'Anulada' });
  hace(20, '11:12:37', 25_000, { origen: dolares });
  hace(9, '08:31:55', 1_795_040, servicio);
  hace(2, '10:02:19', 99_999, { estado: 'Rechazada' });
  hace(2, '13:27:44', 1_842_060, servicio);
  // The Monto attribute repeats the amount as text: 100,050 cents are 1.000,50. Change both
  // together.
  hace(1, '15:30:00', 100_050, { estado: 'En procesamiento', atributos: { Beneficiario: 'Marta Gil', Monto: '1.000,50' } });
  // What follows, salaries and coupon advances, is only for companies.
  if (usuario.tipo === 'persona') return;
  hace(2, '17:15:08', 47_250_000, { tipo: 10, descripcion: 'PAGO DE HABERES', cantidad: 4, medio: 'Banca Internet' });
  // The explicit undefined is needed to remove the default origin; without it, registro would show
  // that account.
  hace(1, '09:44:26', 12_800_000, { tipo: ADELANTO_DE_CUPONES, descripcion: 'ADELANTO DE CUPONES', origen: undefined, destino: pesos });
}
