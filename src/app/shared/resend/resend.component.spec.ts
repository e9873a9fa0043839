/*
 * Takes the resend countdown through a full round on a fake clock: locked, free, sent, locked
 * again and free again.
 */
import { Component, NgZone } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { show, testApp } from '../../../testing/app';
import { ResendComponent } from './resend.component';

@Component({ imports: [ResendComponent], template: '<app-resend [segundos]="30" (reenviar)="sent = sent + 1" />' })
class Host {
  sent = 0;
}

it('lets a code be asked for again when the time has run out, and counts anew, also when the clock is put back', async () => {
  testApp();
  vi.useFakeTimers();
  const screen = await show(Host);
  const button = screen.nativeElement.querySelector('button') as HTMLButtonElement;
  // Runs inside Angular's zone, so that what the timer callbacks change also reaches the view.
  const pass = (seconds: number) => TestBed.inject(NgZone).run(() => vi.advanceTimersByTimeAsync(seconds * 1000));

  await pass(15);
  // After 15 seconds the clock goes back five hours. 14 seconds later 29 have passed and "1
  // segundo" must remain; a countdown based on the time of day would be hours off.
  vi.setSystemTime(Date.now() - 5 * 3_600_000);
  await pass(14);
  expect(screen.nativeElement.querySelector('[role=timer]').textContent).toBe('1 segundo');
  expect(button.disabled).toBe(true);
  await pass(1);
  button.click();
  // No time passes here; it only lets the effects of the click reach the view before the checks.
  await pass(0);
  expect(screen.componentInstance.sent).toBe(1);
  expect(button.disabled).toBe(true);
  await pass(30);
  expect(button.disabled).toBe(false);
});
