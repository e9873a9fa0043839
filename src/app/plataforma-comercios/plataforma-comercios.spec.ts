/*
 * Tests the merchant platform from its plain functions up to whole screens. The first cases feed
 * values to the grouping of days, the filter and the request for an advance, and the
 * pre-qualification runs against a stub of the resource. The last cases open controllers through
 * `openScreen` and answer their requests by hand. The sample merchants serve both the advance and
 * the pre-qualification, so changing their order or marks affects both.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { openScreen } from '../../testing/screen';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import { AcreditacionesCtrl } from './acreditaciones/acreditaciones.ctrl';
import { Busqueda, Controles, consultaDe, porDia, reparoDe } from './acreditaciones/consulta';
import { Adelanto, libres, solicitudDe } from './adelanto/adelanto';
import { DetalleFirmaCupones } from './adelanto/detalle.ctrl';
import { AdelantoCuponesCtrl } from './adelanto/introduccion.ctrl';
import { precalificar } from './adelanto/precalificar';
import { PaxumoCtrl } from './paxumo.ctrl';
import type { PlataformaComerciosResource } from './plataforma-comercios.resource';

it('days keep their first place, a later row replaces its like, and one without a day is left out', () => {
  const fila = (dia: string, moneda: number | string, monto: number) => ({
    fecha: { string: dia },
    neto: { moneda, monto },
    cantLiquidaciones: 1,
  });
  // The 19th has two rows in pesos, and the later one wins: 4 stays and 3 is gone. Pesos come
  // before dollars although the dollar row was first, and the text "0" comes out as the number 0.
  // The 19th stays ahead of the 17th because it was met first.
  const dias = porDia([fila('2026-12-19', 20, 1), fila('2026-12-17', '0', 2), fila('2026-12-19', 0, 3), fila('2026-12-19', 0, 4), {}]);
  expect(dias.map(({ dia, lineas }) => [dia, lineas.map(({ moneda, monto }) => [moneda, monto])])).toEqual([
    ['2026-12-19', [[0, 4], [20, 1]]],
    ['2026-12-17', [[0, 2]]],
  ]); // prettier-ignore
});

// The switches decide what is checked. Once `porComercio` is on, an empty merchant counts as
// missing.
it.each<[Controles, string]>([
  [{ porFechas: true }, 'ambas fechas'],
  [{ porFechas: true, desde: '2026-12-01' }, 'completar "Fecha hasta"'],
  [{ porFechas: true, hasta: '2026-12-01' }, 'completar "Fecha desde"'],
  [{ porComercio: true, comercio: '' }, '"Comercios"'],
])('a filter of %j is kept back by %s', (controles, reparo) => expect(reparoDe(controles)).toContain(reparo));

// Neither `porFechas` nor `porComercio` is on, so the typed values are dropped and the period
// falls back to 6 months. Currency 0 must survive as pesos: a test for truthiness would turn it
// into null, which asks for all currencies.
it('days and a merchant that were typed and then switched off are not asked for', () => {
  expect(consultaDe({ desde: '2026-12-01', comercio: '1', moneda: 0, procesadora: 'Payway' })).toEqual({
    flag: 6, desde: null, hasta: null, moneda: 0, cuentas: null, marcaTarjetaSimplificado: null, comercios: null,
    procesadoras: [{ nombre: 'Payway', marca: 3 }],
  }); // prettier-ignore
});

/**
 * Each number is the index: 0 and 1 are Fiserv, 2 is Payway, 3 is Cabal, and 4 has a mark that
 * belongs to none of them.
 */
const comercios = ['MA', 'MA', 'VI', 'CB', 'XX'].map((marca, n) => ({ nroComercio: String(n), marca, filial: 7 }));

it('an advance holds Fiserv once, and sends it without a branch', () => {
  const lineas = [
    { comercio: comercios[0], monto: 500_000 },
    { comercio: comercios[2], monto: 600_001 },
    { comercio: { ...comercios[2], filial: 1234 }, monto: 0 },
  ];
  const cuenta = { id: '9' } as CuentaPropia;
  const adelanto: Adelanto = {
    tasas: {},
    limite: 123_456_700,
    fechaVigencia: '2027-03-01T00:00:00Z',
    cuentas: [],
    comercios,
    cuenta,
    lineas,
  };
  // Merchants 0 and 2 are taken. Number 1 is not offered either, because 0 already fills the one
  // place for Fiserv, and 4 drops out for its mark.
  expect(libres(adelanto)).toEqual([comercios[3]]);
  // The total is 500000 + 600001 + 0. The validity starts at midnight UTC, so formatting it in a
  // time zone behind UTC would give the last day of February instead of "01/03/2027".
  expect(solicitudDe(adelanto)).toMatchObject({
    importeTotal: '1100001.0', montoPrecalificado: '1234567.0', fechaVigencia: '01/03/2027', cuentaComercio: '9',
    cupones: [
      { adquiriente: 'Fiserv', filialComercio: '', montoSolicitado: '500000.00', nroComercioCUIT: '0' },
      { adquiriente: 'Payway', filialComercio: '007', montoSolicitado: '600001.00', nroComercioCUIT: '2' },
      { adquiriente: 'Payway', filialComercio: '1234', montoSolicitado: '0.00', nroComercioCUIT: '2' },
    ],
  }); // prettier-ignore
});

