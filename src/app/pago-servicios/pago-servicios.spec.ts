/*
 * Runs the service payment screens against a fake backend. `testApp` provides the user and the
 * parameters, `show` creates a screen, and `pedido` picks out the request that a test answers or
 * inspects. Order matters: where a request waits for the card number or for an earlier answer,
 * `settled()` has to run before `pedido` can find it.
 */
import { expect, it } from 'vitest';
import { TestApp, enviar, isHeldBack, settled, show, testApp } from '../../testing/app';
import { TarjetaDebito } from '../shared/adhesiones/tarjeta-debito';
import { addDays, formatDay, today } from '../shared/calendar/dates';
import { AdheridosCtrl } from './adhesiones/adheridos.ctrl';
import { AdherirServiciosCtrl } from './adhesiones/adherir-servicios.ctrl';
import { AgendaCtrl } from './agenda.ctrl';
import type { Factura } from './pago-servicios.resource';
import { DetallePagoCtrl } from './pago/detalle-pago.ctrl';
import { PagoServiciosPagarCtrl } from './pago/pagar.ctrl';
import { limiteDePago, nuevoPago } from './pago/pago';

const user = { tipo: 'persona', token: 'abc', cuentas: [] };
/**
 * Replaces the debit card with one that is already known, so these tests see no request for it.
 * The tests about getting the card use the real `TarjetaDebito` instead.
 */
const conTarjeta = (params = {}) =>
  testApp({ user, params, providers: [{ provide: TarjetaDebito, useValue: { numero: Promise.resolve('55') } }] });
/**
 * `expectOne` throws if no request or more than one matches, so each call is also a check.
 * Comparing the end of the address leaves its base out of the tests.
 */
const pedido = ({ backend }: TestApp, final: string) => backend.expectOne(({ url }) => url.endsWith(final));
const cuentaOrigen = { id: '1', tipoYcuentaFormateada: 'CA$ 1', simboloMoneda: '$', moneda: '1' };
/**
 * An editable bill whose company reports the amount. The cases below change one property at a time
 * to show which conditions the starting amount depends on.
 */
const editable: Factura = {
  descripcion: 'Luz',
  codigoEnte: '7',
  usuario: '123',
  importe: 600.5,
  conBase: true,
  concepto: { importeEditable: true },
};
const limites = [
  { monedaSimbolo: '$', monto: '500,00' },
  { monedaSimbolo: 'U$S', monto: '90,00' },
];

// Text becomes a number in the second case. The last three each lack one condition: the company's
// report, an editable amount, or an amount at all.
it.each([
  [editable, 600.5],
  [{ ...editable, importe: '600.5' }, 600.5],
  [{ ...editable, conBase: false }, null],
  [{ ...editable, concepto: { importeEditable: 'false' } }, null],
  [{ ...editable, importe: undefined }, null],
])('an editable amount starts from the bill only where the company tells it: %#', (factura, monto) => {
  expect(nuevoPago(factura).montoCompleto).toBe(monto);
});

// An account in dollars shows "90,00", yet `maximo` stays at the 500 of the peso limit. A
// transitory limit counts on its own day only: dated tomorrow it is ignored, dated today it
// replaces 500 with 1000.
it.each([
  [undefined, 1, { limite: undefined, textoLimite: 'Límite diario:', maximo: 500 }],
  ['U$S', 1, { limite: '90,00', textoLimite: 'Límite diario:', maximo: 500 }],
  ['$', 0, { limite: '1.000,00', textoLimite: `Límite transitorio del día ${formatDay(today())}:`, maximo: 1000 }],
])('the limit of an account in %s, with a transitory one in %i days', (simbolo, dias, limite) => {
  const limiteTransitorio = { fechaDisponibilidad: addDays(today(), dias), limitePesos: '1.000,00' };
  // `toEqual` treats an undefined property like a missing one, so the first case accepts either.
  expect(limiteDePago({ limites, limiteTransitorio }, simbolo)).toEqual(limite);
});

