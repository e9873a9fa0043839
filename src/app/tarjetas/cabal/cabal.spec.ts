/*
 * Drives the Cabal card screens, from the menu to travel notices, rubros, instalment plans,
 * virtual cards and automatic debits, and plays the bank's part. A screen opened with `openScreen`
 * sends its requests; `answer(path, body)` replies to one and gives back what was sent, so a test
 * can check the request and the reaction together. Replies follow the order in which the screen
 * asks, because a later request may depend on an earlier reply. The account is shared through
 * `TarjetaCabalService`: `abrir` puts it there beforehand, while the menu tests let the screen
 * look it up.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { settled } from '../../../testing/app';
import { openScreen } from '../../../testing/screen';
import { EventService } from '../../core/events/event.service';
import type { Resultado } from '../../segundo-factor';
import { DetalleTarjetasCtrl } from '../detalle/detalle-tarjetas.ctrl';
import { AvisoDeViajeCtrl } from './avisos-de-viaje/aviso-de-viaje.ctrl';
import { CuotificacionSfCtrl } from './cuotificacion/cuotificacion-sf.ctrl';
import { CuotificacionValidarCtrl } from './cuotificacion/cuotificacion-validar.ctrl';
import { BloqueoTarjetaCtrl } from './rubros/bloqueo-tarjeta.ctrl';
import { LimiteTarjetaCtrl } from './rubros/limite-tarjeta.ctrl';
import { TarjetaCabalCtrl } from './tarjeta-cabal.ctrl';
import { TarjetaCabalService } from './tarjeta-cabal.service';
import { VirtualCrearCtrl } from './tarjeta-virtual/virtual-crear.ctrl';

const cuenta = { nroCuenta: '9', componente: '01' };
/**
 * The two cards differ in id, last digits and component, so an expected request shows which of
 * them was used.
 */
const [una, otra] = ['1', '2'].map((n) => ({ idTarjeta: `T${n}`, pan: `XXXX 000${n}`, componente: `0${n}`, producto: 'TC' }));

/** Opens a screen whose Cabal account was already found. */
const abrir = <T>(controller: Type<T>, params = {}, mas: Partial<TarjetaCabalService> = {}) =>
  openScreen(controller, { params, before: () => Object.assign(TestBed.inject(TarjetaCabalService), { accountData: cuenta, ...mas }) });

function hoyEs(momento: string): void {
  // Only `Date` is faked. Real timers keep running, so the waiting inside `answer` and `settled`
  // is not frozen.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(momento) });
}

// Without this, a date set by `hoyEs` would leak into the tests that follow.
afterEach(() => vi.useRealTimers());

describe('the menu', () => {
  const menu = () => openScreen(TarjetaCabalCtrl, { params: { nroCuenta: '9', tipo: 'cabal' } });

  // "1" must count as the holder just like "01", and the request must carry the component as it
  // came, without padding.
  it.each([
    ['01', true],
    ['1', true],
    ['02', false],
  ])("component %s has the holder's entries: %s", async (componente, titular) => {
    const { answer, text, element, navigation } = await menu();
    // The click comes before the account is known. The menu has to remember it and navigate once
    // the cards have arrived, which is why no navigation is expected in between.
    element.querySelectorAll<HTMLElement>('app-menu button')[2].click();
    // Account 8 comes first, so taking the first account instead of matching the number would
    // fail.
    await answer('/findCuentas', { cuentas: [{ numeroCuenta: '8' }, { numeroCuenta: '9', componente }] });
    expect(navigation.go).not.toHaveBeenCalled();
    expect(await answer('/findTarjetasPorCuenta', [una])).toEqual({ nroCuenta: '9', componente });
    expect([text().includes('Cuotificación'), navigation.go.mock.calls[0][0]]).toEqual([titular, 'banca.tarjeta-cabal-tvirtual']);
  });

  // An empty list, a negative code and a positive code are told apart: the negative one gets a
  // general text in place of "Nada", the positive one shows the bank's own message.
  it.each([
    [{ cuentas: [] }, /^No existen plasticos Activos/],
    [{ codigoError: -4, mensaje: 'Nada' }, /^Momentáneamente/],
    [{ codigoError: 3, mensaje: 'Cerrado' }, /^Cerrado$/],
  ])('is left on %j', async (body, texto) => {
    const { answer, popups, navigation } = await menu();
    await answer('/findCuentas', body);
    expect(popups.inform).toHaveBeenCalledWith(expect.stringMatching(texto));
    expect(navigation.go).toHaveBeenCalledWith('banca.tarjetas-listado');
  });
});

