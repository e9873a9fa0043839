/*
 * Checks the VEP screens and the functions that build their requests against a simulated backend.
 * The first tests call the request builders directly; the others show a screen, act on it, answer
 * its requests by hand and look at the list, the popups or the navigation. The order matters
 * there: `settled()` lets pending promises run, so that a request exists before it is looked up
 * and its answer is processed before the checks.
 */
import { describe, expect, it, vi } from 'vitest';
import { TestApp, enviar, settled, show, testApp } from '../../testing/app';
import { Consulta, cuerpoDe, documentoDe } from './consulta/consulta';
import { ConsultaPagoVEPCtrl } from './consulta/origen.ctrl';
import { VolantesCtrl } from './consulta/volantes.ctrl';
import { AdhesionVEPCtrl } from './contribuyentes/adhesion.ctrl';
import { ContribuyentesCtrl } from './contribuyentes/contribuyentes.ctrl';
import { nuevoCuit } from './cuit.component';
import { ConfeccionPagoVEPCtrl } from './pago/confeccion.ctrl';
import { DetallePagoVEPCtrl } from './pago/detalle.ctrl';

/**
 * Fills the boxes as if typed: "27-30111222-5" puts "27", "30111222" and "5" in them. The text
 * can't have more parts than there are boxes.
 */
function escrito(conGuiones: string) {
  const cuit = nuevoCuit();
  conGuiones.split('-').forEach((digitos, lugar) => (cuit.partes[lugar].digitos = digitos));
  return cuit;
}

const user = { tipo: 'persona', token: 'abc', cuentas: [] };
/**
 * Plain digits here, the same numbers with hyphens in the `G` constants below, because the tests
 * also check which form is sent.
 */
const [propio, elegido, tipeado] = ['27301112225', '30705554446', '20182223337'];
const [propioG, tipeadoG] = ['27-30111222-5', '20-18222333-7'];
/**
 * Also an assertion: `expectOne` throws if no request matches, or more than one.
 */
const pedido = ({ backend }: TestApp, final: string) => backend.expectOne(({ url }) => url.endsWith(final));

/**
 * Fills in every possible source of a CUIT whatever the origin, so that a request built from the
 * wrong one shows up.
 */
const consulta = (origen: Consulta['origen'], pendientes: boolean, originadoTerceroCheck = false): Consulta => ({
  origen,
  pendientes,
  dataUser: { propio: { cuit: propio }, originadoTerceroCheck, originante: escrito(tipeadoG) },
  data: { elegido: { cuit: elegido }, originante: escrito(tipeadoG), nroVEP: '77' },
});

describe('the request for a list', () => {
  // The two pairs are originator and contributor: first for a search without chosen days, then for
  // one with them. The tick makes the typed CUIT the originator of the user's own slips, but
  // changes nothing for "terceros".
  it.each([
    ['usuario', true, false, [propioG, propioG], [propio, propio], 'propias'],
    ['usuario', true, true, [tipeadoG, propioG], [tipeadoG, propioG], 'propias'],
    ['usuario', false, false, [propio, propio], [propio, propio], undefined],
    ['usuario', false, true, [tipeado, propio], [tipeadoG, propioG], undefined],
    ['terceros', true, true, [propio, elegido], [propio, elegido], 'terceros'],
    ['terceros', false, false, [propio, elegido], [propio, elegido], undefined],
  ] as const)('%s, pending %s, ticked %s', (origen, pendientes, tilde, primera, filtrada, destino) => {
    // Still the 1st of March in Buenos Aires.
    vi.useFakeTimers({ now: new Date('2026-03-02T01:00:00Z') });
    // `toEqual` treats an undefined `destino` like a missing one.
    const cuerpo = ([cuitOriginante, cuitContribuyente]: readonly string[], fechaDesde: string, fechaHasta: string) => ({
      cuitOriginante,
      cuitContribuyente,
      fechaDesde,
      fechaHasta,
      destino,
    });
    const de = consulta(origen, pendientes, tilde);
    // Without chosen days the range ends 60 days after 1 March, on 30 April. Pending slips start
    // today, paid ones 60 days back, on 31 December.
    expect(cuerpoDe(de)).toEqual(cuerpo(primera, pendientes ? '20260301' : '20251231', '20260430'));
    expect(cuerpoDe(de, { desde: '2026-02-03', hasta: '2026-02-09' })).toEqual(cuerpo(filtrada, '20260203', '20260209'));
  });

  it('by a third party has the number and no days', () => {
    expect(cuerpoDe(consulta('porUnTercero', true))).toEqual({ cuitOriginante: tipeado, cuitContribuyente: elegido, nroVep: '77' });
  });
});

