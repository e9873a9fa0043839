/*
 * Drives the DEBIN screens through their controllers, with a fake backend in place of the bank and
 * spies for popups and navigation. A test opens a screen, starts an action, and calls answer with
 * a path, a body and perhaps a status; answer returns what the screen had sent, so the request can
 * be compared. Actions that wait for a request are started with void, because awaiting them before
 * answer would block the test. Several tests depend on the order of answers, since a screen sends
 * its next request only after the previous one was answered. Two pure functions, validarCBU and
 * admiteDevolucion, are checked directly.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { enviar, settled } from '../../testing/app';
import { openScreen } from '../../testing/screen';
import { CONST_CORE } from '../core/config/const-core';
import { UserService } from '../core/user/user.service';
import { ConfirmacionDebinCtrl } from './aceptacion/confirmacion-debin.ctrl';
import { RechazoDebinCtrl } from './aceptacion/rechazo-debin.ctrl';
import { AdhesionDebinCtrl } from './adhesion/adhesion-debin.ctrl';
import { DetalleDebinCtrl } from './consulta/detalle-debin.ctrl';
import { ListadoDebinCtrl } from './consulta/listado-debin.ctrl';
import { ConfirmacionContracargoCtrl } from './contracargo/confirmacion-contracargo.ctrl';
import { admiteDevolucion } from './contracargo/contracargo-debin';
import type { Debin } from './debin.model';
import { DebinService } from './debin.service';
import { DebinCreadoCtrl } from './orden/debin-creado.ctrl';
import { OrdenDebinCtrl } from './orden/orden-debin.ctrl';
import { validarCBU } from './orden/validar-cbu';
import { DetallePreautorizacionCtrl } from './preautorizaciones/detalle-preautorizacion.ctrl';
import { PreautorizacionesCtrl } from './preautorizaciones/preautorizaciones.ctrl';
import { ConfirmacionRecurrenciaCtrl } from './recurrencias/confirmacion-recurrencia.ctrl';
import { RecurrenciasCtrl } from './recurrencias/recurrencias.ctrl';

/**
 * The id is text here, while the buyer's idCuentaBanca below is the number 7. Both forms occur on
 * purpose in the expected requests, so keep them different.
 */
const cuenta = { id: '7', tipoYcuentaFormateada: 'CA$ 001', simboloMoneda: '$', moneda: '1', adherida: true };
/**
 * Holds the same facts in several forms, so a test can tell which one a screen sends: '15.50',
 * 15.5 and '$ 15,50' for the amount, and an instant beside the local time for the dates. The
 * creation falls on the 2nd of March in UTC but on the 1st in the bank's text.
 */
const debin: Debin = {
  idDebin: 'AB1',
  estado: 'ACREDITADO',
  tipo: 'DEBIN',
  preautorizado: true,
  importe: '15.50',
  importeValue: 15.5,
  importeAsString: '$ 15,50',
  moneda: '032',
  concepto: 7,
  fecha: { date: Date.parse('2026-03-02T02:30:00Z'), string: '2026-03-01T23:30:00' },
  fechaExpiracion: { date: Date.parse('2026-03-02T18:30:00Z'), string: '2026-03-02T15:30:00' },
  fechaNegocio: { date: 5, string: '2025-12-10T00:00:00' },
  comprador: { idCuentaBanca: 7, titular: 'Elena', cuit: '27111' },
  vendedor: { titular: '<a href="https://x.example">Club</a>', cuit: '30222', cbu: '072' },
};
/**
 * Used mostly with status 200, where only the code marks the refusal. Some tests send it with
 * status 400 to make the request itself fail.
 */
const rechazo = { errorCode: '5', errorMessage: 'No se pudo.' };
const rango = { fechaDesde: '2026-01-01', fechaHasta: '2026-01-31' };

/** 23:30 of the 10th of March in Buenos Aires; in UTC the 11th has begun. */
const deNoche = () => vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-11T02:30:00Z') });