// The numbers are HTTP statuses, not amounts. The bill's 600.5 is above the limit of 500, so the
// submit button is held back if the limits arrive; after a server error there is nothing to
// compare with and it is free.
it.each([
  ['is held to the limit', 200, true],
  ['has no limit when the bank tells none', 500, false],
])('a prefilled amount %s', async (_, status, bloqueado) => {
  const app = conTarjeta({ data: { ...nuevoPago(editable), cuentaOrigen } });
  const screen = await show(PagoServiciosPagarCtrl);
  pedido(app, '/limites/pagoServicios').flush({ limites }, { status, statusText: '-' });
  await settled();
  screen.detectChanges();
  expect(isHeldBack(screen.nativeElement.querySelector('[type=submit]'))).toBe(bloqueado);
});

it("another bank's card is paid in pesos only", async () => {
  const app = conTarjeta({ data: nuevoPago({ ...editable, tarjeta: true }) });
  const ctrl = (await show(PagoServiciosPagarCtrl)).componentInstance;
  pedido(app, '/esTarjetaOrvalenta').flush({ esTarjetaOrvalenta: false });
  await settled();
  // Answers with a dollar account on purpose: the screen must drop it itself, even though it asked
  // for accounts in pesos.
  pedido(app, '/cuentas/pesos/pagoServicios').flush({ cuentas: [cuentaOrigen, { id: '2', simboloMoneda: 'U$S' }] });
  await settled();
  expect(ctrl.cuentas.items).toEqual([cuentaOrigen]);
});

it('an amount in pesos is not taken for dollars', async () => {
  conTarjeta({ data: nuevoPago({ ...editable, tarjeta: true }) });
  const ctrl = (await show(PagoServiciosPagarCtrl)).componentInstance;
  // The order is part of the test: dollars first must clear the amount, and pesos afterwards must
  // bring the bill's 600.5 back.
  const montos = ['U$S', '$'].map((simboloMoneda) => {
    ctrl.elegirCuenta({ ...cuentaOrigen, simboloMoneda });
    return ctrl.data.montoCompleto;
  });
  expect(montos).toEqual([null, 600.5]);
});

// The empty `concepto` makes the amount fixed. A missing amount and the text "0" both stop the
// payment with the same message; undefined means that no message appeared.
it.each([
  [600.5, undefined],
  [undefined, 'La factura no tiene un importe para pagar.'],
  ['0', 'La factura no tiene un importe para pagar.'],
])("a card's fixed bill of %s is paid in pesos, if at all", async (importe, aviso) => {
  const app = conTarjeta({ data: { ...nuevoPago({ ...editable, tarjeta: true, concepto: {}, importe }), cuentaOrigen } });
  const screen = await show(PagoServiciosPagarCtrl);
  // Left unanswered: it is enough that accounts in pesos were asked for, as the parameters already
  // contain one.
  pedido(app, '/cuentas/pesos/pagoServicios');
  expect(await enviar(screen)).toBe(aviso);
});

// The customer's amount is 0 in both cases. For the editable bill that 0 is sent, although the
// bill says 600.5; without `concepto` the amount is fixed, so the 600.5 of the bill is sent and
// the 0 ignored.
it.each([
  [editable, 0, '$ 0,00'],
  [{ ...editable, concepto: undefined }, 600.5, '$ 600,50'],
])('the confirmation shows the amount that is sent, and stays on a refusal: %#', async (servicio, importe, monto) => {
  const app = conTarjeta({ data: { servicio, cuentaOrigen, referencia: '', montoCompleto: 0 } });
  const ctrl = (await show(DetallePagoCtrl)).componentInstance;
  // Not awaited, because it can finish only after the request below has been answered.
  void ctrl.pagar('s');
  await settled();
  const alta = pedido(app, '/pagoservicios/pagar');
  expect(ctrl.monto).toBe(monto);
  expect(alta.request.body).toEqual({
    pago: { ...servicio, importe, numeroTarjeta: '55', idCuentaOrigen: '1' },
    referencia: '',
    conFirma: true,
  });
  // The answer has a successful HTTP status; the error code in its body is what makes it a
  // refusal.
  alta.flush({ errorCode: -1, errorMessage: 'Fuera de horario' });
  await settled();
  expect(app.popups.failure).toHaveBeenCalledOnce();
  expect(app.navigation.go).not.toHaveBeenCalled();
});

