/*
 * Runs the alerts against fake timers and a test application, from a reported failure to the popup
 * or the change of screen. A failure is first noted as untold, and the alert opens after a short
 * wait only if one is still untold. The tests settle failures within that wait, and check that a
 * later failure is told again.
 */
import { EnvironmentInjector, createEnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { EventService } from '../events/event.service';
import { LATEST_MOVEMENTS } from '../http/lost-answer';
import { LoadingService } from '../popup/loading.service';
import { PopupService } from '../popup/popup.service';
import { PrimerIngresoService } from '../session/primer-ingreso.service';
import { UserService } from '../user/user.service';
import { whileShown } from '../while-shown';
import { ConnectionAlerts } from './connection-alerts';
import { ConnectivityMonitor } from './connectivity-monitor.service';
import { keepFromAlert, replaceAlert } from './untold';

// The alerts wait in steps of 100 ms, which the tests pass through without real delay.
beforeEach(() => void vi.useFakeTimers());

function start(current: string) {
  const { navigation, popups } = testApp({ user: { tipo: '2', token: 'abc' } });
  navigation.current = current;
  TestBed.inject(ConnectionAlerts).start();
  return { navigation, alert: popups.getAlert, connectivity: TestBed.inject(ConnectivityMonitor) };
}

// 500 ms is more than the first wait of 100 ms, after which the alert opens.
it.each(['connection:error', 'connection:disconnected'] as const)('%s is told', async (trouble) => {
  const { alert, connectivity } = start('banca.cuentas');
  connectivity.report(trouble);
  await vi.advanceTimersByTimeAsync(500);
  expect(alert).toHaveBeenCalledOnce();
});

// Each row has a name, the expected number of alerts and what happens to the two failures right
// after their report. One untold failure is enough for an alert, so settling one of two still
// gives 1.
it.each<[string, number, (one: Error, other: Error) => unknown]>([
  ['nobody else', 1, () => undefined],
  ['a list that shows one of them', 1, (one) => keepFromAlert(one)],
  ['two lists', 0, (one, other) => [one, other].map(keepFromAlert)],
  ['a result', 0, () => replaceAlert()],
  [
    'a screen that was left',
    0,
    (...failures) => {
      const screen = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
      const shown = runInInjectionContext(screen, whileShown);
      // The rejections are handled only after this function has ended, when the screen is already
      // destroyed.
      for (const failure of failures) void shown(Promise.reject(failure));
      screen.destroy();
    },
  ],
  ['the end of the session', 0, () => TestBed.inject(UserService).removeUserInformation()],
  [
    'a screen that takes its time',
    0,
    () => {
      const loading = TestBed.inject(LoadingService);
      // Holds the alert back in its loop. After 1000 ms the failures are cleared before the flag
      // falls, so the loop ends with nothing to tell.
      loading.changingScreen = true;
      setTimeout(() => {
        replaceAlert();
        loading.changingScreen = false;
      }, 1000);
    },
  ],
])('two failures told by %s give %i alerts, and the next one is news', async (_, alerts, tell) => {
  const { alert, connectivity } = start('banca.cuentas');
  const failures = [new Error('one'), new Error('other')] as const;
  // The first report broadcasts and sets `control` to false; the second only adds its failure to
  // the untold ones.
  for (const failure of failures) connectivity.report('connection:error', failure);
  tell(...failures);
  await vi.advanceTimersByTimeAsync(2000);
  expect(alert).toHaveBeenCalledTimes(alerts);
  // Without a failure of its own, the report counts the event's name as the untold one.
  connectivity.report('connection:error');
  await vi.advanceTimersByTimeAsync(500);
  expect(alert).toHaveBeenCalledTimes(alerts + 1);
});

it('a connection that is lost with an answer leaves the customer the time to read of that', async () => {
  const { alert, connectivity } = start('banca.cuentas');
  // `closed` never settles, so the alert about the lost answer stays open for the whole test.
  vi.spyOn(TestBed.inject(PopupService), 'ask').mockReturnValue({ close: vi.fn(), closed: new Promise(() => undefined) });
  TestBed.inject(EventService).broadcast('operations:unanswered', LATEST_MOVEMENTS);
  connectivity.report('connection:disconnected');
  await vi.advanceTimersByTimeAsync(1000);
  expect(alert).not.toHaveBeenCalled();
});

// The user has a token in both rows, so the terms still to be signed make the difference.
it.each([
  [false, 'banca.cuentas'],
  [true, 'login'],
])('a lost answer, with terms to be signed: %s, leads to %s', async (debeFirmarTyC, state) => {
  const { navigation } = start('banca.primer-ingreso.tyc-activo');
  TestBed.inject(PrimerIngresoService).setData({ tipo: '2', debeFirmarTyC });
  TestBed.inject(EventService).broadcast('operations:unanswered', LATEST_MOVEMENTS);
  await vi.advanceTimersByTimeAsync(0);
  expect(navigation.go).toHaveBeenCalledExactlyOnceWith(state, undefined);
});