describe('adhesion', () => {
  // An empty list of own accounts would also leave nothing to adhere. The failure must therefore
  // show as the list's own notice, without the popup and the return to the menu that the next test
  // expects.
  it('tells that the own accounts failed, not that all are adhered', async () => {
    const { ctrl, answer, popups, navigation } = await openScreen(AdhesionDebinCtrl);
    await answer('/cuentas/aceptarDebin', { mensaje: 'Sin servicio.' }, 500);
    await answer('/findAdhesiones', { cuentas: [] });
    expect([ctrl.cuentas.aviso(''), popups.inform.mock.calls]).toEqual(['Sin servicio.', []]);
    expect(navigation.go).not.toHaveBeenCalled();
  });

  // One list has the id 7 and the other '7'. A strict comparison would take the account for a new
  // one and keep the customer on the screen.
  it('leaves when every account is adhered, though one list has its ids as numbers', async () => {
    const { answer, popups, navigation } = await openScreen(AdhesionDebinCtrl);
    await answer('/cuentas/aceptarDebin', { cuentas: [{ ...cuenta, id: 7 }] });
    await answer('/findAdhesiones', { cuentas: [cuenta] });
    expect(popups.inform).toHaveBeenCalledWith('Todas sus cuentas se encuentran adheridas a DEBIN', '');
    expect(navigation.go).toHaveBeenCalledWith('banca.menuDebin');
  });
});

describe('request', () => {
  // The eighth and the last digit are check digits. In the first row, 1 times weight 7 calls for a
  // 3 in eighth place, and 1 times weight 3 calls for a 7 at the end. The third and fourth rows
  // each spoil one of them, and the last row is one digit short.
  it.each([
    ['1000000300000000000017', true],
    ['0000000000000000000000', true],
    ['1000000400000000000017', false],
    ['1000000300000000000018', false],
    ['100000030000000000001', false],
  ])('the CBU %s is right: %s', (cbu, valido) => expect(validarCBU(cbu)).toBe(valido));

  // Fills the order directly in the controller and then finds the payer by alias. The account to
  // credit has moneda '1', so an entero of 2 makes the currencies differ, while leaving it out
  // lets the order pass. An empty titulares gives an account without a holder.
  async function conPagador(entero?: number, titulares = [{ nombre: 'Félix', cuit: '20333' }]) {
    const pantalla = await openScreen(OrdenDebinCtrl);
    const { ctrl, answer } = pantalla;
    const conceptoElegido = { businessPK: 'VAR', description: 'Varios' };
    Object.assign(ctrl.nuevoDebin, { cuentaAcreditar: cuenta, titularidad: 'N', monto: 15.05, horaElegida: '4', conceptoElegido });
    Object.assign(ctrl, { por: 'alias', CBUoAliasValor: 'felix.rio' });
    void ctrl.solicitarDatosDeCuenta();
    const consulta = await answer('/findTitular', { titulares, cuenta: { nroCBU: '947', cuenta: { tipoCuenta: { entero } } } });
    expect(consulta).toEqual({ cbu: '', alias: 'felix.rio' });
    return pantalla;
  }

  // The second call comes before the first has its answer and must not send another order. The
  // refusal arrives with status 200, so it is handed to the result screen instead of being shown
  // in a popup.
  it('is sent once, and a refusal of status 200 goes to the result', async () => {
    const { ctrl, answer, backend, navigation } = await conPagador();
    void ctrl.solicitarDebin();
    void ctrl.solicitarDebin();
    // Shows the conversions: the account id '7' becomes 7, the amount 15.05 becomes text, and the
    // payer's CBU is the nroCBU from the lookup.
    expect(await answer('/crearDebin', rechazo)).toEqual({
      idCuenta: 7, cuitComprador: '20333', cbuComprador: '947', nombreComprador: 'Félix', concepto: 'VAR', descConcepto: 'Varios',
      importe: '15.05', tiempoExpiracion: '4', descripcion: '', titularidad: 'N',
    }); // prettier-ignore
    backend.expectNone(({ url }) => url.endsWith('/crearDebin'));
    expect(navigation.go).toHaveBeenCalledWith('banca.debinCreado', { debinData: expect.objectContaining(rechazo) });
  });

  // The order can be awaited here because the currency check ends it before any request; if one
  // were sent, the test would hang.
  it('is not sent between two currencies', async () => {
    const { ctrl, backend, popups } = await conPagador(2);
    await ctrl.solicitarDebin();
    expect(popups.inform).toHaveBeenCalledWith(expect.stringContaining('diferentes tipos de moneda'), '');
    backend.expectNone(({ url }) => url.endsWith('/crearDebin'));
  });

  // The leading space does not change the alias, so the payer found stays. A different alias drops
  // the payer at once, before any new lookup, and a failed lookup must not bring the old one back.
  it('is asked of the payer that shows: another CBU or alias forgets the one that was found', async () => {
    const { ctrl, answer, popups, screen } = await conPagador();
    ctrl.escribirClave(' felix.rio');
    expect(ctrl.nuevoDebin.titular?.cuit).toBe('20333');
    ctrl.escribirClave('nadie.rio');
    expect(await enviar(screen)).toBe('Consulte el alias de quien paga para continuar.');
    void ctrl.solicitarDatosDeCuenta();
    await answer('/findTitular', { mensaje: 'No existe.' }, 400);
    expect(popups.inform).toHaveBeenLastCalledWith('No existe.', 'Aviso');
    expect(ctrl.nuevoDebin.titular).toBeUndefined();
  });

  // The lookup is awaited without an answer, which works only because the check digit stops it
  // before a request.
  it('looks no wrong CBU up', async () => {
    const { ctrl, popups } = await openScreen(OrdenDebinCtrl);
    ctrl.escribirClave('1000000400000000000017');
    await ctrl.solicitarDatosDeCuenta();
    expect(popups.inform).toHaveBeenLastCalledWith('El CBU ingresado es incorrecto. Por favor reingréselo.');
  });

  // The lookup succeeds but names nobody, and the form must then refuse exactly as if no lookup
  // had been made.
  it('needs a holder', async () => {
    const { screen } = await conPagador(1, []);
    expect(await enviar(screen)).toBe('Consulte el alias de quien paga para continuar.');
  });

  // Success needs the explicit code '0'. The empty answer in the second row counts as an error,
  // with a general text because it brings no message.
  it.each([
    [{ errorCode: '0' }, 'se ha creado satisfactoriamente'],
    [{}, 'Error al crear el DEBIN'],
    [rechazo, 'No se pudo.'],
  ])('answered %o reads "%s"', async (debinData, texto) => {
    expect((await openScreen(DebinCreadoCtrl, { params: { debinData } })).text()).toContain(texto);
  });
});

