/*
 * Presses the back button in a test app and checks what follows: a question, a change of screen, a
 * logout or the end of the app. `press` sets the current screen, the token and the customer's
 * answer, presses once and returns what the mocks recorded. The later tests use `BackButton`
 * directly, because they need an overlay, an own action or a waiting operation around the press.
 */
import { EnvironmentInjector, createEnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { LoadingService } from '../popup/loading.service';
import { AuthService } from '../session/auth.service';
import { BackButton, onBackButton } from './back-button';

async function press(current: string, token?: string, answer = true) {
  const { platform, navigation, popups } = testApp({ user: token ? { tipo: '2', token } : undefined });
  const logout = vi.spyOn(TestBed.inject(AuthService), 'logout').mockReturnValue();
  Object.assign(navigation, { current });
  Object.assign(popups, { answer });
  await TestBed.inject(BackButton).press();
  // `asked` is undefined if no question came. `done` lists screens first, then the logout and the
  // exit, whatever their order in time.
  return {
    asked: popups.confirm.mock.calls.flat()[0],
    done: [
      ...navigation.go.mock.calls.flat(),
      ...(logout.mock.calls.length ? ['logout'] : []),
      ...(platform.called('app.exit').length ? ['exit'] : []),
    ],
  };
}

// Without a token only the login exits; the help desk leads to the login first.
// 'banca.primer-ingreso.tyc-activo' contains the part that `leave` looks for, so it logs out
// without a question.
it.each([
  ['login', undefined, undefined, ['exit']],
  ['mesaayuda', undefined, undefined, ['login']],
  ['banca.cuentas', 'abc', '¿Está seguro que desea salir?', ['logout']],
  ['banca.monex.compra-venta', 'abc', undefined, ['banca.cuentas']],
  ['banca.primer-ingreso.tyc-activo', 'abc', undefined, ['logout']],
  ['banca.debin', 'abc', undefined, ['banca.cuentas']],
])('on %s with the token %s', async (current, token, asked, done) => {
  expect(await press(current, token)).toEqual({ asked, done });
});

it('stays where the customer says no', async () => {
  expect((await press('banca.cuentas', 'abc', false)).done).toEqual([]);
});

it('does nothing while the bank is waited for', async () => {
  const { navigation } = testApp({ user: { tipo: '2', token: 'abc' } });
  TestBed.inject(LoadingService).show();
  await TestBed.inject(BackButton).press();
  expect(navigation.go).not.toHaveBeenCalled();
});

it('does what the screen says, after the overlay and only while that screen shows', async () => {
  const { navigation } = testApp({ user: { tipo: '2', token: 'abc' } });
  const [button, loading, own] = [TestBed.inject(BackButton), TestBed.inject(LoadingService), vi.fn()];
  // This injector plays the screen: destroying it removes the action from `own`, so the last press
  // falls through to `leave`.
  const screen = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
  runInInjectionContext(screen, () => onBackButton(own));
  const hide = loading.show();
  await button.press();
  hide();
  await button.press();
  expect([own.mock.calls.length, navigation.go.mock.calls]).toEqual([1, []]);
  screen.destroy();
  await button.press();
  expect([own.mock.calls.length, navigation.go.mock.calls]).toEqual([1, [['banca.cuentas']]]);
});

it('asks before it drops an operation that waits to be confirmed, as the side menu does', async () => {
  const { navigation, popups } = testApp({ user: { tipo: '2', token: 'abc' } });
  Object.assign(popups, { answer: false });
  const button = TestBed.inject(BackButton);
  button.unconfirmed.add(() => true);
  await button.press();
  button.depart(() => navigation.go('banca.debin'));
  // One question comes from the press, which reaches `depart` through `leave`, the other from the
  // direct call.
  expect([popups.confirm.mock.calls.length, navigation.go.mock.calls]).toEqual([2, []]);
});
