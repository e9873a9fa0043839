/*
 * Tests the identity screen through its controller, with both challenges behind it. Each test
 * opens the screen with parameters, calls what the template would call, and answers the bank's
 * requests by path. `answer` returns the body that was sent, so one line can both reply and check
 * the request. The results are read from the step, the token, the popups and the navigation.
 */
import { expect, it } from 'vitest';
import { openScreen } from '../../testing/screen';
import { AutenticacionCtrl } from './autenticacion.ctrl';
import type { DesafioParams } from './desafio';

const celular = (id: number) => ({ id, areaNumeroOfuscado: `11****${id}` });
const transferencia = { idCuentasTercerosAlta: 7, tipoTransferencia: 'diferida', cuentaDestino: 'Ana', detalleDestino: {} } as const;
/**
 * What a transfer's data must look like once its destination has been forgotten.
 */
const sinDestino = { cuentaDestino: undefined, detalleDestino: undefined };

const open = (params: Partial<DesafioParams>) => openScreen(AutenticacionCtrl, { user: { tipo: '1' }, params });

// Covers each branch of `elegir`. Only the single phone causes a request; the other cases just
// change the step.
it.each([
  ['sms', { celularesSeguros: [celular(1)] }, 'codigo'],
  ['sms', { celularesSeguros: [celular(1), celular(2)] }, 'celulares'],
  ['sms', { celularesSeguros: [] }, 'sin-medio'],
  ['email', {}, 'sin-medio'],
  ['tarjeta', { tarjetasDebitoActivas: [{}] }, 'tarjeta'],
  ['tarjeta', { tarjetasDebitoActivas: [] }, 'sin-medio'],
] as const)('%s with %o leads to "%s"', async (metodo, parametria, paso) => {
  const { ctrl, answer } = await open({ data: { ...transferencia, parametria: parametria as object } });
  ctrl.elegir(metodo);
  if (paso === 'codigo') {
    // The text '0' must count as accepted, like the number 0 in other tests.
    const sent = await answer('/beneficiario/V2/generarSolicitud/sms', { errorCode: '0' });
    expect(sent).toEqual({ idCelularSeguro: 1, idCuentasTercerosAlta: 7 });
  }
  expect(ctrl.paso).toBe(paso);
});

it('the sixth digit sends the code; a refused one can be entered again with the same request', async () => {
  const { ctrl, answer, navigation } = await open({ data: { ...transferencia, parametria: { correoSeguro: 'a@b.example' } } });
  ctrl.elegir('email');
  await answer('/beneficiario/V2/generarSolicitud/correo', { errorCode: 0, idSolicitud: 5 });
  // Five digits must send nothing. The codes are texts, so the leading zero has to reach the bank.
  ctrl.escribir('01234');
  ctrl.escribir('012345');
  expect(await answer('/beneficiario/verificar/correo', { errorCode: '3' })).toEqual({ idSolicitud: 5, token: '012345' });
  expect(ctrl.paso).toBe('rechazo');

  ctrl.reintentar();
  expect([ctrl.paso, ctrl.token]).toEqual(['codigo', '']);
  ctrl.escribir('543210');
  await answer('/beneficiario/verificar/correo', { errorCode: 0 });
  // Exactly one call also proves that the rejected check before it did not navigate.
  expect(navigation.go).toHaveBeenCalledExactlyOnceWith('banca.transferencias.diferidas', {
    tipoTransferencia: 'diferida',
    data: { ...transferencia, parametria: { correoSeguro: 'a@b.example' } },
  });
});

it('the boxes wait empty after a check that failed, and for a new code', async () => {
  const { ctrl, answer } = await open({ data: { ...transferencia, parametria: { correoSeguro: 'a@b.example' } } });
  ctrl.elegir('email');
  await answer('/beneficiario/V2/generarSolicitud/correo', { errorCode: 0, idSolicitud: 5 });
  ctrl.escribir('012345');
  // Status 504 is a failure and not a rejection, so the step 'rechazo' is not involved and only
  // the boxes are emptied.
  await answer('/beneficiario/verificar/correo', {}, 504);
  expect(ctrl.token).toBe('');
  ctrl.escribir('01234');
  // Left unanswered on purpose: the token must be empty as soon as the request starts.
  void ctrl.solicitar(ctrl.medio);
  expect(ctrl.token).toBe('');
});

it('a code typed where none could be sent is not checked as that of another method', async () => {
  const parametria = { celularesSeguros: [celular(1)], correoSeguro: 'a@b.example' };
  const { ctrl, answer } = await open({ data: { ...transferencia, parametria } });
  ctrl.elegir('sms');
  await answer('/beneficiario/V2/generarSolicitud/sms', { errorCode: 0, idSolicitud: 5 });
  // From 'codigo' a transfer goes back to the methods, so the same screen still knows request 5 of
  // the SMS.
  ctrl.volver();
  ctrl.elegir('email');
  await answer('/beneficiario/V2/generarSolicitud/correo', { errorCode: 3 });
  ctrl.escribir('012345');
  // The refused e-mail gave no request number. Sending 5 here would check the code against the
  // SMS, so null is expected.
  expect(await answer('/beneficiario/verificar/correo', { errorCode: 3 })).toEqual({ idSolicitud: null, token: '012345' });
});

