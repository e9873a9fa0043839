/*
 * Runs the start-up against the test application and checks what follows from it: the login
 * screen, the delayed databases, the end of a session, push notices and links. `start()` builds
 * the application, lets a test change the platform, calls `run()` and hands back the fakes with a
 * `login` that stores a user directly. Timers wait until a test advances them, and the async
 * variant also lets pending promises settle.
 */
import { TestBed } from '@angular/core/testing';
import { NEVER } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { SETTINGS } from '../../settings';
import { testApp } from '../../testing/app';
import { CONST_CORE } from './config/const-core';
import { ENV } from './config/env';
import { EventService } from './events/event.service';
import { ScreenChanges } from './navigation/screen-changes';
import { StateCatalog } from './navigation/state-catalog';
import { DeviceDataService } from './session/device-data.service';
import { SessionTimer } from './session/session-timer';
import { StartUp } from './start-up';
import { UserService } from './user/user.service';

beforeEach(() => void vi.useFakeTimers());

function start(set: (platform: ReturnType<typeof testApp>['platform']) => void = () => undefined) {
  const app = testApp({
    providers: [
      { provide: ScreenChanges, useValue: { landed: NEVER, failed: NEVER } },
      { provide: StateCatalog, useValue: {} },
    ],
  });
  // Has to come before `run()`, which starts the push service only if `isNative` is already true.
  set(app.platform);
  TestBed.inject(StartUp).run();
  const login = () => TestBed.inject(UserService).saveUserInformation({ tipo: '2', token: 'abc' });
  return { ...app, login };
}

it('a database that cannot be opened does not keep the login screen away, and the bank is told of it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const { navigation } = start((platform) => {
    platform.isNative = true;
    platform.openDatabase = () => Promise.reject(new Error('corrupt'));
  });
  expect(navigation.go).toHaveBeenCalledWith('login');
  await vi.advanceTimersByTimeAsync(1000);
  expect((await TestBed.inject(DeviceDataService).gather()).semillaMigracionErr).toBe(true);
});

it('the databases wait until the login screen has had its time', async () => {
  const { platform } = start();
  await vi.advanceTimersByTimeAsync(999);
  expect(platform.databases.size).toBe(0);
  await vi.advanceTimersByTimeAsync(1);
  // The wallet is started first and not awaited, which puts 'ModoDB' ahead of 'DB'.
  expect([...platform.databases.keys()]).toEqual(['ModoDB', 'DB']);
});

it('a session ends by itself after half an hour, however busy the customer is', async () => {
  const { backend, navigation, popups, login } = start();
  TestBed.inject(SessionTimer).watch();
  login();
  await vi.advanceTimersByTimeAsync(1_800_999);
  backend.expectNone(`${ENV.endpoint.url}/privado/logout`);
  // 1,800,999 + 1 ms reaches the limit of 1,801,000, and `onTimeout`, which `run()` has set, calls
  // `auth.expire()`.
  await vi.advanceTimersByTimeAsync(1);
  // The logout request fails on purpose: the session must end on the device all the same.
  backend.expectOne(`${ENV.endpoint.url}/privado/logout`).error(new ProgressEvent('error'));
  await vi.advanceTimersByTimeAsync(0);
  expect(TestBed.inject(UserService).getUserToken()).toBeNull();
  expect(navigation.go).toHaveBeenLastCalledWith('login');
  expect(popups.getAlert).toHaveBeenLastCalledWith(expect.stringContaining('ha caducado'), 'Sesión Expirada');
});

// The notice's own address opens if it has one, `urlBeneficios` replaces a missing one, and the
// `intent:` address opens nothing, which `undefined` expresses here.
it.each([
  [{ url: 'https://promo.example/' }, 'https://promo.example/'],
  [{}, CONST_CORE.urlBeneficios],
  [{ url: 'intent://otra-aplicacion' }, undefined],
])('a notice with %o opens %s', async (message, url) => {
  const { platform } = start((platform) => (platform.isNative = true));
  await vi.advanceTimersByTimeAsync(0);
  platform.fire['push.onBackgroundMessage'](message as never);
  expect(platform.called('pages.open')).toEqual(url ? [[url]] : []);
});

describe('a link', () => {
  const { openHome, vexomodo } = SETTINGS.links;
  const follow = async (host: string, path: string, loggedIn: boolean) => {
    const app = start();
    if (loggedIn) app.login();
    const requests = vi.fn();
    TestBed.inject(EventService).on('deep-link-pedido', ({ idCupon }) => requests(idCupon));
    // Forgets the `go` call that `run()` has made, so that only navigation after the link counts.
    app.navigation.go.mockClear();
    app.platform.fire['app.onLink']({ host, path, params: { id: '77' } } as never);
    await vi.advanceTimersByTimeAsync(800);
    return [
      app.navigation.go.mock.calls.flat(),
      requests.mock.calls.flat(),
      app.platform.storage.get<{ idCupon: string }>('cupon')?.idCupon,
    ];
  };

  // Each expectation lists the screens opened, the coupon ids broadcast and the coupon id left in
  // storage. In a session coupon 77 is broadcast and not stored; without one it is stored under
  // 'cupon' and no event is sent.
  it.each([
    [openHome, '/', true, [['banca.cuentas'], [], undefined]],
    [openHome, '/', false, [[], [], undefined]],
    [vexomodo, '/pago-orvalenta', true, [[], ['77'], undefined]],
    [vexomodo, '/pago-orvalenta', false, [[], [], '77']],
    [vexomodo, '/otra', true, [[], [], undefined]],
  ])('to %s%s in a session (%s)', async (host, path, loggedIn, expected) => {
    expect(await follow(host, path, loggedIn)).toEqual(expected);
  });
});