it("asks nothing for the last session's account", async () => {
  const before = () => {
    TestBed.inject(TarjetaCabalService).accountData = { ...cuenta, tipo: 'cabal' };
    // The event is sent after the account is stored, so the service must drop what it holds. The
    // screen then has no account and returns to the list without a request.
    TestBed.inject(EventService).broadcast('session:closed');
  };
  const { backend, navigation } = await openScreen(AvisoDeViajeCtrl, { before });
  await settled();
  backend.verify();
  expect(navigation.go).toHaveBeenCalledWith('banca.tarjetas-listado');
});

it("deletes a notice for one card by the bank's days, tells a refusal, and drops it though the list is refused", async () => {
  const { ctrl, answer, popups, backend } = await abrir(AvisoDeViajeCtrl);
  // Both instants are near midnight at UTC-3: 02:30Z on 2 March is still 1 March there, and 03:00Z
  // on the 15th is the first moment of that day. One is a number and the other a string, and both
  // forms must be read.
  const dias = { fechaDesde: Date.parse('2027-03-02T02:30Z'), fechaHasta: String(Date.parse('2027-03-15T03:00Z')) };
  await answer('/findAvisosViaje', [{ pais: 5, nombrePais: '<i>', ...dias, pan_DTO: [una, otra] }, { pan_DTO: [] }]);
  // The list has a row for each card of a notice: two for the first notice, none for the one whose
  // card list is empty.
  expect(ctrl.avisos.listado.items).toHaveLength(2);
  // Not awaited, because the promise can't settle until the reply below is given.
  void ctrl.avisos.eliminar(ctrl.avisos.listado.items[1]);
  const pedido = await answer('/eliminarAvisoViaje', { errorCode: '1', errorMessage: 'Ya empezó.' });
  expect(pedido).toEqual({ nroCuenta: '9', idTarjeta: 'T2', componente: '02', fechaDesde: '20270301', fechaHasta: '20270315', pais: 5 });
  // The country name arrives as "<i>" and must not reach the popup as markup.
  expect(popups.confirm).toHaveBeenCalledWith(expect.not.stringContaining('<i>'), 'Eliminar', ['Cancelar', 'Continuar']);
  expect(popups.inform).toHaveBeenCalledWith('No se pudo eliminar el Aviso de Viaje.<br>Ya empezó.', '');
  // After a refusal nothing was deleted, so the list must not be asked for again.
  backend.verify();

  void ctrl.avisos.eliminar(ctrl.avisos.listado.items[1]);
  await answer('/eliminarAvisoViaje', { errorCode: 0 });
  // The deletion worked but the new list is refused. The row for T2 must still go, which leaves
  // only the row for T1.
  await answer('/findAvisosViaje', { mensaje: 'Cerrado' }, 400);
  expect(ctrl.avisos.listado.items.map(({ tarjeta }) => tarjeta)).toEqual([una]);
});

