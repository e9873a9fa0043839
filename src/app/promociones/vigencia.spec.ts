/*
 * Checks vigente around the exact second in which a promotion ends.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { vigente } from './vigencia';

afterEach(() => vi.useRealTimers());

it.each([
  [undefined, true],
  ['', true],
  ['0', true],
  ['1001', true],
  [1000, false],
])('a promotion that ends at %j is in force in second 1000: %s', (fechaVencimiento, esperado) => {
  // This is second 1000 in milliseconds, so an end at 1000 has just passed.
  vi.setSystemTime(1_000_000);
  expect(vigente({ id: 1, fechaVencimiento })).toBe(esperado);
});
