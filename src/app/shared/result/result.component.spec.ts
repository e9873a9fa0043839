/*
 * Shows several results at once in a host and checks what they do beyond drawing a message. They
 * fill in a standard text when they would be empty, hold back a press of the back button just
 * after they appear, and count as unread news until they are destroyed. The last two work through
 * state outside the component, which other tests may share.
 */
import { expect, it, vi } from 'vitest';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BackButton } from '../../core/navigation/back-button';
import { isNewsUnread } from '../../core/popup/news';
import { settled, show, testApp } from '../../../testing/app';
import { ResultComponent } from './result.component';

/**
 * An empty message, a missing one and projected content. The third has text of its own, so it must
 * get no standard one.
 */
@Component({
  imports: [ResultComponent],
  template: `
    <app-result icono="0" mensaje="" />
    <app-result icono="1" />
    <app-result icono="0"><b>Listo</b></app-result>
  `,
})
class Resultados {}

it('says in words how an operation ended when the bank does not', async () => {
  testApp();
  const { nativeElement } = await show(Resultados);
  // The standard text is set in a `setTimeout` after the view is ready, so the first drawing has
  // only the icon.
  await settled();
  const textos = [...nativeElement.querySelectorAll('app-result')].map(({ textContent }) => textContent);
  expect(textos).toEqual([expect.stringContaining('con éxito'), expect.stringContaining('inténtelo más tarde'), 'Listo']);
});

it('stays under a press of the back button that was meant for what stood there before', async () => {
  testApp();
  TestBed.inject(BackButton).start();
  const leave = vi.fn();
  const press = () => {
    // Plays the part of Ionic's event: only handlers with a priority above 100 run. They get
    // `leave` as the next step, so it is called when a handler lets the press through.
    const register = (priority: number, handler: (next: () => void) => void) => priority > 100 && handler(leave);
    document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
  };
  vi.useFakeTimers();
  TestBed.createComponent(Resultados).detectChanges();
  // The waits add up: the presses come 500 ms and 1500 ms after the result appears. The first must
  // be held back, the second must pass.
  for (const [wait, left] of [
    [500, false],
    [1000, true],
  ] as const) {
    vi.advanceTimersByTime(wait);
    press();
    // Don't check the number of calls: back buttons that other tests started may still listen, and call `leave` too.
    expect(leave.mock.calls.length > 0).toBe(left);
  }
});

it('is read once the customer has gone on', () => {
  testApp();
  const resultados = TestBed.createComponent(Resultados);
  resultados.detectChanges();
  expect(isNewsUnread()).toBe(true);
  resultados.destroy();
  expect(isNewsUnread()).toBe(false);
});