describe('categories', () => {
  it('are sent for the card that shows, in the order in which they came, and a refusal is no success', async () => {
    const { ctrl, answer, popups } = await abrir(BloqueoTarjetaCtrl);
    // The debit card "D" comes first and has to be skipped, so T1 is the card shown at the start.
    await answer('/findTarjetasPorCuenta', [{ idTarjeta: 'D', producto: 'TD' }, una, otra]);
    // Changes to T2 while the request for T1 is still open. The late reply for T1 must not fill
    // the list of T2.
    ctrl.rubros.cargar(otra);
    expect(await answer('/findRubroPorTarjeta', { rubros: [{ id: 1 }] })).toMatchObject({ idTarjeta: 'T1' });
    expect(ctrl.ordenados).toEqual([]);
    await answer('/findRubroPorTarjeta', {
      rubros: [
        { id: '10', activo: true },
        { id: '3', activo: true },
        { id: '2', activo: false },
      ],
    });
    // `ordenados` is read again on each pass because a toggle can move a rubro. With the active
    // ones first, places 0, 2 and 2 hit 10, then 2, then 10 again. So 10 ends active as it began,
    // 2 has been switched on, and 3 was never touched and is not sent.
    for (const lugar of [0, 2, 2]) ctrl.alternar(ctrl.ordenados[lugar]);
    void ctrl.continuar();
    const pedido = await answer('/bloquearRubro', { errorCode: 1 });
    expect(pedido).toEqual({ nroCuenta: '9', componente: '02', idTarjeta: 'T2', idRubros: ['10', '2'], activos: ['true', 'true'] });
    // The whole list of calls is compared, so a success message beside the error would fail too.
    expect(popups.inform.mock.calls).toEqual([['Ocurrió un error al actualizar los rubros.', '']]);
  });

  it('stop waiting without a credit card', async () => {
    const { answer, text } = await abrir(BloqueoTarjetaCtrl);
    // With no card there is no request for rubros to wait for, so the screen must end its loading
    // state by itself.
    await answer('/findTarjetasPorCuenta', []);
    expect(text()).toContain('No se encontraron rubros.');
  });

  // The id is a number here and a string in the rubros, and the two must still match. Rubro 1 has
  // no limit of its own: it gets the general maximum 900 when the general minimum is 5, but 70,
  // this entry's maximum, when that minimum is 0.
  const propio = { idRubro: 2, limite: 50, limiteMinimo: 10, limiteMaximo: 70 };
  it.each([
    [{ limites: [propio], limiteMinimo: 5, limiteMaximo: 900 }, [900, 50]],
    [{ limites: [propio], limiteMinimo: 0, limiteMaximo: 900 }, [70, 50]],
    [{ limites: null }, []],
  ])('keep their own limit, and else have the upper bound: %j', async (limites, montos) => {
    const { ctrl, answer } = await abrir(LimiteTarjetaCtrl);
    await answer('/findTarjetasPorCuenta', [una]);
    await answer('/findLimites', { limites });
    await answer('/findRubroPorTarjeta', { rubros: [{ id: '2' }, { id: '1' }] });
    const { estado, items } = ctrl.limites.listado;
    expect([estado, items.map(({ limite }) => limite)]).toEqual(['cargado', montos]);
  });
});

describe('a plan', () => {
  const pedido = { nroCuenta: '9', componente: '02', idTarjeta: 'T2', monto: 900, cuotas: '06', nroComercio: 4 };

  it('is calculated within the terms, and goes on as it was calculated', async () => {
    // Strings and numbers are mixed on purpose of the check: "5" to 6 must give the options "05"
    // and "06", and "100.00" must work as a bound.
    const condicionesCuotificacion = { importeMinimo: '100.00', importeMaximo: 1000, cuotasMinimo: '5', cuotasMaximo: 6, comercio: 4 };
    const { ctrl, answer, navigation } = await abrir(CuotificacionValidarCtrl, { tarjetaSeleccionada: otra }, { condicionesCuotificacion });
    expect(ctrl.opciones.map(({ value }) => value)).toEqual(['05', '06']);
    // Both bounds are inclusive and null is not valid. The last value tried, 900, stays in `monto`
    // and is the amount calculated below.
    expect([null, 99, 100, 1000, 1001, 900].filter((monto) => Object.assign(ctrl, { monto }).montoValido)).toEqual([100, 1000, 900]);
    ctrl.cuotas = '06';
    void ctrl.calcular();
    expect(await answer('/validarCuotificacion', { calculo: {} })).toEqual(pedido);
    // Changing the field after the calculation must not change the plan that goes on: it still
    // holds 900.
    ctrl.monto = 950;
    ctrl.cuotificar();
    expect(navigation.go.mock.calls[0][1]).toMatchObject({ cuotificacionData: { pedido } });
  });

  it.each<[object | null, Partial<Resultado>]>([
    [{ errorCode: '0' }, { error: false, detalle: true, mensaje: 'Su Cuotificación ha sido realizada exitosamente' }],
    [
      { errorCode: 2, errorMessage: 'Código inválido' },
      { error: true, mensaje: 'Código inválido' },
    ],
    [null, { error: true }],
  ])("is signed with its card's code, which is then wiped: %j", async (respuesta, esperado) => {
    // The test keeps this object and passes it as a parameter, so it can see the screen wipe the
    // code in place.
    const plastico = { CVV2: '042', vencimiento: '2707' };
    const { ctrl, answer } = await abrir(CuotificacionSfCtrl, { pedido, plastico, entrega: { operacion: {} } });
    const firmada = ctrl.ajustes.firmar!({ coordenadaA: '11', coordenadaB: '22' }, 'TARJETA_COORDENADAS');
    const factor = { tipoSegundoFactor: 'TARJETA_COORDENADAS', coord1: '11', coord2: '22' };
    expect(await answer('/firmarCuotificacion', respuesta)).toEqual({ ...pedido, ...factor, CVV2: '042', vencimiento: '2707' });
    expect(await firmada).toMatchObject(esperado);
    ctrl.ajustes.alResultado!((await firmada) as Resultado);
    expect(plastico.CVV2).toBe('');
  });
});