// The two cases take different paths to the same result: a refusal forgets the destination at
// once, a failure only sets a mark that `volver` acts on.
it.each([
  ['refused', { errorCode: 3, errorMessage: 'Sin servicio' }, 200],
  ['failed', { mensaje: 'Sin servicio' }, 400],
])('after a %s request for an SMS the transfer asks for its destination again', async (_, body, status) => {
  const { ctrl, answer, navigation } = await open({ data: { ...transferencia, parametria: { celularesSeguros: [celular(1)] } } });
  ctrl.elegir('sms');
  await answer('/beneficiario/V2/generarSolicitud/sms', body, status);
  expect(ctrl.paso).toBe('metodos');
  ctrl.volver();
  // `sinDestino` is spread last, so its undefined values replace the destination in
  // `transferencia`.
  expect(navigation.go.mock.lastCall![1].data).toMatchObject({ ...transferencia, ...sinDestino });
});

// The security code has a different field name in each request, and only the transfer sends the
// beneficiary's number.
it.each([
  ['transferencia', '/beneficiario/verificar/tarjeta', { idCuentasTercerosAlta: 7, nroTarjeta: '0012', __CVV__: '9', fechaExp: '0528' }],
  ['claveMovil', '/claveMovil/validarSolicitudTarjetaCabal', { nroTarjeta: '0012', cvv: '9', fechaExp: '0528' }],
] as const)('checks the card for %s', async (tipo, path, sent) => {
  const { ctrl, answer } = await open({ tipo, data: { ...transferencia, parametria: { tarjetasDebitoActivas: [{}] } } });
  ctrl.elegir('tarjeta');
  Object.assign(ctrl.infoTarjeta, { numerotarjeta: '0012', cvv: '9', fechaDeVencimiento: '05/28' });
  void ctrl.verificar();
  expect(await answer(path, { errorCode: 1 })).toEqual(sent);
  expect(ctrl.paso).toBe('rechazo');
});

// The mobile key lacks the hidden e-mail address here, and the transfer lacks its `parametria`.
// Both must be stopped before a request.
it.each([
  [{ tipo: 'claveMovil' }, 'No posees ningún correo'],
  [{ data: transferencia }, 'Ocurrió un error en la obtención'],
] as const)('without what an e-mail needs, %o says so', async (params, text) => {
  const { ctrl, popups } = await open(params);
  ctrl.elegir('email');
  expect(popups.inform).toHaveBeenCalledWith(expect.stringContaining(text), 'Error');
  expect(ctrl.paso).toBe('metodos');
});

// The biometric token decides the state that follows, and the two `primerIngreso` flags decide
// where going back leads.
it.each([
  [{}, 'banca.clave-movil.info', { byPassAutomatico: true }, 'banca.seguridad-movil.menu'],
  [
    { globalBioToken: 'bio', tokenJWT: 'jwt', tieneByPassActivo: 1, primerIngreso: true, primerIngresoSF: true },
    'banca.clave-movil.activacion-celular',
    { tokenBiometria: 'bio', biometriaOk: true, tokenJWT: 'jwt', tieneByPassActivo: 1 },
    'banca.primer-ingreso.tyc-activo',
  ],
  [{ primerIngreso: true }, 'banca.clave-movil.info', { byPassAutomatico: true }, 'banca.primer-ingreso.tyc-inactivo'],
])('for the mobile key %o leads on to %s', async (params, state, handedOn, back) => {
  const { ctrl, answer, navigation } = await open({ tipo: 'claveMovil', correoOfuscado: 'a***', ...params });
  ctrl.elegir('email');
  await answer('/claveMovil/solicitarOTPByCorreo', {});
  ctrl.escribir('111111');
  // A failed check empties the boxes but keeps the step, so the second code can be typed directly.
  await answer('/claveMovil/validarSolicitudOTP', { mensaje: 'Vencido' }, 400);
  expect(ctrl.token).toBe('');
  ctrl.escribir('222222');
  expect(await answer('/claveMovil/validarSolicitudOTP', { errorCode: 0 })).toEqual({ otp: '222222' });
  expect(navigation.go).toHaveBeenCalledExactlyOnceWith(state, handedOn);
  ctrl.volver();
  // The first navigation was the one after the passed check, so only the last call belongs to
  // `volver`.
  expect(navigation.go.mock.lastCall![0]).toBe(back);
});
