/*
 * Answers the custody account screens from the state kept in comitentes: balances, movements,
 * vouchers and linked bank accounts. Most handlers first pass through comitentesDe, which accepts
 * blocked accounts, or through comitente, which refuses them, so the balance lists show accounts
 * that the detailed queries reject. Securities and funds lie together in one record of holdings
 * and one list of movements; the helpers at the end part them by looking up each code in TITULOS
 * or FONDOS.
 */
import type { CuentasComitentesResource as Titulos } from '../../../src/app/inversiones/cuentas-comitentes.resource';
import { Api, Bank, Cuenta, Usuario, cuentaVisible, diaDe, fechaServidor, formatCents, formatDay, noData, pdf, refuse } from '../../ground';
import { CONCEPTOS, Comitente, FONDOS, TITULOS, comitente, comitentes, comitentesDe } from './comitentes';
import { saldoFondo } from './fondos';

const CENSO_PENDIENTE = '17384603';
/**
 * Asks for the vouchers of every kind of operation. It must differ from all the codes in
 * CONCEPTOS, which run from 1 to 4.
 */
const RESUMEN = 7;
const tiposCuenta = { CC$: '0 ', CA$: '1', CAU$S: ' 2', CCU$S: '5' };
const tiposComprobantes = [
  { id: 1, codigoComprobanteBuzon: 'BOL', descripcion: 'Boleto' },
  { id: '3', codigoComprobanteBuzon: 'RES', descripcion: 'Resumen mensual' },
];

/** Custody accounts: their holdings, their vouchers and the bank accounts linked to them. */
export function custodia(api: Api, bank: Bank): void {
  // Cutting the length changes the stored array itself. Here the first account stays, the one that
  // is not blocked; with length 0, on the next line, comitentesDe refuses the customer's requests.
  comitentes(bank.persona('17384601', 'Irene Quiroga', 'Una sola cuenta comitente').cliente).length = 1;
  comitentes(bank.persona('17384602', 'Jorge Almada', 'Sin cuenta comitente').cliente).length = 0;
  bank.persona(CENSO_PENDIENTE, 'Karina Bustos', 'Debe el censo económico');

  api.get<Titulos['getCensoEconomico']>('/privado/titulos/debeRealizarCensoEconomico', ({ usuario }) =>
    usuario.dni === CENSO_PENDIENTE
      ? refuse('Debe presentar el certificado del Censo Nacional Económico en su filial.')
      : { resultado: false },
  );

  api.get<Titulos['getSaldos']>('/privado/titulos/getSaldos', ({ usuario }) => ({
    cuentas: comitentesDe(usuario).map((cuenta) => {
      const tenencias = tenidas(cuenta, TITULOS);
      // Prices are cents for 1 nominal value, so the sum is in cents. The starting holdings give
      // 1,500 × 87,450 + 120 × 231,000 = 158,895,000, which is 1,588,950 pesos. An account without
      // securities gives 0.
      const total = tenencias.reduce((suma, [codigo, nominal]) => suma + nominal * TITULOS[codigo].precio, 0);
      const saldos = tenencias.map(([codigoMAE, nominal]) => {
        const { nombre, codigoCV, cupon, precio } = TITULOS[codigoMAE];
        return {
          nombreEspecie: nombre,
          codigoCV,
          codigoMAE,
          cupon,
          concepto: 'Disponible',
          ...valores(nominal),
          valorEstimado: formatCents(nominal * precio),
        };
      });
      return { nroCuenta: cuenta.numero, estado: 'A', simboloMoneda: '$', saldo: formatCents(total), saldos };
    }),
  }));

  // The unit value is sent with all its decimals and only the point changed to a comma: 125.483217
  // becomes 125,483217. Rounding it to cents would lose digits that matter when multiplied by the
  // units.
  api.get<Titulos['getSaldosFCI']>('/privado/titulos/getSaldosFCI', ({ usuario }) => ({
    cuentas: comitentesDe(usuario).map((cuenta) => ({
      nroCuenta: cuenta.numero,
      estado: 'A',
      saldos: tenidas(cuenta, FONDOS).map(([fondo]) => ({
        fondo,
        nombre: FONDOS[fondo].nombre,
        moneda: FONDOS[fondo].moneda,
        ...saldoFondo(cuenta, fondo),
        valorCuotaParte: String(FONDOS[fondo].valor).replace('.', ','),
      })),
    })),
  }));

  // The check is the whole answer: an unknown or blocked account is refused, and for a good one
  // void drops the account so that nothing is returned.
  api.get<Titulos['getEstadoCuentaComitente']>(
    '/privado/titulos/estadoCuenta',
    ({ usuario, params }) => void comitente(usuario, params.numCuenta),
  );

  api.get<Titulos['getMovimientosTitulos']>('/privado/titulos/getMovimientos', ({ usuario, params }) => ({
    movimientos: movimientos(usuario, params, TITULOS).map(({ momento, especie, concepto, cantidad }) => {
      const { nombre, cupon } = TITULOS[especie];
      return { fecha: formatDay(momento), especie: nombre, cupon, concepto, moneda: 'Pesos', ...valores(cantidad) };
    }),
  }));

  // Units are written with four decimals, the precision that operar keeps: 310.25 becomes
  // 310,2500.
  api.get<Titulos['getMovimientosFCI']>('/privado/titulos/getMovimientosFCI', ({ usuario, params }) => ({
    movimientos: movimientos(usuario, params, FONDOS).map(({ momento, especie, concepto, cantidad }) => ({
      fecha: formatDay(momento),
      especie: `${concepto} - ${FONDOS[especie].nombre}`,
      codigo: especie,
      cantCuotas: cantidad.toLocaleString('es-AR', { minimumFractionDigits: 4 }),
    })),
  }));

  liquidaciones(api);
  vinculos(api, bank);
}