describe('lists', () => {
  // Returns a function, so that TestBed.inject runs when openScreen calls it as its before step
  // and not while the table of cases is built.
  const guardar = (estado: string) => () => TestBed.inject(DebinService).saveFiltros({ debines: { ...rango, estado, cuenta } });

  // The range ends on the 10th, the bank's day, though UTC already has the 11th, and it starts
  // seven days earlier on the 3rd. The code -4 means an empty list even with status 400, so the
  // text in the list replaces the popup.
  it("ask for the bank's last seven days, and alert nobody where there is nothing", async () => {
    deNoche();
    const { answer, text, popups } = await openScreen(ListadoDebinCtrl);
    const consulta = await answer('/findConFiltro', { codigoError: -4, mensaje: 'Sin datos.' }, 400);
    expect(consulta).toEqual({ tipoSujeto: 'V', fechaDesde: '2026-03-03', fechaHasta: '2026-03-10', tipo: 'Todos' });
    expect(text()).toContain('No existen DEBIN para los filtros especificados');
    expect(popups.inform).not.toHaveBeenCalled();
  });

  // OTROS is not a status the bank is asked for. Outside acceptance the screen itself removes
  // INICIADO from the answer; for acceptance it asks for INICIADO and lists both items. The null
  // entry is dropped in both cases.
  it.each([
    [false, { tipoSujeto: 'V', estado: '' }, ['RARO']],
    [true, { tipoSujeto: 'C', estado: 'INICIADO' }, ['INICIADO', 'RARO']],
  ])(
    'take a kept filter "Otros" once, and leave it as it was; for acceptance (%s) without its status',
    async (aceptacion, enviado, listados) => {
      const { ctrl, answer } = await openScreen(ListadoDebinCtrl, { params: { aceptacion }, before: guardar('OTROS') });
      const consulta = await answer('/findConFiltro', { debin: [{ estado: 'INICIADO' }, null, { estado: 'RARO' }] });
      expect(consulta).toEqual({ ...rango, ...enviado, tipo: 'Todos', idCuenta: '7' });
      expect(ctrl.debines.items.map(({ estado }) => estado)).toEqual(listados);
      const servicio = TestBed.inject(DebinService);
      // The screen has already taken the filter, so nothing is left. Opening a DEBIN stores it
      // again, and it must still read OTROS: building the query must not have altered the
      // criterion.
      expect(servicio.tomarFiltros('debines')).toBeUndefined();
      ctrl.verDebin(ctrl.debines.items[0]);
      expect(servicio.tomarFiltros('debines')).toMatchObject({ estado: 'OTROS' });
    },
  );

  it('keep no filter for the next session', async () => {
    // The order matters: storing the filter first creates DebinService, whose constructor
    // registers the cleanup that the end of the session then runs.
    const before = () => {
      guardar('VENCIDO')();
      TestBed.inject(UserService).removeUserInformation();
    };
    expect((await openScreen(ListadoDebinCtrl, { before })).ctrl.filtro.vigente).toEqual(expect.not.objectContaining({ cuenta }));
  });
});

