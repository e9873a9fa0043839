/*
 * Drives the enrolment screens with a faked backend and a mocked navigation, and checks what is
 * posted and which screen opens next. `datos` shows the data form already filled in and hands back
 * `send`, which submits the form, answers the one request and returns its body. Whatever a test
 * changes in the fields or the clock has to be set before `send` runs.
 */
import { expect, it, vi } from 'vitest';
import { enviar, settled, show, testApp, typeInto } from '../../testing/app';
import { ENV } from '../core/config/env';
import { AltaDeAdherente } from './alta-de-adherente.ctrl';
import { AltaAdherenteIngresarClaveCtrl } from './ingresar-clave.ctrl';
import { AltaAdherenteIngresarDniCtrl } from './ingresar-dni.ctrl';

async function datos(params: object) {
  const app = testApp({ params });
  const screen = await show(AltaDeAdherente);
  const ctrl = screen.componentInstance;
  Object.assign(ctrl.tarjeta, { numerotarjeta: '0012', cvv: '7', fechaDeVencimiento: '05/30' });
  ctrl.fechaDeNacimiento = '01/02/1980';
  /** Submits the form, answers its request with `body`, and returns the data that were sent. */
  const send = async (path: string, body: object | null, status = 200) => {
    // Not awaited, because it can finish only after the request below has been flushed.
    void ctrl.continuar();
    await settled();
    // `expectOne` throws on no request and also on two, so a double submission fails here.
    const request = app.backend.expectOne(`${ENV.endpoint.url}/publico/altaBlanqueoKXT/${path}`);
    request.flush(body, { status, statusText: '' });
    await settled();
    return request.request.body;
  };
  return { ...app, screen, ctrl, send };
}

// Seven or eight digits pass. "0.234.567" starts with a zero and "123.456" lacks the millions, so
// `go` isn't called and `lastCall` stays undefined.
it.each([
  ['1.234.567', '1234567'],
  ['12.345.678', '12345678'],
  ['0.234.567', undefined],
  ['123.456', undefined],
])('of %s the next screen gets %s', async (numeroDni, nroDocumento) => {
  const { navigation } = testApp();
  const screen = await show(AltaAdherenteIngresarDniCtrl);
  typeInto((screen.nativeElement as HTMLElement).querySelector('input')!, numeroDni);
  await enviar(screen);
  expect(navigation.go.mock.lastCall).toEqual(nroDocumento && ['alta-de-adherente.ingreso', { nroDocumento }]);
});

it('sends the data of a new user, the account number or not', async () => {
  // Fixes the clock, so that the fingerprint's timestamp can be compared with 5.
  vi.spyOn(Date, 'now').mockReturnValue(5);
  const { send, navigation } = await datos({ nroDocumento: '1234567' });
  const sent = await send('solicitarAltaKXT', { bancaActiva: 0, token: 't' });
  expect(sent).toMatchObject({
    nroDocumento: '1234567',
    nroTarjetaDebito: '0012',
    fechaExpiracion: '0530',
    cvv: '7',
    fechaNacimiento: '01/02/1980',
    fingerprint: { timestamp: 5, language: 'Spanish' },
    nroCuenta: '',
  });
  expect(navigation.go).toHaveBeenCalledWith('alta-de-adherente.ingreso-clave', { token: 't' });
});

// `bancaActiva` counts as a number or as a string, and a value other than 0 and 1 leads nowhere. A
// body without `mensaje` gives no reason, which `toEqual` accepts as `{}`; a null body gets the
// service's own text.
it.each([
  [{ bancaActiva: '0', token: 't' }, 200, ['alta-de-adherente.ingreso-clave', { token: 't' }]],
  [{ bancaActiva: 1 }, 200, ['blanqueo-de-clave.ingresar-clave']],
  [{ bancaActiva: 2 }, 200, undefined],
  [{ mensaje: 'No coinciden' }, 400, ['alta-de-adherente.error', { mensajeError: 'No coinciden' }]],
  [{ codigoError: 7 }, 400, ['alta-de-adherente.error', {}]],
  [null, 500, ['alta-de-adherente.error', { mensajeError: 'Vuelva a intentarlo mas tarde' }]],
])('a former user whose data are answered with %o %i is led to %o', async (body, status, screen) => {
  const { ctrl, send, navigation } = await datos({ token: 'old', reIngreso: true });
  // The two parts of the account number are joined, "1234" and "5" to "12345". The empty birth
  // date doesn't hold a former user back.
  Object.assign(ctrl, { numeroCuentaMedio: '1234', numeroCuentaFinal: '5', fechaDeNacimiento: '' });
  expect(await send('solicitarReingresoKXT', body, status)).toMatchObject({ token: 'old', cvv: '7', nroCuenta: '12345' });
  expect(navigation.go.mock.lastCall).toEqual(screen);
});

// Each pair holds the first fault of either field. "clave1234" has nine characters and "clave-12"
// a hyphen.
it.each([
  ['clave123', 'clave123', true, [undefined, undefined]],
  ['clave123', 'clave124', true, [undefined, 'La clave ingresada debe ser igual a la del campo anterior.']],
  ['abcdefgh', '', false, ['La clave debe contener 8 dígitos alfanuméricos.', 'Campo obligatorio.']],
  ['12345678', '1', false, ['La clave debe contener 8 dígitos alfanuméricos.', 'Formato Incorrecto. Por favor, ingresá 8 dígitos.']],
  ['clave1234', '', false, ['La clave debe contener 8 dígitos alfanuméricos.', 'Campo obligatorio.']],
  ['clave-12', '', false, ['La clave debe contener 8 dígitos alfanuméricos.', 'Campo obligatorio.']],
])('the password %s, repeated as %s', async (nueva, repetida, valida, errores) => {
  testApp({ params: { token: 't' } });
  const ctrl = (await show(AltaAdherenteIngresarClaveCtrl)).componentInstance;
  expect(ctrl.esAlfanumerica(nueva)).toBe(valida);
  expect(ctrl.errores(nueva, repetida)).toEqual(errores);
});
