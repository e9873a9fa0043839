/*
 * Runs ScreenLoop on a real UIRouter with an in-memory address and a faked clock, so that the hold
 * can be measured to the millisecond. The tests enter a first screen through `start`, ask for a
 * change, move the clock on and read where the customer is. Moving it by 1000 ms leaves room for
 * the 100 ms hold and a redirect after it.
 */
import { TestBed } from '@angular/core/testing';
import { UIRouter, memoryLocationPlugin, servicesPlugin } from '@uirouter/core';
import { beforeEach, expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { LoadingService } from '../popup/loading.service';
import { UserService } from '../user/user.service';
import { NavigationService } from './navigation.service';
import { ScreenLoop } from './screen-loop';

const TRANSACTIONAL = 'banca.monex.compra-venta';

beforeEach(() => void vi.useFakeTimers());

/** The real changes of screen, with nothing on the screens. */
async function start(first = 'login') {
  const router = new UIRouter();
  router.plugin(servicesPlugin);
  router.plugin(memoryLocationPlugin);
  // The default of `a` lets `go` leave it out. The resolve of `cerrada` rejects, so that change
  // fails only after the hold has let it through.
  for (const name of ['login', 'cambioclave', 'mesaayuda', 'banca', 'banca.cuentas', 'banca.monex', TRANSACTIONAL, 'cerrada']) {
    const refused = () => Promise.reject(new Error('refused'));
    router.stateRegistry.register({ name, params: { a: null }, ...(name === 'cerrada' ? { resolve: { refused } } : {}) });
  }
  const { platform } = testApp({
    providers: [
      { provide: UIRouter, useValue: router },
      { provide: NavigationService, useClass: NavigationService },
    ],
  });
  const navigation = TestBed.inject(NavigationService);
  const loading = TestBed.inject(LoadingService);
  // Entered before the hooks exist, so the first screen is neither held nor guarded, and the loop
  // writes no `lastState` for it.
  await router.stateService.go(first);
  TestBed.inject(ScreenLoop).start();
  return { platform, navigation, loading };
}

it('holds a change behind the loading overlay for 100 ms', async () => {
  const { platform, navigation, loading } = await start();
  navigation.go('mesaayuda');
  await vi.advanceTimersByTimeAsync(99);
  expect([navigation.current, loading.visible]).toEqual(['login', true]);
  await vi.advanceTimersByTimeAsync(1);
  expect([navigation.current, loading.visible]).toEqual(['mesaayuda', false]);
  expect(platform.storage.get('lastState')).toBe('mesaayuda');
});

// At 50 ms the first change is held again and sets `cambio`. The second, due at the same moment,
// is therefore no longer held and meets the guard at once. The first is repeated at 100 ms, after
// it, and wins.
it('of two changes asked for together the first one remains', async () => {
  const { navigation } = await start();
  navigation.go('mesaayuda');
  navigation.go('banca.cuentas');
  await vi.advanceTimersByTimeAsync(1000);
  expect(navigation.current).toBe('mesaayuda');
});

it.each([
  ['mesaayuda', undefined, 'login'],
  ['mesaayuda', 'abc', 'banca.cuentas'],
  ['login', undefined, 'login'],
  ['cambioclave', undefined, 'banca.cuentas'],
])('from %s with the token %s the accounts lead to %s', async (from, token, to) => {
  const { navigation } = await start(from);
  if (token) TestBed.inject(UserService).saveUserInformation({ tipo: '2', token });
  navigation.go('banca.cuentas');
  await vi.advanceTimersByTimeAsync(1000);
  expect(navigation.current).toBe(to);
});

it('an operation entered twice in a row leads to the accounts', async () => {
  const { navigation } = await start();
  TestBed.inject(UserService).saveUserInformation({ tipo: '2', token: 'abc' });
  navigation.go(TRANSACTIONAL);
  await vi.advanceTimersByTimeAsync(1000);
  // The router ignores a repeat with equal parameters, so `a` must differ for this change to land
  // and be compared with `lastState`.
  navigation.go(TRANSACTIONAL, { a: 1 });
  await vi.advanceTimersByTimeAsync(1000);
  expect(navigation.current).toBe('banca.cuentas');
});

it('a refused change leaves no overlay behind', async () => {
  const { navigation, loading } = await start();
  navigation.go('cerrada');
  await vi.advanceTimersByTimeAsync(1000);
  expect([navigation.current, loading.visible]).toEqual(['login', false]);
});
