/*
 * Checks the rules of the cheque book, account request and signing controllers without going
 * through their views' controls. Each test prepares the application with a user and screen
 * parameters, creates the component and calls its class directly. Where a request is expected, the
 * action is started, the test backend answers it, and only then is the action awaited. The
 * constants below are shared, so variants are made as copies.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../testing/app';
import type { Resultado } from '../segundo-factor';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import { DetalleSolicitudChequeraCtrl } from './chequera/detalle-solicitud-chequera.ctrl';
import { SolicitudChequeraCtrl } from './chequera/solicitud-chequera.ctrl';
import { SolicitudCuentaCtrl } from './cuenta/solicitud-cuenta.ctrl';
import { SolicitudSFCtrl } from './cuenta/solicitud-sf.ctrl';

const user = { tipo: '2', token: 'abc' };
const cuenta = { id: '7' } as CuentaPropia;
/**
 * The spaces and the tab are deliberate input: the request must carry "CPD50", with all of them
 * removed.
 */
const solicitud = { id: 2, tipo: ' CPD\t50 ', descripcion: 'Diferidos' };

// The three choices are a first type, a copy with the same id 2 and a type with id 3. Only the
// last clears the account, which shows that ids are compared and not object references.
it('only a change of the cheque book’s type clears the account', () => {
  testApp({ user, params: { isDigital: true } });
  const ctrl = TestBed.createComponent(SolicitudChequeraCtrl).componentInstance;
  ctrl.setCuenta(cuenta);
  ctrl.elegirTipo(solicitud);
  ctrl.elegirTipo({ ...solicitud });
  expect(ctrl.cuenta).toBe(cuenta);
  ctrl.elegirTipo({ ...solicitud, id: 3 });
  expect(ctrl.cuenta).toBeUndefined();
});

// Each row has the answer's body, its HTTP status and the expected outcome. An outer
// `errorMessage` wins over the one in `crearResponse`, which serves when there is no other. In the
// fourth row the outer code is 0, but the inner code 5 makes it an error, with the inner text.
// `undefined` stands for a failed request that delivers nothing.
it.each([
  [{ crearResponse: { idOperacion: 5, errorMessage: 'Creada' }, errorMessage: 'A la firma' }, 200, { error: false, mensaje: 'A la firma' }],
  [{ crearResponse: { idOperacion: 5, errorMessage: 'Creada' } }, 200, { error: false, mensaje: 'Creada' }],
  [{ errorCode: '-1', errorMessage: 'No', mensaje: 'Otro' }, 200, { error: true, mensaje: 'No' }],
  [
    { errorCode: 0, errorMessage: 'OK', crearResponse: { errorCode: 5, errorMessage: 'Sin cupo' } },
    200,
    { error: true, mensaje: 'Sin cupo' },
  ],
  [{ codigoError: -1, mensaje: 'No' }, 400, undefined],
])('a cheque book sent for signature and answered %j', async (body, status, resultado) => {
  const { backend, popups } = testApp({ user, params: { solicitud, cuenta } });
  const ctrl = TestBed.createComponent(DetalleSolicitudChequeraCtrl).componentInstance;
  // Not awaited yet, because the promise cannot settle until the backend has answered.
  const sent = ctrl.solicitar('n');
  const creacion = backend.expectOne(({ url }) => url.endsWith('/solicitarCuenta'));
  expect(creacion.request.body).toEqual({
    idCuenta: '7', conFirma: 'n', tipoChequera: 'CPD50', cantidad: 1, tipo: 3, descripcion: 'Diferidos', id: 2,
  }); // prettier-ignore
  creacion.flush(body, { status, statusText: '-' });
  await sent;
  expect(ctrl.entrega).toEqual(resultado && expect.objectContaining(resultado));
  // The failure popup belongs only to the row without an outcome; a refusal with status 200 is
  // delivered as a result instead.
  expect(popups.failure).toHaveBeenCalledTimes(resultado ? 0 : 1);
});

// The third value is the account that remains after the refusal.
it.each([
  ['dolar', 'Dolar', undefined],
  ['comitente', 'Comitente', cuenta],
])('when an account fails the check of the request "%s"', async (tipoSolicitud, path, queda) => {
  const { backend, popups } = testApp({ user, params: { tipoSolicitud } });
  const ctrl = TestBed.createComponent(SolicitudCuentaCtrl).componentInstance;
  ctrl.cuenta = cuenta;
  const checked = ctrl.setCuentaOrigen({ ...cuenta, id: '8' });
  // `flush` answers with status 200 by default, so it is the negative `errorCode` in the body that
  // makes the check fail.
  backend
    .expectOne(({ url }) => url.endsWith(`/aptoSolicitudCuenta${path}/8`))
    .flush({ errorCode: -1, errorMessage: 'No', mensaje: 'Otro' });
  await checked;
  expect([ctrl.cuenta, popups.inform.mock.calls]).toEqual([queda, [['No', 'Información']]]);
});

// Each row says whether the account is a custody one, which fields the outcome has and which must
// be seen afterwards. The "firma" row and the last one prove that other outcomes keep the bank's
// message.
it.each<[boolean, Partial<Resultado>, object]>([
  [true, { paso: 'firma' }, { mensaje: 'Del banco', activable: true }],
  [true, { paso: 'final' }, { mensaje: expect.stringContaining('creada con éxito') }],
  [true, { paso: 'final', error: true }, { mensaje: 'Del banco' }],
  [true, { paso: 'creacion' }, { mensaje: 'Del banco', icono: '0' }],
  [true, { paso: 'creacion', error: true, icono: '2', fallo: { errorMessage: 'No', mensaje: 'Otro' } }, { mensaje: 'No', icono: '2' }],
  [false, { paso: 'final' }, { mensaje: 'Del banco' }],
])('a request, of a custody account: %s, that ends as %j', (comitente, leido, mostrado) => {
  testApp({ user, params: { comitente } });
  // `leido` is spread last so that a row can override the defaults, such as `error: false`.
  const resultado = { error: false, mensaje: 'Del banco', activable: true, ...leido } as Resultado;
  TestBed.createComponent(SolicitudSFCtrl).componentInstance.ajustes.alResultado!(resultado);
  // Looks at the object that was passed in, since the callback returns nothing and changes it in
  // place.
  expect(resultado).toMatchObject(mostrado);
});