it('a debit card that could not be had is the reason why there are no bills', async () => {
  const app = testApp({ user, providers: [TarjetaDebito] });
  const ctrl = (await show(AgendaCtrl)).componentInstance;
  pedido(app, '/cargaVirtual/tarjeta').flush({ codigoError: -1, mensaje: 'No posee tarjeta' }, { status: 400, statusText: '-' });
  await settled();
  expect(ctrl.agenda.aviso('')).toBe('No posee tarjeta');
  // Confirms that no request for bills went out without a card number.
  app.backend.verify();
});

it('a debit card that a lost connection kept away is asked for again', async () => {
  const app = testApp({ user, providers: [TarjetaDebito] });
  await show(AgendaCtrl);
  // A `ProgressEvent` stands for a broken connection, with no answer from the bank. The second
  // `show` must cause a new request, which proves that the failure was not kept as the card's
  // result.
  pedido(app, '/cargaVirtual/tarjeta').error(new ProgressEvent('error'));
  await settled();
  await show(AgendaCtrl);
  pedido(app, '/cargaVirtual/tarjeta').flush({ numeroTarjetaDebito: '55' });
  await settled();
  pedido(app, '/agendaPagos/55');
});

it('bills that the form hands back are not asked for again', async () => {
  const { backend } = conTarjeta({ agenda: [editable] });
  const ctrl = (await show(AgendaCtrl)).componentInstance;
  await settled();
  expect(ctrl.agenda.items).toEqual([editable]);
  // Fails if a request is still open, so it proves that the list came from the parameters alone.
  backend.verify();
});

it('a refused annotation leaves the old one', async () => {
  const app = conTarjeta();
  const servicio = { servicioId: 9, nombreEnte: 'Luz', codigoEnte: '7', codigoIdentificacion: '123', anotacionPersonal: 'Casa' };
  app.popups.prompt.mockResolvedValue('Quinta');
  // Passes its own object to the edit, so the unanswered request for the list plays no part.
  void (await show(AdheridosCtrl)).componentInstance.editarAnotacion(servicio);
  await settled();
  const cambio = pedido(app, '/modificarAnotacion');
  expect(cambio.request.body).toEqual({ idServicio: 9, anotacionPersonal: 'Quinta', tarjetaDebito: '55' });
  // The code comes as text here and as a number in other tests; both must count as a refusal.
  cambio.flush({ codigoError: '-1' });
  await settled();
  expect(servicio.anotacionPersonal).toBe('Casa');
  expect(app.popups.failure).toHaveBeenCalledWith(expect.anything(), 'Hubo un error al cambiar la anotación del servicio', 'Error');
});

it("a refused adhesion ends on the bank's reason, without the rows of a success", async () => {
  const app = conTarjeta();
  const ctrl = (await show(AdherirServiciosCtrl)).componentInstance;
  // Sets directly what the selectors and the text field would have filled in.
  Object.assign(ctrl, { rubro: { codigo: '01' }, empresa: { codigoEnte: '7', conBase: true }, codIdentificador: '123' });
  void ctrl.adherir();
  await settled();
  const alta = pedido(app, '/pagoservicios/adherir');
  expect(alta.request.body).toEqual({
    tarjetaDebito: '55',
    anotacionPersonal: '',
    codigoIdentificador: '123',
    codigoRubro: '01',
    codigoEnte: '7',
    conBase: true,
  });
  alta.flush({ codigoError: -1, mensaje: 'No existe' });
  await settled();
  // The parameters hold the bank's message and no `adherido`, which a success would have added.
  expect(app.navigation.go).toHaveBeenCalledWith('banca.pagoservicios.resultado-adhesion', { resultado: 'No existe' });
});
