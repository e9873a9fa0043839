/*
 * Tests how a login answer becomes the user record and what is left of it afterwards. Records go
 * in through `start`, and the tests read them back through `UserService`, while `UserDataService`
 * and the test platform show what memory, session and storage hold. The last tests cover the time
 * without a session: the default record, the emptied record and a token without its record.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, it } from 'vitest';
import { testApp } from '../../../testing/app';
import { UserDataService } from './user-data.service';
import type { UserSource } from './user.model';
import { UserService } from './user.service';

const ver = { componente: 'debin', funcion: 'ver' };
const firmar = { componente: 'debin', funcion: 'firmar' };

function start(user?: UserSource) {
  return { ...testApp({ user }), users: TestBed.inject(UserService), data: TestBed.inject(UserDataService) };
}

// Kind 1 gives `persona` and loses its permissions; for a company `funciones` wins over
// `permisos`, which counts only when `funciones` is missing. The name in `usuario` is dropped, and
// only the fact that there was one stays.
it.each([
  [
    { tipo: 1, permisos: [ver] },
    { tipo: 'persona', permisos: [] },
  ],
  [
    { tipo: '2', permisos: [ver], funciones: [firmar] },
    { tipo: 'empresa', permisos: [firmar] },
  ],
  [
    { tipo: 'empresa', permisos: [ver] },
    { tipo: 'empresa', permisos: [ver] },
  ],
  [{ cuitEmpresa: '30712345671' }, { cuitFormateado: '30-71234567-1' }],
  [{ usuario: 'gloria' }, { usuario: null, hasUsuario: true }],
])('of %o the record keeps %o', (source, kept) => {
  expect(start({ token: 'abc', ...source }).users.user).toMatchObject(kept);
});

it('on the device stays neither who the customer is nor, after the run, the token', () => {
  const { platform } = start({
    tipo: '2',
    token: 'abc',
    razonSocial: 'Molinos',
    mandatos: { mandatosVencidos: [{ nombreOperador: 'Ana' }] },
  });
  // The whole storage is compared, so any further entry fails the test. The kind arrives as '2'
  // and is stored as `empresa`.
  expect([...platform.storage.entries]).toEqual([['user', '{"tipo":"empresa"}']]);
});

describe('without a session', () => {
  it('the record is of the kind of banking chosen last', () => {
    const { users, data } = start();
    expect(users.user).toMatchObject({ tipo: 'persona', token: null, tipoDocumento: '01', cuentas: [] });
    // Without a token, a record whose kind differs from the stored one is replaced at the next
    // read.
    data.updateUserType('empresa');
    expect(users.user.tipo).toBe('empresa');
  });

  it('nothing of the last customer is left, also for a screen that still shows the record', () => {
    const { users, platform } = start({ tipo: '2', token: 'abc', razonSocial: 'Molinos', mandatos: { mandatosVencidos: [{}] } });
    // Taken before the removal, because that empties this very object; `users.user` then builds
    // another.
    const { user } = users;
    users.removeUserInformation();
    expect(user).toMatchObject({ token: null, razonSocial: null, cuentas: [] });
    expect(users.user.mandatos).toBeUndefined();
    expect([platform.storage.get('user'), users.getUserToken()]).toEqual([{ tipo: 'empresa' }, null]);
  });
});

it('an application that was loaded anew during a session goes back to the login', async () => {
  const { users, platform, navigation } = start();
  // Only the session gets the token, as after a reload: the memory holds no record that belongs to
  // it.
  platform.session.set('token', 'abc');
  await expect(users.getUserInformation()).rejects.toThrow();
  expect(navigation.go).toHaveBeenCalledWith('login');
  expect(users.getUserToken()).toBeNull();
});
