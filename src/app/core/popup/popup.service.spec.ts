/*
 * Tests PopupService on a fake clock, with Ionic's alerts replaced by plain objects in a list.
 * `start` builds that list anew and returns the service with helpers that read the list or press a
 * button. A test asks for popups, moves the clock past the 400 ms delay and compares the messages
 * that are open. Promise chains run only while a test awaits, so even steps without a delay
 * advance the clock by 0.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { ApplicationRef, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { alertController, modalController } from '@ionic/core/components';
import { beforeEach, expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { UserService } from '../user/user.service';
import { CoverService } from './cover.service';
// Import this file first, as the application does: the fake clock of these tests does not wait for a download.
import './create-alert';
import { LoadingService } from './loading.service';
import { PopupService } from './popup.service';

interface Button {
  text: string;
  cssClass?: string;
  handler(): void;
}

beforeEach(() => void vi.useFakeTimers());

/** Replaces Ionic's alerts by simple objects. `shown` returns the messages of the open ones; `tap` presses a button. */
function start() {
  const open: { text: string; buttons: Button[]; dismiss(): void }[] = [];
  const create = async ({ message, buttons }: { message: { value: string }; buttons: Button[] }) => {
    let dismissed = () => {};
    const closed = new Promise<void>((resolve) => (dismissed = resolve));
    const alert = {
      text: message.value,
      buttons,
      present: async () => void open.push(alert),
      dismiss: () => {
        // An alert can be dismissed twice: `tap` closes it, and the next popup closes the one held
        // last. Without the check `indexOf` would give -1, and `splice(-1, 1)` would take another
        // alert off the list.
        if (open.includes(alert)) open.splice(open.indexOf(alert), 1);
        dismissed();
      },
      onDidDismiss: () => closed,
    };
    return alert;
  };
  vi.spyOn(alertController, 'create').mockImplementation(create as never);
  testApp({ user: { tipo: '1', token: 'abc' }, providers: [PopupService] });
  return {
    popups: TestBed.inject(PopupService),
    cover: TestBed.inject(CoverService),
    shown: () => open.map(({ text }) => text),
    alert: () => open[0],
    // Presses a button of the oldest open alert. It closes the alert whatever the handler returns,
    // while Ionic keeps one open whose handler returns false.
    tap: async (text: string) => {
      const [alert] = open;
      alert.buttons.find((button) => button.text === text)!.handler();
      alert.dismiss();
      await vi.advanceTimersByTimeAsync(0);
    },
  };
}

it('an alert stays with the screen that asked for it, unless a change of screen was asked for, too', async () => {
  const { popups, shown } = start();
  const loading = TestBed.inject(LoadingService);
  const pedir = async () => {
    const pantalla = document.body.appendChild(document.createElement('app-screen-host'));
    void popups.getAlert('Fuera de horario');
    // By now the service has noted the screen, which it does after a wait of 0 ms. If the screen
    // were removed before that, it would not be found, and the alert would open.
    await vi.advanceTimersByTimeAsync(100);
    pantalla.remove();
    loading.changingScreen = false;
    await vi.advanceTimersByTimeAsync(400);
  };
  await pedir();
  expect(shown()).toEqual([]);
  // With this set, the service notes no screen, so removing one stops nothing. The repeated
  // message is no obstacle: an alert whose screen has gone no longer counts as told.
  loading.changingScreen = true;
  await pedir();
  expect(shown()).toEqual(['Fuera de horario']);
});

it('an alert opens 400 ms after it is asked for, and closes the one before at once', async () => {
  const { popups, shown } = start();
  void popups.getAlert('uno');
  await vi.advanceTimersByTimeAsync(399);
  expect(shown()).toEqual([]);
  await vi.advanceTimersByTimeAsync(101);
  expect(shown()).toEqual(['uno']);
  void popups.getAlert('dos');
  await vi.advanceTimersByTimeAsync(0);
  expect(shown()).toEqual([]);
  await vi.advanceTimersByTimeAsync(400);
  expect(shown()).toEqual(['dos']);
});

