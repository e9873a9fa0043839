/*
 * Checks what happens to errors that nothing has caught: what is logged, when an alert opens, and
 * what a broken screen still shows. The tests use the real handler with a silenced console, and a
 * small component whose template throws.
 */
import { Component, ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../testing/app';
import { EscapedErrors } from './escaped-errors';
import { oneAtATime } from './one-at-a-time';
import { ScreenComponent } from './screen/screen.component';

/**
 * The message stands for personal data, which must not reach the log.
 */
const fail = (): never => {
  throw new TypeError('Ana Sosa, 20-31000004-1');
};

it('logs an error without its words, and alerts only of one that came from a tap', async () => {
  const { popups } = testApp({ providers: [{ provide: ErrorHandler, useClass: EscapedErrors }] });
  const logged = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const handle = (error: unknown) => TestBed.inject(ErrorHandler).handleError(error);

  // Handed over directly, outside a tap, so it is logged without an alert.
  handle(new TypeError('Ana Sosa'));
  expect(logged.mock.calls).toEqual([['Unexpected error', 'TypeError']]);
  expect(popups.failure).not.toHaveBeenCalled();

  // The wrapper marks the error as coming from a tap, and the catch passes it to the handler.
  await TestBed.runInInjectionContext(() => oneAtATime(fail))().catch(handle);
  expect(popups.failure).toHaveBeenCalledOnce();
});

@Component({ imports: [ScreenComponent], template: '<app-screen titulo="Cuentas" volver="login">{{ fail() }}</app-screen>' })
class Broken {
  readonly fail = fail;
}

it('a screen whose content throws has its title and its way back', () => {
  testApp();
  const screen = TestBed.createComponent(Broken);
  // The error leaves change detection, so the checks below see what was rendered before it.
  expect(() => screen.changeDetectorRef.detectChanges()).toThrow();
  expect(screen.nativeElement.querySelector('h1').textContent).toBe('Cuentas');
  expect(screen.nativeElement.querySelector('[aria-label="Volver atrás"]')).not.toBeNull();
});