// The cases follow the order of the decisions. A pending request beats an active one; an active
// one splits its message at the semicolons, drops the third part and capitalises the second.
// Without merchants, or without a readable limit, the result is a request to join, with "NO" or
// "SI". Otherwise "1.234,56" becomes 123456 cents.
it.each([
  [{ tieneVrqPendiente: true, tieneVrqActivo: true }, comercios, '1,00', { titulo: 'Solicitud pendiente' }],
  [{ tieneVrqActivo: true, mensaje: 'Activo; vence en marzo;otra' }, comercios, '1,00', { titulo: 'Activo', mensaje: 'Vence en marzo' }],
  [undefined, [], '1,00', { pedido: { tieneComercio: 'NO' } }],
  [undefined, comercios, 'N/D', { pedido: { tieneComercio: 'SI' } }],
  [undefined, comercios, '1.234,56', { limite: 123_456 }],
])('case %#: the pre-qualification ends as the bank says', async (solicitudPreviaVRQ, suyos, monto, resultado) => {
  // Just the calls that these cases need are stubbed, hence the cast below. If `precalificar` came
  // to use another one, it would fail here as not being a function.
  const resource = {
    consultaOperacionVrq: async () => ({ solicitudPreviaVRQ }),
    getComercio: async () => ({ comerciosDTO: { comercios: suyos } }),
    getLimiteMonto: async () => ({ consultaCupoMasivoDTO: { monto } }),
  };
  expect(await precalificar(resource as unknown as PlataformaComerciosResource, {})).toMatchObject(resultado);
});

it('a refused filter keeps the settlements that were there, and one in force is there again on the way back from a day', async () => {
  const acreditaciones = { acreditaciones: [{ fecha: { string: '2026-12-19' }, neto: { moneda: 0, monto: 1 }, cantLiquidaciones: 1 }] };
  const { ctrl, answer, navigation, popups } = await openScreen(AcreditacionesCtrl);
  await answer('/acreditaciones', { acreditaciones });
  ctrl.filtro.copia = { moneda: 20 };
  void ctrl.filtrar();
  await answer('/acreditaciones', { mensaje: 'Ahora no' }, 400);
  // The refused search must not replace the one in force, so the flag is still the "7" of the
  // first load and not the 6 of the filter.
  expect([ctrl.listado.items.length, ctrl.busqueda.consulta.flag]).toEqual([1, '7']);
  expect(popups.failure).toHaveBeenCalledOnce();
  void ctrl.filtrar();
  expect(await answer('/acreditaciones', { acreditaciones })).toMatchObject({ flag: 6, moneda: 20 });
  void ctrl.verDia('2026-12-19', 20);
  await answer('/acreditacionesTotales', { liquidacionesTotales: {} });
  const [, { busqueda }] = navigation.go.mock.lastCall as [string, { busqueda: Busqueda }];
  // TestBed cannot be configured again once it is in use, so the second screen needs a reset. It
  // receives the `busqueda` that `verDia` passed on.
  TestBed.resetTestingModule();
  expect((await openScreen(AcreditacionesCtrl, { params: { busqueda } })).ctrl.filtro.vigente).toEqual({ moneda: 20 });
});

it.each<[string, Type<object>, string]>([
  ['/accesoPlataformaPaxumo', PaxumoCtrl, 'continuarPaxumo'],
  ['/consultaSolicitudesPreviasVRQ', AdelantoCuponesCtrl, 'continuarAdquirente'],
  ['/crearOperacionPagoQuelvarCupones/false', DetalleFirmaCupones, 'crear'],
])('a refusal of %s is told, and leaves the screen as it was', async (path, controller, tap) => {
  const params = { datosCupon: {}, adelanto: { tasas: {}, cuenta: {}, lineas: [] } };
  const { ctrl, answer, popups, navigation } = await openScreen(controller, { params });
  // The function is called without its object, so `this` would be lost in an ordinary method. The
  // tested taps have to stay fields that hold arrow functions.
  Reflect.get(ctrl, tap)();
  await answer(path, { errorCode: 7, errorMessage: 'Ahora no' });
  expect(popups.failure).toHaveBeenCalledOnce();
  expect(navigation.go).not.toHaveBeenCalled();
});
