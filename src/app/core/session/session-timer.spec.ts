/*
 * Checks when `SessionTimer` reports the end of a session, on fake timers: a new `watch()`
 * restarts the count, waking up makes up for a missed timeout, and removing the user's data stops
 * it.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { UserService } from '../user/user.service';
import { SessionTimer } from './session-timer';

/**
 * `LIMIT` is (timeoutSesion + 1) * 1000 ms, so a setting of 1800 gives 1,801,000.
 */
const TIME = 1_801_000;

function start() {
  vi.useFakeTimers();
  const { platform } = testApp({ user: { tipo: '2', token: 'abc' } });
  const timer = TestBed.inject(SessionTimer);
  const ended = vi.fn();
  timer.onTimeout = ended;
  timer.watch();
  return { platform, timer, ended };
}

it('counts anew from every login', () => {
  const { timer, ended } = start();
  vi.advanceTimersByTime(TIME - 1);
  timer.watch();
  vi.advanceTimersByTime(TIME - 1);
  expect(ended).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(ended).toHaveBeenCalledOnce();
});

it('a phone that slept past the end hears of it when it wakes', () => {
  const { platform, ended } = start();
  vi.setSystemTime(Date.now() + TIME);
  platform.fire['app.onResume']();
  // Gives the timeout set by `watch()` its chance to fire: `end()` must have cleared it, or
  // `ended` would be called twice.
  vi.advanceTimersByTime(TIME);
  expect(ended).toHaveBeenCalledOnce();
});

it('throws nobody out of a public screen: it stops with the session, however that ended', () => {
  const { ended } = start();
  TestBed.inject(UserService).removeUserInformation();
  vi.advanceTimersByTime(TIME);
  expect(ended).not.toHaveBeenCalled();
});