// The tick is set, yet the customer's own CUIT is expected as originator in the first two rows.
// The third expects the `cuitAutorizante` of the first slip in the list, although the second slip
// is requested.
it.each([
  ['usuario', propio, propio],
  ['terceros', propio, elegido],
  ['porUnTercero', 'primero', elegido],
] as const)('the PDF of a slip: %s', (origen, cuitOriginante, cuitContribuyente) => {
  const pagos = [
    { nroVep: 1, cuitAutorizante: 'primero' },
    { nroVep: 2, cuitAutorizante: 'segundo' },
  ];
  expect(documentoDe(consulta(origen, false, true), pagos, pagos[1])).toEqual({ cuitOriginante, cuitContribuyente, nroVep: 2 });
  // A search by number needs no chosen contributor.
  const suyo = { ...pagos[1], cuitContribuyente: '30-70555444-6' };
  // The slip's own contributor is used here, without its hyphens.
  expect(documentoDe({ origen, pendientes: false }, pagos, suyo).cuitContribuyente).toBe(elegido);
});

it('a slip whose deletion is refused with status 200 stays, and is not called deleted', async () => {
  const app = testApp({ user, params: { consulta: consulta('usuario', true), pagos: [{ nroVep: 5 }] } });
  // Answers the confirmation question with yes.
  app.popups.ask.mockReturnValue({ close: vi.fn(), closed: Promise.resolve(true as never) });
  const ctrl = (await show(VolantesCtrl)).componentInstance;
  // Not awaited, since it can't finish before the test answers the request below.
  void ctrl.eliminar({ nroVep: 5 });
  await settled();
  const baja = pedido(app, '/eliminarVep');
  expect(baja.request.body).toEqual({ nroVEP: '5' });
  // No status is given, so it is 200: only the `errorCode` tells of the refusal.
  baja.flush({ errorCode: '3', errorMessage: 'Ya fue pagado' });
  await settled();
  // One slip still listed, no success message, one failure message.
  expect([ctrl.volantes.items.length, app.popups.inform.mock.calls.length, app.popups.failure.mock.calls.length]).toEqual([1, 0, 1]);
});

// The last row is a reload that still contains the removed contributor, who must not reappear.
it.each([
  ['no data', { codigoError: -4 }, 400],
  ['a failure', {}, 500],
  ['the old list', { contribuyente: [{ cuit: elegido }] }, 200],
])('the last contributor leaves the list when the reload answers %s', async (_, cuerpo, status) => {
  // The list comes with the parameters, so the one `/findContribuyentes/false` request expected
  // below is the reload after the removal.
  const app = testApp({ user, params: { data: { contribuyentesDisponibles: [{ cuit: elegido }] } } });
  const ctrl = (await show(ContribuyentesCtrl)).componentInstance;
  void ctrl.eliminar({ cuit: elegido });
  await settled();
  pedido(app, '/bajaContribuyente').flush({});
  await settled();
  pedido(app, '/findContribuyentes/false').flush(cuerpo, { status, statusText: '-' });
  await settled();
  expect(ctrl.contribuyentes.items).toEqual([]);
});

it("the contributors and the customer's own CUIT are asked for side by side", async () => {
  const app = testApp({ user, params: { origen: 'terceros' } });
  const ctrl = (await show(ConsultaPagoVEPCtrl)).componentInstance;
  pedido(app, '/findContribuyentes/true').flush({ contribuyente: [{ cuit: propio }] });
  // Looked up with no `settled()` since the first answer: a request that awaited that answer would
  // not exist yet.
  pedido(app, '/findContribuyentes/false').flush({ contribuyente: [{ cuit: elegido }] });
  await settled();
  expect([ctrl.dataUser.propio, ctrl.data.contribuyentesDisponibles]).toEqual([{ cuit: propio }, [{ cuit: elegido }]]);
});