it('several failures for one reason are one alert, and the next one tells it again', async () => {
  const { popups, shown, tap } = start();
  // Builds a new error each time, because `failure` passes over one that it has marked as
  // reported.
  const refused = () => popups.failure(new HttpErrorResponse({ status: 400, error: { mensaje: 'Fuera de horario' } }));
  void refused();
  await vi.advanceTimersByTimeAsync(500);
  void refused();
  expect(shown()).toEqual(['Fuera de horario']);
  await vi.advanceTimersByTimeAsync(500);
  expect(shown()).toEqual(['Fuera de horario']);
  await tap('Aceptar');
  void refused();
  await vi.advanceTimersByTimeAsync(500);
  expect(shown()).toEqual(['Fuera de horario']);
});

it('keeps the screen behind covered while a sheet is open', async () => {
  const { popups, cover, alert, tap } = start();
  // Another holder of the cover. The alert takes back only its own hold, so `bodyHidden` outlasts
  // it.
  cover.set({}, true);
  const closed = popups.getAlert('texto');
  await vi.advanceTimersByTimeAsync(400);
  expect(alert().buttons).toMatchObject([{ text: 'Aceptar' }]);
  expect([cover.bodyHidden, cover.extraBodyHidden]).toEqual([true, true]);
  await tap('Aceptar');
  await closed;
  TestBed.inject(LoadingService).show()();
  expect([cover.bodyHidden, cover.extraBodyHidden]).toEqual([true, false]);
});

// A question opens without the 400 ms. Only the second button has an action, which returns true;
// the first leaves the result undefined, and `confirm` compares with true.
it.each([
  ['Si', true],
  ['No', false],
])('a question answered with %s is %s', async (button, answer) => {
  const { popups, tap } = start();
  const confirmed = popups.confirm('¿Seguro?');
  await vi.advanceTimersByTimeAsync(0);
  await tap(button);
  expect(await confirmed).toBe(answer);
});

it('shows plain formatting of the bank, and nothing that runs', async () => {
  const { popups, shown } = start();
  void popups.getAlert('<b>Hola</b><img src=x onerror=alert(1)><a href="javascript:alert(1)">ver</a>');
  await vi.advanceTimersByTimeAsync(400);
  expect(shown()).toEqual([expect.stringMatching(/^<b>Hola<\/b><a(?![^>]*javascript)[^>]*>ver<\/a>$/)]);
});

// The bank's message goes before the caller's text. With 500 and 0 neither is shown, although the
// 500 carries a message.
it.each([
  [400, { mensaje: 'Sin saldo' }, ['Sin saldo']],
  [400, null, ['texto propio']],
  [500, { mensaje: 'Error' }, []],
  [0, null, []],
])('a request refused with %i and %o tells %o', async (status, error, told) => {
  const { popups, shown } = start();
  void popups.failure(new HttpErrorResponse({ status, error }), 'texto propio');
  await vi.advanceTimersByTimeAsync(400);
  expect(shown()).toEqual(told);
});

// `show` attaches the content before the modal exists. When the modal fails, `closed` rejects, and
// its `finally` must still destroy the content.
it('a popup whose code does not come leaves no content behind', async () => {
  @Component({ template: '' })
  class Contenido {}
  const { popups } = start();
  vi.spyOn(modalController, 'create').mockRejectedValue(new Error('Not downloaded'));
  await expect(popups.show(Contenido, 'Aviso', {}).closed).rejects.toThrow('Not downloaded');
  expect(TestBed.inject(ApplicationRef).viewCount).toBe(0);
});

it("the session's end takes along what is open and what is about to open, and nobody goes on from there", async () => {
  const { popups, cover, shown } = start();
  const wentOn = vi.fn();
  void popups.getAlert('Saldo insuficiente').then(wentOn);
  void popups.confirm('¿Transferir a Ana Sosa?').then(wentOn);
  await vi.advanceTimersByTimeAsync(400);
  // When the session ends, this alert is still waiting out its delay, and the question below is
  // still being created. The alert never opens; the question is dismissed as soon as it is up.
  void popups.getAlert('Ana Sosa cambió de cuenta').then(wentOn);
  void popups.confirm('¿Seguir?').then(wentOn);
  TestBed.inject(UserService).removeUserInformation();
  void popups.getAlert('Su sesión ha caducado');
  await vi.advanceTimersByTimeAsync(1000);
  expect(shown()).toEqual(['Su sesión ha caducado']);
  expect(wentOn).not.toHaveBeenCalled();
  popups.closeAll();
  await vi.advanceTimersByTimeAsync(0);
  expect([cover.bodyHidden, cover.extraBodyHidden]).toEqual([false, false]);
});