describe('a DEBIN', () => {
  // Without estadoPrevio the detail opens as part of the acceptance. The screen requests the DEBIN
  // again although the parameters already carry it, so the helper has to answer that request.
  async function detalle(estadoPrevio?: string) {
    const pantalla = await openScreen(DetalleDebinCtrl, { params: { debin, estadoPrevio, aceptacion: !estadoPrevio } });
    await pantalla.answer('/findDebin/AB1', { debin: [debin] });
    return pantalla;
  }

  // On side C the customer pays and sees the seller's 30222; on side V the customer collects and
  // sees the buyer's 27111.
  it.each([
    ['C', '30222'],
    ['V', '27111'],
  ])("on side %s shows the other party's CUIT", async (lado, cuit) => expect((await detalle(lado)).text()).toContain(`CUIT${cuit}`));

  // The seller's name in the fixture is an HTML link, and its tag must not reach the text of the
  // dialog.
  it("warns with the collector's name as plain text", async () => {
    const { ctrl, popups } = await detalle();
    await ctrl.aceptarDebinShowConfirm(debin);
    expect(popups.confirm).toHaveBeenCalledWith(expect.not.stringContaining('<a'), 'ATENCIÓN', ['Cancelar', 'Aceptar']);
  });

  // The bank answers with status 200, so success must be judged by the code. Going back to the
  // list here would suggest that the DEBIN was deleted.
  it('stays when its deletion is refused', async () => {
    const { ctrl, answer, popups, navigation } = await detalle('V');
    void ctrl.eliminarDEBIN(debin);
    expect(await answer('/eliminarDebin', rechazo)).toBe('AB1');
    expect(popups.inform.mock.calls).toEqual([['No se pudo.', 'Aviso']]);
    expect(navigation.go).not.toHaveBeenCalled();
  });

  // A numeric code of -1 without a message is still a refusal, and the generic text stands in for
  // the reason. The test picks no motive, so '10' is the one the screen starts with.
  it('does not read as rejected when the bank refuses without a word', async () => {
    const { ctrl, answer, popups, navigation } = await openScreen(RechazoDebinCtrl, { params: { debinData: debin } });
    void ctrl.rechazarDebin();
    expect(await answer('/rechazarDebin', { errorCode: -1 })).toEqual({ idCuentaOrigen: 7, idDebin: 'AB1', monto: 15.5, motivo: '10' });
    expect(popups.inform).toHaveBeenCalledWith(CONST_CORE.mensajeError.generico, 'Aviso');
    expect(navigation.go).not.toHaveBeenCalled();
  });

  // The requests go out one after another: signer, adhesion, acceptance. A refusal of the adhesion
  // with status 200 does not stop the acceptance. The times come from the bank's text with a space
  // for the T, so the creation stays at 23:30 on the 1st and does not move to the 2nd as in UTC.
  it("is accepted with the bank's times, also by who is adhered already", async () => {
    const { ctrl, answer } = await openScreen(ConfirmacionDebinCtrl, { params: { debin } });
    void ctrl.aceptarDebin('n');
    expect(await answer('/checkFirmanteActivo', { esFirmante: true })).toBe('7');
    expect(await answer('/adherirComprador', rechazo)).toBe('7');
    expect(await answer('/aceptarDebin/n', { idOperacion: 1 })).toEqual({
      idDebin: 'AB1', idCuentaOrigen: 7, monto: 15.5, montoAsString: '$ 15,50', codigoAccion: '00', descripcionAccion: 'Acepta',
      fechaCreacion: '2026-03-01 23:30:00', fechaExpiracion: '2026-03-02 15:30:00', concepto: 7,
      titularVendedor: debin.vendedor!.titular, cuitVendedor: '30222', descripcion: '',
    }); // prettier-ignore
  });

  // Each row stops at a different step: a customer who is no signer gets no adhesion request, and
  // an adhesion failing with status 400 gets no acceptance. The final verify proves that no
  // further request is open.
  it.each([
    [false, 'Ud no es un firmante activo para este DEBIN.'],
    [true, 'Ocurrió un error al adherirlo DEBIN.'],
  ])('is not accepted unless signer (%s) and adhesion both pass', async (esFirmante, aviso) => {
    const { ctrl, answer, popups, backend } = await openScreen(ConfirmacionDebinCtrl, { params: { debin } });
    void ctrl.aceptarDebin('s');
    await answer('/checkFirmanteActivo', { esFirmante });
    if (esFirmante) await answer('/adherirComprador', rechazo, 400);
    expect(popups.inform.mock.calls.flat()).toContain(aviso);
    backend.verify();
  });

  // The first row is exactly on the limit: from the 10th of December to the 10th of March are 90
  // days. One day earlier is refused, even at 23:59. Each other row breaks a single condition, so
  // none can be dropped unnoticed.
  it.each([
    [{}, true],
    [{ fechaNegocio: { string: '2025-12-09T23:59:00' } }, false],
    [{ fechaNegocio: undefined }, false],
    [{ devolucion: true }, false],
    [{ preautorizado: false }, false],
    [{ estado: 'INICIADO' }, false],
    [{ tipo: 'CONTRACARGO' }, false],
  ])('of 90 days ago, with %o, can be asked back: %s', (cambio, admite) => {
    // Counting from the UTC date, the 11th, would give 91 days and wrongly refuse the first row.
    deNoche();
    expect(admiteDevolucion({ ...debin, ...cambio })).toBe(admite);
  });

  // The typed text becomes motivo while the DEBIN keeps its own descripcion. The amount goes as
  // the text '15.50', unlike the number sent on acceptance, and fechaNegocio goes as its date
  // value.
  it('is asked back with the typed reason beside its own description', async () => {
    const contracargo = { ...debin, descripcion: 'Cuota', descripcionEscrita: 'Duplicado' };
    const { ctrl, answer } = await openScreen(ConfirmacionContracargoCtrl, { params: { contracargo } });
    void ctrl.aceptarContracargo('s');
    expect(await answer('/solicitarContracargoDebin/s', {})).toEqual({
      idDebin: 'AB1', idCuentaOrigen: 7, monto: '15.50', concepto: 7, titularVendedor: debin.vendedor!.titular, cuitVendedor: '30222',
      cbuVendedor: '072', descripcion: 'Cuota', motivo: 'Duplicado', moneda: '032', tipo: 'DEBIN', fechaNegocio: 5,
    }); // prettier-ignore
  });
});

