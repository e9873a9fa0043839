/*
 * Runs AuthService against a fake backend and checks where a session begins, what is saved and
 * what a logout sends. Each call of open builds an app; its login and change start the call,
 * answer the request and return the navigation calls made so far. The table sends the same answer
 * through both, because they start a session alike but may lead to different first screens.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { ENV } from '../config/env';
import { UserService } from '../user/user.service';
import { AuthService, CambioClaveData, LoginForm } from './auth.service';
import { PrimerIngresoService } from './primer-ingreso.service';

const form: LoginForm = {
  tipo: 'empresa',
  numero: '100',
  tipoDocumento: '01',
  dni: '20333444',
  password: 'x',
  usuario: '',
  hasUsuario: false,
};
const data: CambioClaveData = { tipo: 'empresa', numeroDocumento: '20333444' };
const claves = { vieja: 'vieja123', nueva: 'nueva123', repetida: 'nueva123' };

function open() {
  const app = testApp();
  const auth = TestBed.inject(AuthService);
  // The service gathers the device data before it sends anything, so the request is not there at
  // once: expectOne throws until it is, and waitFor tries again.
  const asked = (path: string) => vi.waitFor(() => app.backend.expectOne(ENV.endpoint.url + path));
  const answered = async (path: string, action: Promise<void>, answer: object) => {
    // The action is already running when it arrives here, and can end only after this flush. An
    // answer with its own token would replace 'abc'.
    (await asked(path)).flush({ token: 'abc', ...answer });
    await action;
    // Drops missing parameters, so that a call with a state alone compares equal to a list of one.
    return app.navigation.go.mock.calls.map(([state, params]) => (params ? [state, params] : [state]));
  };
  return {
    ...app,
    auth,
    asked,
    login: (answer: object) => answered('/login/v2', auth.login(form, {}), answer),
    change: (answer: object) => answered('/login/cambioclave', auth.cambiarClave(claves, data), answer),
  };
}

describe('the first screen of a session', () => {
  // Empty, but its presence counts: with onboarding not yet seen, a password change leads to
  // vincular if the answer has this list, and to banca.cuentas if it has not.
  const cuentas: unknown[] = [];
  const home = ['banca.cuentas', { login: true }];
  const activo = ['banca.primer-ingreso.tyc-activo'];
  const inactivo = ['banca.primer-ingreso.tyc-inactivo'];
  const pendientes = ['banca.primer-ingreso.tyc-firmantes-pendientes'];
  const vincular = ['banca.adhesion.vincularCuentas'];
  const firmaItem = { estadoSegunfoFactor: 'ACTIVO' };
  const firmaPrimerIngreso = { operadorAptoFirma: true };
  const alertaMandatos = { mandatosVencidos: [{}] };

  // Rows with several reasons at once fix which one wins: the first has both terms to sign and an
  // expired mandate, and leads to the terms. An expired mandate alone leads to mandatos after a
  // login, but to home after a password change.
  it.each([
    [{ tipo: 2, debeFirmarTyC: true, firmaItem, firmaPrimerIngreso, cuentas, alertaMandatos }, activo, activo],
    [{ tipo: '2', debeFirmarTyC: true }, inactivo, inactivo],
    [{ tipo: 2, firmaPrimerIngreso, cuentas, alertaMandatos }, inactivo, inactivo],
    [{ tipo: 2, firmaPrimerIngreso: { operadorAptoFirma: false }, cuentas }, pendientes, pendientes],
    [{ tipo: 1, debeFirmarTyC: true, firmaPrimerIngreso, cuentas }, ['migrado'], ['migrado']],
    [{ tipo: 1, onboardingNuevaCuenta: { visto: false }, cuentas }, vincular, vincular],
    [{ tipo: 1, onboardingNuevaCuenta: { visto: false } }, vincular, ['banca.cuentas', { login: true, mensaje: undefined }]],
    [{ tipo: 1, onboardingNuevaCuenta: { visto: true }, cuentas }, ['migrado'], ['migrado']],
    [{ tipo: 2, cuentas, alertaMandatos }, ['mandatos'], home],
    [{ tipo: 2, cuentas, alertaMandatos: { mandatosVencidos: [], mandatosProximos: null } }, home, home],
    [{ cuentas }, home, home],
    [{ tipo: 2, mensajeCuentas: 'Sin saldos' }, ['banca.cuentas', { login: true, mensaje: 'Sin saldos' }], ['banca.cuentas', { login: true, mensaje: 'Sin saldos' }]],
  ])('%j: after login %j, after a password change %j', async (answer, afterLogin, afterChange) => {
    // The outer list has one entry, so a second navigation would fail the test too.
    expect(await open().login(answer)).toEqual([afterLogin]);
    // Without new services the navigation call of the login would be counted with that of the
    // password change.
    TestBed.resetTestingModule();
    expect(await open().change(answer)).toEqual([afterChange]);
  }); // prettier-ignore
});

it.each([
  ['refused', 403, { codigoError: 77 }],
  ['answered without a session', 200, {}],
])('a login that is %s saves nothing and leads nowhere', async (_, status, answer) => {
  const { auth, asked, navigation } = open();
  // Not awaited yet, since the promise settles only once the request below is answered.
  const login = auth.login(form, {});
  (await asked('/login/v2')).flush(answer, { status, statusText: '' });
  await expect(login).rejects.toThrow();
  expect([auth.isAuthorized(), navigation.go.mock.calls]).toEqual([false, []]);
});

it('offers the update that the store of the device has', async () => {
  const { platform, login } = open();
  platform.isNative = platform.isAndroid = true;
  // Only the Android flag is true, so the expected value cannot come from the iOS flag or from
  // actualizaVersion itself.
  await login({ cuentas: [], versionAndroidActiva: true, versionIOSActiva: false, actualizaVersion: false });
  expect(TestBed.inject(UserService).user.actualizaVersion).toBe(true);
});

it('what one customer has to settle at the first login is not left to the next', async () => {
  const { login } = open();
  await login({ tipo: 2, debeFirmarTyC: true, tokenJwtByPass: 'ajeno' });
  // Same app and services as the first login, but an answer without the two fields: merging it
  // into the old data would leave 'ajeno' in place.
  await login({ tipo: 1, cuentas: [] });
  expect(TestBed.inject(PrimerIngresoService).getData()).toMatchObject({ debeFirmarTyC: undefined, tokenJwtByPass: undefined });
});

it('logs out at once, and tells the bank whose session it was', async () => {
  const { auth, backend, navigation, login } = open();
  await login({ cuentas: [] });
  auth.logout();
  // Checked without an await, while the logout request is still unanswered.
  expect(auth.getToken()).toBeNull();
  expect(navigation.go).toHaveBeenLastCalledWith('login', { showProm: true });
  const { request } = backend.expectOne(`${ENV.endpoint.url}/privado/logout`);
  // The token from the login answer: endSession makes the request before it removes the user's
  // data, and in the reverse order the token would be gone.
  expect(request.headers.get('authorization')).toBe('abc');
});
