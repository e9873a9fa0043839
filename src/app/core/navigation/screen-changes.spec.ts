/*
 * Drives the real router, `ScreenChanges` and `NavigationService` through a small table of empty
 * screens, to check access, the way back, the overlay and failed downloads. `start` builds that
 * setup anew for each test and opens a first screen, which becomes the first entry of the trail.
 * The clock is faked, so a change completes only when a test advances the time, mostly through
 * `go` and `shown`. Tests that need two requests at once call `navigation.go` directly, without
 * advancing the clock between them.
 */
import { TestBed } from '@angular/core/testing';
import { UIRouter, memoryLocationPlugin, servicesPlugin } from '@uirouter/core';
import { beforeEach, expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { EventService } from '../events/event.service';
import { Api } from '../http/api';
import { LATEST_MOVEMENTS } from '../http/lost-answer';
import { LoadingService } from '../popup/loading.service';
import { PrimerIngresoService } from '../session/primer-ingreso.service';
import { UserService } from '../user/user.service';
import { wait } from '../wait';
import { NavigationService } from './navigation.service';
import { SCREEN_HOST, STATES, StateCatalog } from './state-catalog';
import { StateName, branch, screen, withPublicTwins } from './states';

const TRANSACTIONAL = 'banca.monex.compra-venta';
const empty = async () => class {};

beforeEach(() => void vi.useFakeTimers());

/** Sets up the real navigation with empty screens, and opens `first`. */
async function start(first = 'login', token?: string) {
  const router = new UIRouter();
  router.plugin(servicesPlugin);
  router.plugin(memoryLocationPlugin);
  // Only 'alta.dos' loads through this mock, so a test can make that one download fail, hang or
  // take long while the other screens still open.
  const download = vi.fn(empty);
  // One table serves all three later flows. It holds a case for each access rule: a required
  // parameter, a screen that is public only with `fuera`, a public twin, and one that may be
  // entered only from 'alta.uno'.
  const table = async () => ({
    banca: branch('/banca'),
    'banca.cuentas': screen('/cuentas', empty),
    'banca.monex': branch('/monex'),
    'banca.primer-ingreso': branch('/primer-ingreso'),
    'banca.primer-ingreso.tyc-inactivo': screen('/tyc-inactivo', empty),
    'banca.clave-movil': branch('/clave-movil'),
    'banca.clave-movil.info': screen('/info', empty),
    [TRANSACTIONAL]: screen('/compra/:moneda', empty),
    'banca.detalle': screen<{ id: number }>('/detalle', empty).needs('id', 'banca.cuentas'),
    'banca.error': screen<{ fuera?: boolean }>('/error', empty).publicWhen(({ fuera }) => !!fuera),
    ...withPublicTwins({ 'banca.ayuda': screen('/ayuda', empty) }),
    alta: branch(),
    'alta.uno': screen('/uno', empty),
    'alta.dos': screen('/dos', download),
    'alta.tres': screen<{ id: number }>('/tres', empty).onlyFrom('alta', 'alta.uno').needs('id', 'ayuda'),
    'alta.nueva-banca': screen('/nueva-banca', empty),
  });
  const states = {
    first: { login: screen('/login', empty), cambioclave: screen('/cambioClave', empty) },
    later: { banca: table, ayuda: table, alta: table },
  };
  testApp({
    user: token ? { tipo: '2', token } : undefined,
    providers: [
      { provide: UIRouter, useValue: router },
      { provide: STATES, useValue: states },
      { provide: SCREEN_HOST, useValue: class {} },
      { provide: NavigationService, useClass: NavigationService },
    ],
  });
  const navigation = TestBed.inject(NavigationService);
  // One second is well past the 100 ms hold, so a change whose code is at hand has landed by then.
  // A slower download is still on its way.
  const shown = async () => {
    await vi.advanceTimersByTimeAsync(1000);
    return [navigation.current, router.globals.params['given']];
  };
  const go = async (state: string, params?: object) => {
    navigation.go(state as StateName, params);
    return (await shown())[0];
  };
  await go(first);
  return { navigation, loading: TestBed.inject(LoadingService), download, go, shown };
}

it('holds a change behind the loading overlay for 100 ms, whatever is answered meanwhile', async () => {
  const { navigation, loading } = await start();
  navigation.go('ayuda' as StateName);
  // Shows an overlay and hides it at once, as a quick answer would. The overlay must stay all the
  // same, because the change of screen holds it too.
  loading.show()();
  await vi.advanceTimersByTimeAsync(99);
  expect([navigation.current, loading.visible]).toEqual(['login', true]);
  await vi.advanceTimersByTimeAsync(1);
  expect([navigation.current, loading.visible]).toEqual(['ayuda', false]);
});

// The second request comes within the 100 ms in which it counts as a second tap, so it is dropped.
// The login is the exception and replaces the first request.
it.each([
  ['alta.uno', 'ayuda'],
  ['login', 'login'],
])('asked for the help and %s together, %s remains', async (second, remains) => {
  const { navigation, go } = await start('cambioclave');
  navigation.go('ayuda' as StateName);
  expect(await go(second)).toBe(remains);
});

// Each row exercises one branch of `guard` or `redirect`. With a token, the login asked for from
// 'ayuda' leads home, but from 'banca.ayuda' it opens, since that screen is within `banca`.
// 'alta.tres' from the login breaks both of its rules and leads to 'alta.uno', so the origin is
// checked before the missing `id`, which alone leads to 'ayuda'.
it.each([
  ['ayuda', undefined, 'banca.cuentas', 'login'],
  ['ayuda', 'abc', 'banca.cuentas', 'banca.cuentas'],
  ['ayuda', 'abc', 'login', 'banca.cuentas'],
  ['banca.ayuda', 'abc', 'login', 'login'],
  ['login', undefined, 'banca.ayuda', 'login'],
  ['cambioclave', undefined, 'banca.cuentas', 'banca.cuentas'],
  ['ayuda', undefined, 'alta.nueva-banca', 'alta.nueva-banca'],
  ['alta.nueva-banca', undefined, 'banca.cuentas', 'login'],
  ['ayuda', undefined, 'banca.error', 'login'],
  ['ayuda', 'abc', 'banca.detalle', 'banca.cuentas'],
  [TRANSACTIONAL, 'abc', TRANSACTIONAL, 'banca.cuentas'],
  ['login', undefined, 'alta.tres', 'alta.uno'],
  ['alta.uno', undefined, 'alta.tres', 'ayuda'],
])('from %s with the token %s, %s leads to %s', async (from, token, asked, reached) => {
  const { go } = await start(from, token);
  expect(await go(asked)).toBe(reached);
});

it('until the terms of a first login are signed, only what signs them opens', async () => {
  const { go } = await start('ayuda', 'abc');
  const primerIngreso = TestBed.inject(PrimerIngresoService);
  primerIngreso.setData({ tipo: 2, debeFirmarTyC: true });
  const terms = 'banca.primer-ingreso.tyc-inactivo';
  expect([await go('banca.cuentas'), await go('ayuda')]).toEqual([terms, terms]);
  expect([await go('banca.clave-movil.info'), await go('login')]).toEqual(['banca.clave-movil.info', 'login']);
  primerIngreso.terminar();
  expect(await go('banca.cuentas')).toBe('banca.cuentas');
});

// The name of 'banca.error' lies in `banca`, but `fuera` makes the visit public. `guard` goes by
// the remembered `inside`, not by the name, so the accounts still require a token.
it('a screen of the frame that serves a public flow opens no other', async () => {
  const { go } = await start();
  expect([await go('banca.error', { fuera: true }), await go('banca.cuentas')]).toEqual(['banca.error', 'login']);
});

it('goes back step by step with the parameters of each, and forgets them at the login', async () => {
  const { navigation, go, shown } = await start();
  const back = () => (navigation.back(), shown());
  await go('alta.uno', { calle: 'Mitre' });
  await go('alta.dos', { piso: 2 });
  await go('alta.nueva-banca');
  // The trail is login, uno, dos, nueva-banca. The first step back opens dos and cuts the trail
  // after it, so the second one finds uno and not nueva-banca again.
  expect([await back(), await back()]).toEqual([
    ['alta.dos', { piso: 2 }],
    ['alta.uno', { calle: 'Mitre' }],
  ]);
  await go('alta.dos');
  await go('alta.nueva-banca');
  // The trail has four entries again, and two steps back from the last one is 'alta.uno';
  // 'alta.dos' is skipped.
  navigation.back(2);
  expect(await shown()).toEqual(['alta.uno', { calle: 'Mitre' }]);
  await go('login', { message: 'Expiró' });
  await go('ayuda');
  // The login comes back without 'Expiró', as `back` gives it no old parameters. The second step
  // finds no earlier screen and falls back to the login as well.
  expect([await back(), await back()]).toEqual([
    ['login', {}],
    ['login', {}],
  ]);
});

it.each([
  ['fails', () => Promise.reject(new Error('offline'))],
  ['hangs', () => new Promise<never>(() => undefined)],
])('a download that %s gives the connection alert, and can be asked for again', async (_how, broken) => {
  const { navigation, loading, download, go } = await start();
  const alert = vi.fn();
  TestBed.inject(EventService).on('connection:error', alert);
  // Broken only once, so the request at the end of the test shows that a failed download is not
  // remembered.
  download.mockImplementationOnce(broken);
  navigation.go('alta.dos' as StateName);
  // The hanging download never settles by itself; the limit of 30 seconds ends it. The failing one
  // is over long before.
  await vi.advanceTimersByTimeAsync(30_000);
  expect([navigation.current, loading.visible, alert.mock.calls.length]).toEqual(['login', false, 1]);
  expect(await go('alta.dos')).toBe('alta.dos');
});

it('an operation whose result can not be shown is looked for, as one without an answer', async () => {
  const { navigation, download, go, shown } = await start('ayuda', 'abc');
  const told = vi.fn();
  TestBed.inject(EventService).on('operations:unanswered', told);
  // Every download fails here, so the change after the payment can't show its result. The
  // completed operation is then broadcast for a search, with the place to look for it.
  download.mockRejectedValue(new Error('offline'));
  const pay = TestBed.inject(Api).act<void, object>(async () => ({}), LATEST_MOVEMENTS);
  const paid = pay().then(() => wait(100));
  void paid.then(() => navigation.go('alta.dos' as StateName));
  await shown();
  expect(told.mock.calls).toEqual([[LATEST_MOVEMENTS]]);
  await pay();
  // The click separates the second payment from the change that follows, so that failure must not
  // be announced as an unanswered operation.
  document.body.click();
  await go('alta.dos');
  expect(told).toHaveBeenCalledOnce();
});

it('a session that ends while a screen is on its way ends on the login', async () => {
  const { download, go, shown } = await start('banca.cuentas', 'abc');
  // The download takes 2500 ms. `go` gives it 1000, the login another 1000, and the last `shown`
  // reaches 3000, so the code arrives after the login has opened. By then its change is no longer
  // the current one and must not be entered.
  download.mockImplementationOnce(() => new Promise((done) => setTimeout(() => done(class {}), 2500)));
  await go('alta.dos');
  TestBed.inject(UserService).removeUserInformation();
  await go('login');
  expect((await shown())[0]).toBe('login');
});

// '/banca/monex' belongs to a branch, which is no screen of its own. `alta` has no path, so '/uno'
// finds nothing.
it.each([
  ['/banca/monex/compra/USD', { state: TRANSACTIONAL, params: { moneda: 'USD' } }],
  ['/ayuda', { state: 'ayuda', params: {} }],
  ['/banca/monex', undefined],
  ['/uno', undefined],
])('the address %s', async (address, found) => {
  await start();
  expect(await TestBed.inject(StateCatalog).at(address)).toEqual(found);
});

// Only the login is open, so the name itself must lead to the flow that holds it. A known first
// part is not enough: the branch 'alta' and an unknown name after the point both give undefined.
it.each([
  ['alta.uno', 'alta.uno'],
  ['alta', undefined],
  ['alta.example/pagina', undefined],
])('of a flow that has not been downloaded, %s names the screen %s', async (name, state) => {
  const { navigation } = await start();
  expect(await navigation.screenNamed(name)).toBe(state);
});

it('after a way that is done with, no way back leads into it, and even the same screen is built anew', async () => {
  const { navigation, go, shown } = await start('login', 'abc');
  await go('banca.detalle', { id: 1 });
  await go('ayuda');
  const entered = vi.fn();
  // Registered after 'ayuda' was first entered, so the hook counts only the rebuild. That happens
  // because the empty trail makes `enter` ask for a reload; otherwise the router would keep the
  // screen.
  TestBed.inject(UIRouter).transitionService.onEnter({ entering: 'ayuda' }, entered);
  navigation.forgetWay();
  await go('ayuda');
  expect(entered).toHaveBeenCalledOnce();
  navigation.back();
  expect((await shown())[0]).not.toBe('banca.detalle');
});