describe('recurrences', () => {
  it('keep their items and the status that these were asked for when a query fails', async () => {
    deNoche();
    const { ctrl, answer } = await openScreen(RecurrenciasCtrl);
    await answer('/consultarDebinesRecurrentes', { debinesRecurrentes: { preautorizacion: [{ cuenta: '947-001-947-2' }] } });
    void ctrl.consultar({ estado: 'TODOS' });
    expect(await answer('/consultarDebinesRecurrentes', rechazo)).toEqual({
      estado: null,
      fechaDesde: '2026-03-03',
      fechaHasta: '2026-03-10',
    });
    expect([ctrl.filtro.vigente.estado, ctrl.recurrencias.items]).toEqual(['ACTIVA', [{ cuenta: '001-947-2' }]]);
  });

  // An authorisation sends instalments and amount, a rejection drops the amount, and a null
  // cantCuotas is left out. Authorising and cancelling start incomplete, rejecting does not. The
  // answer has an idOperacion but no code at its top, which must not count as success, so the
  // screen stays.
  it.each([
    ['Autorizar', 'autorizar', { cantCuotas: 3, importe: '10,00' }, { cantCuotas: 3, importe: '10,00' }, true],
    ['Rechazar', 'rechazar', { importe: '10,00' }, {}, false],
    ['SolicitarBaja', 'solicitarBaja', { cantCuotas: null }, {}, true],
  ])('%s is not signed without the code at the top of its answer', async (botonSeleccionado, path, item, enviado, pideTilde) => {
    const params = { botonSeleccionado, data: { idPreautorizado: 1, referencia: 'R', ...item } };
    const { ctrl, answer, navigation, popups } = await openScreen(ConfirmacionRecurrenciaCtrl, { params });
    expect(ctrl.incompleta).toBe(pideTilde);
    void ctrl.llevarAFirmar('s');
    expect(await answer(`/${path}DebinRecurrente/s`, { idOperacion: 4 })).toEqual({ idPreautorizado: 1, tipoBaja: null, ...enviado });
    expect(popups.inform).toHaveBeenCalledOnce();
    expect(navigation.go).not.toHaveBeenCalled();
  });

  // The reason can stand at the top, in crearResponse or in solicitarFirmaResponse. In the last
  // row creation brings a message too, but the failed signature has the code 3, so its message is
  // the one to show, and only once.
  it.each([
    { errorMessage: 'El motivo.' },
    { crearResponse: { errorMessage: 'El motivo.' } },
    { crearResponse: { errorMessage: 'Creada.' }, solicitarFirmaResponse: { errorCode: 3, errorMessage: 'El motivo.' } },
  ])("tell a refusal's reason wherever it stands: %j", async (respuesta) => {
    const params = { botonSeleccionado: 'Rechazar', data: { idPreautorizado: 1 } };
    const { ctrl, answer, popups } = await openScreen(ConfirmacionRecurrenciaCtrl, { params });
    void ctrl.llevarAFirmar('s');
    await answer('/rechazarDebinRecurrente/s', { errorCode: 3, ...respuesta });
    expect(popups.inform.mock.calls).toEqual([['El motivo.', 'Aviso']]);
  });
});