function liquidaciones(api: Api): void {
  api.get<Titulos['getTiposComprobantes']>('/privado/tituloLiquidacion/getTiposComprobantes', () => ({ tiposComprobantes }));
  api.get<Titulos['getTiposOperaciones']>('/privado/tituloLiquidacion/getTiposOperaciones', () => ({
    tiposOperaciones: Object.entries(CONCEPTOS).map(([descripcion, codigoOperacionBuzon]) => ({
      codigoOperacionBuzon,
      tipoOperacion: { descripcion },
    })),
  }));

  api.get<Titulos['getComprobantes']>('/privado/tituloLiquidacion/getComprobantes', ({ usuario, params }) => {
    // Turns a moment into the first day of its month, so 17 March counts as 1 March. The limits
    // are compared as text and must have the same form; a lower limit of 15 March would leave out
    // all of March.
    const mes = (momento: number) => `${diaDe(momento).slice(0, 7)}-01`;
    const nombre = tiposComprobantes.find((tipo) => tipo.codigoComprobanteBuzon === params.tipoComprobante)?.descripcion;
    // Each movement is its own voucher. It passes if the type asked for is RESUMEN or the code of
    // its own concept; asking for 2 gives only the sales.
    const documentos = comitente(usuario, params.cuentaComitente)
      .movimientos.filter(({ momento }) => mes(momento) >= params.fechaDesde && mes(momento) <= params.fechaHasta)
      .filter(({ concepto }) => [RESUMEN, CONCEPTOS[concepto]].includes(Number(params.tipoOperacion)))
      .map(({ id, momento, concepto, especie }) => ({
        id,
        comprobanteDescripcion: `${nombre}: ${concepto} ${especie}`,
        fechaVigencia: fechaServidor(momento),
      }));
    return { documentos };
  });

  api.get('/privado/tituloLiquidacion/getComprobante', ({ usuario, params }) => {
    // Voucher numbers start at 7001 in each custody account, so a number means something only
    // together with its account.
    const { numero, movimientos } = comitente(usuario, params['cuentaComitente']);
    const { momento, concepto, especie, cantidad } =
      movimientos.find(({ id }) => id === Number(params['documento'])) ?? refuse('El comprobante no existe.');
    return pdf('Liquidación', [`Cuenta comitente: ${numero}`, `Fecha: ${formatDay(momento)}`, `${concepto}: ${cantidad} de ${especie}`]);
  });
}

