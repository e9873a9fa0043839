/*
 * Runs prepared operations of many kinds through the whole path over the server's own API: one
 * operator prepares, another signs and activates. Each row of the table gives a request, a text of
 * its detail, the expected change of balance and, for some, a list that must change too. The tests
 * share one bank, so effects pile up from row to row; they therefore compare values before and
 * after instead of fixed balances. A last test activates two operations for the same debt
 * together.
 */
import { expect, it } from 'vitest';
import { Bank, dia, esHabil, hoy, instante, toCents } from '../ground';
import { createServer } from '../server';
import { recibidosPor } from './echeq/cartera';
import { comitentes } from './inversiones';

const bank = new Bank();
const { server } = createServer(bank);
const { ana, bruno, elena } = bank.habituales;
const [corriente, , dolares] = ana.cuentas;

/** Makes requests as a logged-in operator: with a body by POST, otherwise by GET. */
const como = (authorization: string) => async (path: string, body?: object) => {
  // Without a body this is undefined, spreading it adds nothing, and the request goes out as a
  // GET.
  const pedido = body && { method: 'POST', body: JSON.stringify(body) };
  const respuesta = await server.request(`/vexobmbackend/api/privado${path}`, { headers: { authorization }, ...pedido });
  // Documents such as the PDF don't come as JSON, so they are returned as text that can be
  // searched.
  return respuesta.headers.get('Content-Type') === 'application/json' ? respuesta.json() : respuesta.text();
};
/**
 * The sessions are opened directly in the bank, without the login requests. `prepara` acts as Ana
 * and `firma` as Bruno, so the signer is never the one who prepared.
 */
const [prepara, firma] = [ana, bruno].map((operador) => como(bank.abrirSesion(operador)));

const cuenta = corriente.id;
/**
 * The card number is a fixed prefix followed by the eight characters of the CUIT after its first
 * two.
 */
const tarjeta = `50104100${ana.cliente.cuit.slice(2, 10)}`;
const debin = (n: number) => `D${cuenta}P${n}`;
/**
 * Picks the cheque by its amount in cents. If the seeded data no longer had it, building the table
 * below would fail before any test ran.
 */
const echeq = recibidosPor(bank, ana.cliente).find(({ importe }) => importe === 9_875_025)!;
/**
 * Takes the first working day from 30 to 36 days ahead, so that the term doesn't depend on the day
 * the tests run. Seven days in a row cover each day of the week.
 */
const plazo = [30, 31, 32, 33, 34, 35, 36].find((dias) => esHabil(dia(dias)));
const aMarta = { idCuentaOrigen: cuenta, monto: 1500, beneficiario: 'Marta Gil' };
const enFondo = { codigoEspecie: 'FCAP', cuentaComitente: comitentes(ana.cliente)[0].numero, idCuentaDebito: cuenta };
const deHoy = { fechaDesde: dia(-7), fechaHasta: hoy() };

/**
 * A path with an optional body, in the order of the arguments of `firma`, so that it can be spread
 * into the call.
 */
type Lista = [path: string, body?: object];

/**
 * The request that sends an operation for signature; a text of its detail; how the balance changes, in cents; the list that must change.
 */
// prettier-ignore
const enviadas: [path: string, body: object, detalle: string, centavos: number, lista?: Lista][] = [
  ['/transferencias/orvalenta/terceros/n', { ...aMarta, ctaDestinoFormateada: elena.cuentas[0].cuentaFormateada }, 'Elena Vidal', -150_000],
  ['/transferencias/externas/inmediatas/n', aMarta, 'Marta Gil', -150_000],
  ['/transferencias/externas/diferidas/n', { ...aMarta, diaPago: hoy() }, 'Marta Gil', -150_000],
  ['/transferencias/externas/diferidas/proveedores/n', aMarta, 'Marta Gil', -150_000],
  ['/haberes/pagoHaberesDiferido/n', { idCuentaOrigen: cuenta, montoTotal: 1500, pagoHaberesDiferidoDto: [aMarta] }, '1. Marta Gil', -150_000],
  ['/pagoservicios/pagar', { conFirma: 'n', pago: { numeroTarjeta: tarjeta, codigoEnte: '101', usuario: '0048213377', importe: 900, idCuentaOrigen: cuenta, descripcion: 'Energía' } }, 'Energía', -90_000, [`/pagoservicios/agendaPagos/${tarjeta}`]],
  ['/VEP/generarPagoVEP', { conFirma: 'n', cuenta, volantePendienteDTO: { nroVep: 910001 } }, 'IVA', -4_825_000, ['/VEP/getPdfPagoVolanteElectronico?nroVep=910001']],
  ['/cargaVirtual/cargar/n', { ...aMarta, numeroTarjetaDebito: tarjeta, nombreEmpresa: 'Onda Móvil' }, 'Onda Móvil', -150_000],
  ['/debin/crearDebinCredito/false', aMarta, 'Marta Gil', -150_000],
  ['/debin/aceptarDebin/n', { idDebin: debin(0) }, 'Club Náutico', -1_850_000, [`/debin/findDebin/${debin(0)}`]],
  ['/debin/solicitarContracargoDebin/n', { idDebin: debin(2) }, 'Seguros del Valle', 2_300_000, [`/debin/findDebin/${debin(2)}`]],
  ['/debin/solicitarBajaDebinRecurrente/n', { idPreautorizado: 7001 }, 'Cuota social', 0, ['/debin/v2/consultarDebinesRecurrentes', deHoy]],
  ['/echeq/endosar/false', { chequeId: echeq.id, docNuevoBeneficiario: elena.cliente.cuit }, 'Elena Vidal', 0, ['/echeq/chequesRecibidosV2?codigoEstado=ACTIVO']],
  ['/echeq/operacion-cheque-CPD/false', { idCuentaOrigen: cuenta, importeTotal: 76_544, cheques: [{ nroCheque: '62000117' }] }, '62000117', 7_364_171],
  ['/retiroChequera/generarAutorizado', { conFirma: false, accion: 'ALTA', accountId: cuenta, apellidoNombre: 'Marta Gil', tipoDoc: '01', nroDoc: 20000001 }, 'Marta Gil', 0, ['/retiroChequera/findChequesAutorizados', { accountId: cuenta }]],
  ['/solicitud/solicitarCuenta', { conFirma: 'n', tipo: '2', idCuenta: cuenta, mail: 'ana@correo.example' }, 'ana@correo.example', 0, ['/titulos/getSaldos']],
  ['/plazofijo/crear', { conFirma: 'n', altaPlazoFijo: { idCuentaDebito: cuenta, idCircular: 1, monto: 20_000, plazo } }, 'Tradicional', -2_000_000, ['/plazofijo']],
  ['/monex/crear/false', { tef: { descTipoOper: 'venta', pedido: { monto: 100, idCuentaOrigen: dolares.id, idCuentaDestino: cuenta } } }, '$ 141.500,00', 14_150_000],
  ['/titulos/crearOperacionRescatar/false', { ...enFondo, rescatePorMonto: 5000, conversationId: 'fci-FCAP-500000' }, 'Ahorro Pesos', 500_000, ['/titulos/getSaldosFCI']],
  ['/plataformaComercio/crearOperacionPagoQuelvarCupones/n', { cuentaComercio: cuenta, importeTotal: 500_000, cupones: [{ nroComercioCUIT: '48200100' }] }, '48200100', 0],
];