describe('pre-authorisations', () => {
  // The kept filter comes from the list of all pre-authorisations. Its dates and account are
  // reused, but ACTIVA is neither sent nor applied, and the screen itself picks the items that
  // wait for an answer. The stored accounts spare the request for adhesions, so the query is the
  // first one answered.
  it('lists only pending ones for an answer, whatever filter the other list left', async () => {
    const preautorizaciones = { criterio: { ...rango, estado: 'ACTIVA', cuenta }, cuentas: [cuenta] };
    const before = () => TestBed.inject(DebinService).saveFiltros({ preautorizaciones });
    const { ctrl, answer } = await openScreen(PreautorizacionesCtrl, { params: { pendientes: true }, before });
    const consulta = await answer('/findPreautorizaciones', {
      preautorizaciones: [{ estado: 'ACTIVA' }, { estado: 'CREADA SIN ADHESION' }],
    });
    expect(consulta).toEqual({ tipoSujeto: 'C', ...rango, idCuenta: '7', estado: '' });
    expect(ctrl.preautorizaciones.items).toEqual([{ estado: 'CREADA SIN ADHESION' }]);
  });

  // Without accounts there is nothing to query: the loading text must go, and verify proves that
  // no query followed.
  it('stops waiting when the accounts fail', async () => {
    const { answer, text, backend } = await openScreen(PreautorizacionesCtrl);
    await answer('/findAdhesiones', rechazo);
    expect(text()).not.toContain(CONST_CORE.mensajes.loading);
    backend.verify();
  });

  // The filter is submitted unchanged. An equal filter must still send a new request, because the
  // first one brought no list.
  it('can be asked for again once the first answer was a refusal', async () => {
    const { ctrl, answer } = await openScreen(PreautorizacionesCtrl);
    await answer('/findAdhesiones', { cuentas: [cuenta] });
    await answer('/findPreautorizaciones', rechazo);
    expect(ctrl.preautorizaciones.repetible).toBe(true);
    ctrl.filtro.abrir();
    ctrl.filtrar(ctrl.filtro.copia);
    expect(await answer('/findPreautorizaciones', {})).toMatchObject({ idCuenta: '7' });
  });

  // The account sent is the id of cuentaDebito, not the 'otra' inside the item, and
  // cantidadDebines is left out. Unlike a refused deletion, a refused rejection still leaves the
  // screen, but only after the popup, hence the wait before the checks.
  it('tells of a refused rejection, and then returns to the list', async () => {
    const params = {
      pendiente: true,
      cuentaDebito: cuenta,
      preautorizacionData: { idPreautorizado: 1, cuenta: 'otra', cantidadDebines: 2 },
    };
    const { ctrl, answer, popups, navigation } = await openScreen(DetallePreautorizacionCtrl, { params });
    void ctrl.rechazarPreautorizacion();
    expect(await answer('/rechazarPreautorizacion', rechazo)).toEqual({ idPreautorizado: 1, cuenta: '7', activo: 'false' });
    await settled();
    expect(popups.inform).toHaveBeenCalledWith('No se pudo.', '');
    expect(navigation.go).toHaveBeenCalledWith('banca.irAceptarRechazarPreautorizaciones');
  });
});
