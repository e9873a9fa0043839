/*
 * Checks LoadingService as one overlay that several waits share: it stays up while one of them
 * lasts, and shows the text of the latest. The tests of `whileHeld` move a fake clock, because the
 * service looks every 25 ms and compares times. They give back each hold at the end, as holds live
 * in the module and would reach the next test.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { asked } from '../../../platform/asked';
import { holdScreen } from '../screen/guard';
import { LoadingService } from './loading.service';
import { newsIsRead } from './news';

// The test files share one page: a popup that another file has just opened would delay the overlay.
beforeEach(newsIsRead);
afterEach(() => void vi.useRealTimers());

it('a download that has ended leaves a request covered, and a change of screen nothing of the last one', () => {
  const loading = TestBed.inject(LoadingService);
  const answered = loading.show();
  const downloaded = loading.show('Descargando...', 15_000);
  expect(loading.text).toBe('Descargando...');
  downloaded();
  expect([loading.visible, loading.text]).toEqual([true, '']);
  answered();
  expect(loading.visible).toBe(false);
  loading.show();
  loading.changingScreen = true;
  loading.changingScreen = false;
  expect(loading.visible).toBe(false);
});

it('a screen that is held says so after half a second, but for what the customer is asked, and goes on saying what it waits for', async () => {
  vi.useFakeTimers();
  const loading = TestBed.inject(LoadingService);
  const after = (milliseconds: number) => {
    vi.advanceTimersByTime(milliseconds);
    return loading.visible;
  };
  document.body.innerHTML = '<ion-app><ui-view></ui-view></ion-app>';
  const [release, hide] = [holdScreen(), loading.whileHeld()];
  // The overlay needs more than 500 ms: the look at 525 ms is the first to open it, so 450 ms show
  // nothing and 700 ms do.
  expect([after(450), after(250)]).toEqual([false, true]);
  const alert = document.body.appendChild(document.createElement('ion-alert'));
  expect(after(1000)).toBe(false);
  alert.remove();
  expect([after(450), after(250)]).toEqual([false, true]);
  let choose!: () => void;
  void asked(new Promise<void>((resolve) => (choose = resolve)));
  expect(after(1000)).toBe(false);
  choose();
  await Promise.resolve();
  loading.show('Descargando...', 15_000);
  // The next look finds this text up and copies it into a wait of its own, so the overlay outlives
  // the download's 15 s.
  after(20_000);
  expect([loading.visible, loading.text]).toEqual([true, 'Descargando...']);
  hide();
  release();
  expect(after(1000)).toBe(false);
});

it('between two waits of one action it stays up', () => {
  vi.useFakeTimers();
  const loading = TestBed.inject(LoadingService);
  document.body.innerHTML = '<ion-app><ui-view></ui-view></ion-app>';
  const [release, hide] = [holdScreen(), loading.whileHeld()];
  const answered = loading.show();
  // A look at 25 ms is enough: an overlay that is already visible is taken over without the half
  // second.
  vi.advanceTimersByTime(50);
  answered();
  expect(loading.visible).toBe(true);
  hide();
  release();
  expect(loading.visible).toBe(false);
});