// The last column is the message expected on submitting, or undefined if the search may go out.
it.each([
  ['terceros', {}, 'Completar “Contribuyentes Disponibles” para continuar.'],
  ['terceros', { elegido: { cuit: elegido } }, 'No se encontró su CUIT.'],
  ['porUnTercero', {}, 'Completar “Número de VEP” para continuar.'],
  ['porUnTercero', { nroVEP: '77', originante: escrito(tipeadoG) }, undefined],
])('of the slips "%s" what is needed is asked for, and no more: %#', async (origen, data, falta) => {
  // An empty list of contributors counts as loaded. If it were requested again, `verify()` would
  // find an unanswered request and fail.
  const app = testApp({ user, params: { origen, data: { contribuyentesDisponibles: [], ...data } } });
  const screen = await show(ConsultaPagoVEPCtrl);
  if (origen === 'terceros') pedido(app, '/findContribuyentes/true').flush({ contribuyente: [] });
  await settled();
  expect(await enviar(screen)).toBe(falta);
  if (!falta) pedido(app, '/v2/getVolantesPagados');
  app.backend.verify();
});

it("an adhesion's result shows the bank's words under its code, whatever that is", async () => {
  const app = testApp({ user, params: { data: { cuitAdh: escrito('20-30000000-3'), referenciaAdh: 'Pedro' } } });
  void (await show(AdhesionVEPCtrl)).componentInstance.adherir();
  const alta = pedido(app, '/adherirContribuyente');
  // The three boxes are joined with hyphens again.
  expect(alta.request.body).toEqual({ cuit: '20-30000000-3', referencia: 'Pedro' });
  alta.flush({ errorCode: 2, errorMessage: 'Ya estaba' });
  await settled();
  // The numeric code 2 arrives as the text "2".
  expect(app.navigation.go).toHaveBeenCalledWith('banca.pagosVEP.detalleAdhesionContribuyente', { mensajeVEP: 'Ya estaba', icono: '2' });
});

describe('paying a slip', () => {
  // The id equals the currency code, so the expected ids below read as currencies.
  const cuenta = (moneda: string) => ({
    id: moneda,
    moneda,
    opera: true,
    tipoYcuentaFormateada: '',
    simboloMoneda: '',
    isAptoSolicitud: true,
    mensajeSolicitud: 'CERA',
  });

  // The account is eligible in each row, so its remark appears only for the CERA slip.
  it.each([
    [{ moneda: 'ARS' }, ['1'], undefined],
    [{ moneda: 'USD', esTipoCERA: 1 }, ['2'], 'CERA'],
    [{ moneda: 'EUR' }, [], undefined],
  ])('%j is offered the accounts of its currency', async (pago, ids, nota) => {
    testApp({ user, params: { pago } });
    const ctrl = (await show(ConfeccionPagoVEPCtrl)).componentInstance;
    expect([cuenta('1'), cuenta('2')].filter(ctrl.admite).map(({ id }) => id)).toEqual(ids);
    expect(ctrl.nota(cuenta('1'))).toBe(nota);
  });

  it('sends the slip back whole, once, and stays on a refusal', async () => {
    // `desconocido` is not a field of `Volante`; it must reach the bank all the same.
    const pago = { nroVep: 5, esTipoCERA: 0, nroFormulario: 800, desconocido: 'x' };
    const app = testApp({ user, params: { pago, cuentaOrigen: cuenta('1') } });
    const ctrl = (await show(DetallePagoVEPCtrl)).componentInstance;
    // Two presses in a row; the lookup below fails if both send a request.
    void ctrl.pagar('n');
    void ctrl.pagar('n');
    const alta = pedido(app, '/generarPagoVEP');
    expect(alta.request.body).toEqual({ volantePendienteDTO: pago, esTipoCERA: 0, conFirma: false, nroFormulario: 800, cuenta: '1' });
    alta.flush({ codigoError: -1, mensaje: 'Vencido' }, { status: 400, statusText: '-' });
    await settled();
    expect(app.popups.failure).toHaveBeenCalledOnce();
    expect(app.navigation.go).not.toHaveBeenCalled();
  });
});