function vinculos(api: Api, bank: Bank): void {
  api.post<Titulos['postCuentasVinculadas']>('/privado/titulos/buscarCuentasVinculadasOperativas', ({ usuario, body }) => {
    const { vinculadas } = comitente(usuario, body.numCuentaComitente);
    // Passing through Number drops the zeros at the front of the account number. The link is found
    // by object identity, so the set must hold the customer's own Cuenta objects and not copies.
    const operativa = (cuenta: Cuenta) => ({
      tipoCuenta: tiposCuenta[cuenta.descripcionCorta],
      nroCuenta: String(Number(cuentaVisible(cuenta).numero)),
      sucursalCuenta: '1',
      vinculada: vinculadas.has(cuenta),
    });
    return { cuentas: usuario.cuentas.map(operativa) };
  });

  api.post<Titulos['postVincularCuentas']>('/privado/titulos/vincularCtasComitente/:conFirma', ({ usuario, params, body }) => {
    const cuenta = comitente(usuario, body.cuentaComitente);
    // Only rows marked 'Vincular' count, and together they form the complete new set. The prefix
    // is added because cuentaPropia is given the full number, while the request carries it without
    // that part.
    const vinculadas = body.cuentas
      .filter(({ tipoAccion }) => tipoAccion === 'Vincular')
      .map(({ targetAccountNumberWithFormat }) => bank.cuentaPropia(usuario, `947-${targetAccountNumberWithFormat}`));
    // Tested before the operation is created, so a request that would leave the account without
    // links never becomes one.
    if (!vinculadas.length) refuse('La cuenta comitente necesita al menos una cuenta vinculada.');
    const atributos = {
      'Cuenta comitente': cuenta.numero,
      'Cuentas vinculadas': vinculadas.map((otra) => otra.cuentaFormateada).join(', '),
    };
    // Replaces the set and does not add to it: a linked account that the request left out is
    // unlinked. Until this runs, the old links hold.
    const alActivar = () => void (cuenta.vinculadas = new Set(vinculadas));
    return bank.operaciones.crear(usuario, { tipo: 118, descripcion: 'VINCULACION DE CUENTAS', atributos, alActivar }, params.conFirma);
  });
}

/**
 * Holdings sold down to 0 stay in the record, so they are filtered out here.
 */
const tenidas = ({ tenencias }: Comitente, especies: object) =>
  Object.entries(tenencias).filter(([codigo, cantidad]) => codigo in especies && cantidad > 0);

/**
 * Nominal values are whole units while formatCents takes cents, hence the factor: 500 is passed as
 * 50,000.
 */
const valores = (nominal: number) => ({ valorNominal: formatCents(nominal * 100), valorResidual: formatCents(nominal * 100) });

/**
 * Both limits are inclusive and arrive as text holding milliseconds. The order of the list is
 * kept, latest first, and an empty result ends in noData instead of an empty list.
 */
function movimientos(usuario: Usuario, consulta: Record<'numCuenta' | 'fechaDesde' | 'fechaHasta', string>, especies: object) {
  const hallados = comitente(usuario, consulta.numCuenta).movimientos.filter(
    ({ especie, momento }) => especie in especies && momento >= Number(consulta.fechaDesde) && momento <= Number(consulta.fechaHasta),
  );
  return hallados.length ? hallados : noData('No existen movimientos en el período.');
}
