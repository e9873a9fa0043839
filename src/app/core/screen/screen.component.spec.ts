/*
 * Tests how a finished screen is left and when work from outside may begin. Pantalla hosts a
 * ScreenComponent whose volver is a spy, and start returns it with the app's fakes and the back
 * button, so that the arrow and the phone's button can be compared. The second test drives
 * screenIsFree with bare elements and a fake clock.
 */
import { Component, ViewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { afterEach, expect, it, vi } from 'vitest';
import { show, testApp } from '../../../testing/app';
import { BackButton } from '../navigation/back-button';
import { holdScreen, screenIsFree } from './guard';
import { ScreenComponent } from './screen.component';

@Component({ imports: [ScreenComponent], template: '<app-screen titulo="Pago" [volver]="volver" />' })
class Pantalla {
  @ViewChild(ScreenComponent) readonly screen!: ScreenComponent;
  readonly volver = vi.fn();
}

async function start() {
  const app = testApp({ user: { tipo: 'persona', token: 'abc' } });
  const { componentInstance: pantalla } = await show(Pantalla);
  return { ...app, pantalla, button: TestBed.inject(BackButton) };
}

afterEach(() => void vi.useRealTimers());

it('once it is done both lead on without asking, and nowhere where only the screen’s buttons may', async () => {
  const { pantalla, popups, navigation, button } = await start();
  const onward = vi.fn();
  // Stands for typed input, which leadOn has to clear: the confirm count at the end must still be
  // 0.
  button.typed.add(() => true);
  pantalla.screen.leadOn(onward);
  pantalla.screen.back();
  await button.press();
  expect(onward).toHaveBeenCalledTimes(2);
  pantalla.screen.leadOn();
  await button.press();
  // The count of onward stays at 2 because leadOn without an action has replaced it with a
  // function that does nothing.
  expect([onward, popups.confirm, pantalla.volver, navigation.go].map((fake) => fake.mock.calls.length)).toEqual([2, 0, 0, 0]);
});

it('what comes from outside waits for a question, for what begins with its answer, and until the customer has read how it ended', async () => {
  vi.useFakeTimers();
  const free = vi.fn();
  const waits = async () => {
    await vi.advanceTimersByTimeAsync(1000);
    expect(free).not.toHaveBeenCalled();
  };
  const [question, result] = ['ion-alert', 'app-result'].map((name) => document.createElement(name));
  document.body.append(question);
  void screenIsFree().then(free);
  await waits();
  // Hold and question change over without an await between them, as do result and release below,
  // so no poll finds the screen free in between.
  const release = holdScreen();
  question.remove();
  await waits();
  document.body.append(result);
  release();
  await waits();
  result.remove();
  await vi.advanceTimersByTimeAsync(1000);
  expect(free).toHaveBeenCalled();
});