// The first total is 900 + 90.10 + 0 = 990.10. In the other rows a figure is missing, so the total
// and the instalment come from the calculation the customer signed.
it.each([
  [{ montoTotal: 900, intereses: '90.10', ivaintereses: 0, montoCuota: 330.04 }, '990,10', '330,04'],
  [{ montoTotal: 900, intereses: null, montoCuota: null }, '1.000,00', '333,34'],
  [null, '1.000,00', '333,34'],
])('a plan answered with %j is shown with no figure missing', async (cuotificacion, total, cuota) => {
  const entrega = { paso: 'final', error: false, mensaje: 'Hecha', detalle: true, respuesta: { cuotificacion } };
  const calculo = { montoTotal: 1000, montoCuota: '333.34' };
  const { text } = await abrir(CuotificacionSfCtrl, { pedido: { cuotas: '03' }, calculo, plastico: {}, entrega });
  expect(text()).toMatch(new RegExp(`Monto total.*${total}.*Cuotas03Valor cuota.*${cuota}`));
});

// The expiry is the month after today, as year and month. 31 January must give February, not spill
// into March, and 23:30 on 31 December at UTC-3 still counts as December although it is January in
// UTC.
it.each([
  ['2027-01-31T12:00-03:00', '2702'],
  ['2026-12-31T23:30-03:00', '2701'],
])('a virtual card made on %s ends in %s, within what its card has left', async (ahora, vencimiento) => {
  hoyEs(ahora);
  const { ctrl, answer, navigation } = await abrir(VirtualCrearCtrl, { tarjetaSeleccionada: otra });
  // More than the card has left: "0002" and "50002" both end in its digits, and the expected limit
  // is the 45,50 of the second, cut to 45 whole pesos.
  ctrl.monto = 80;
  const tarjetas = [
    ['0002', '9.000,00'],
    ['50002', '45,50'],
    ['0001', '1,00'],
  ].map(([numeroTarjeta, importePesosCompra]) => ({ numeroTarjeta, importePesosCompra }));
  await answer('/disponibles', { tarjetas });
  ctrl.crear();
  expect(navigation.go.mock.calls[0][1].tdata).toEqual({ nroCuenta: '9', componente: '02', idTarjeta: 'T2', limite: 45, vencimiento });
});

// 9,99 is above zero and still too little for a virtual card.
it.each(['0,00', '9,99'])('a card that has %s left offers no virtual one', async (importePesosCompra) => {
  const { answer, text } = await abrir(VirtualCrearCtrl, { tarjetaSeleccionada: otra });
  await answer('/disponibles', { tarjetas: [{ numeroTarjeta: '0002', importePesosCompra }] });
  expect(text()).toContain('no alcanza');
});

it('automatic debits cover twelve months, with a heading wherever the month changes', async () => {
  // This is already 1 March in UTC. Twelve months before 29 February 2028 is 28 February 2027, 366
  // days earlier, and at the same time of day that is 2027-03-01T01:00Z.
  hoyEs('2028-02-29T22:00-03:00');
  const { answer, element } = await abrir(DetalleTarjetasCtrl, { nroCuenta: '9', tipo: 'cabal', tab: 'debitos' });
  // The first debit falls on 30 November at UTC-3, so it shares a heading with the second.
  // November then returns after October and gets a new heading.
  const debitos = ['2027-12-01T02:00Z', '2027-11-02T12:00Z', '2027-10-02T12:00Z', '2027-11-09T12:00Z'].map((dia) => ({
    fechaFacturacion: String(Date.parse(dia)),
  }));
  expect(await answer('/findDebitosAutomaticos', { debitos })).toEqual({
    nroCuenta: '9',
    fechaDesde: '2027-03-01T01:00:00.000Z',
    fechaHasta: '2028-03-01T01:00:00.000Z',
  });
  expect([...element.querySelectorAll('debitos-automaticos h3 [aria-hidden]')].map(({ textContent }) => textContent)).toEqual([
    'Noviembre 2027',
    'Octubre 2027',
    'Noviembre 2027',
  ]);
});