it.each(enviadas)('%s waits for a signer, and takes effect once activated', async (path, body, detalle, centavos, lista) => {
  // Reads the live balance and, if the row names a list, asks for it again. Called three times:
  // before, after signing, and after activating.
  const efectos = async () => ({ saldo: corriente.saldo, lista: lista && (await firma(...lista)) });
  // Must be read before the request, since preparing may already have changed something that the
  // later comparison should reveal.
  const antes = await efectos();

  const { idOperacion } = await prepara(path, body);
  // The range is today alone, and the answer puts the newest operation first, so index 0 is the
  // one just prepared.
  const pendientes = await firma(`/operaciones/operacionesPendientes/${instante(hoy())}/${instante(hoy())}`);
  expect(pendientes[0]).toMatchObject({ idOperacion, estadoDescripcion: 'Enviada a la Firma', aptaFirma: true });
  const { descripcion, tipoOperacion } = pendientes[0];
  // The detail is searched as one text, because the expected words may stand in any of its fields.
  expect(JSON.stringify(await firma(`/operaciones/detalle/${idOperacion}/${tipoOperacion}`))).toContain(detalle);

  await firma('/operaciones/firmar', { idOperacion, claveIngreso: bruno.clave });
  // Signing alone must move nothing: neither the balance nor the list may differ from before the
  // preparation.
  expect(await efectos()).toEqual(antes);

  await firma('/operaciones/activar', { idOperacion });
  const despues = await efectos();
  // The difference is in cents while the requests carry pesos: a `monto` of 1500 is expected as
  // -150_000, and selling 100 dollars as 14_150_000.
  expect(despues.saldo - antes.saldo).toBe(centavos);
  if (lista) expect(despues.lista).not.toEqual(antes.lista);
  // A row with 0 cents makes no movement on this account, so there is nothing to look for among
  // today's movements.
  if (centavos) {
    const [ultimo] = (await firma(`/movimientos/ultimos/${cuenta}`)).movimientosPorFecha[0].movimientos;
    // Credit minus debit gives the signed amount back: 0,00 and 1.500,00 become -150_000. The
    // movement must also bear the operation's description.
    expect([ultimo.descripcion, toCents(ultimo.credito) - toCents(ultimo.debito)]).toEqual([descripcion, centavos]);
  }
  const { operaciones } = await firma(`/operaciones/registro?id=${idOperacion}`);
  expect(operaciones).toMatchObject([{ descripcion, estadoDescripcion: 'Aceptada', imprimeComprobante: true }]);
  expect(await firma(`/documentos/generarPdf?idOperacion=${idOperacion}`)).toContain(String(idOperacion));
});

it('pays once what was prepared twice, and tells of each in their one activation', async () => {
  // Uses debit number 1, because the table above already spends numbers 0 and 2.
  const aceptar = async () => (await prepara('/debin/aceptarDebin/n', { idDebin: debin(1) })).idOperacion;
  // The elements are evaluated in order, so the balance is read after both preparations and before
  // the activation.
  const [idOperaciones, antes] = [[await aceptar(), await aceptar()], corriente.saldo];
  await firma('/operaciones/firmarMultiples', { idOperaciones, claveIngreso: bruno.clave });
  const [primera, segunda] = await firma('/operaciones/activarMultiples', { idOperaciones });
  // The first activation succeeds with icon 0 and the second is refused with icon 1, while the
  // account loses 420_050 cents once. `Number` lets the icon be compared whether it comes as text
  // or as a number.
  expect([Number(primera.mensaje.icono), Number(segunda.mensaje.icono), antes - corriente.saldo]).toEqual([0, 1, 420_050]);
});
