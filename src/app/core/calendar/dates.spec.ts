/*
 * Checks days close to midnight, where UTC already has the next date.
 */
import { expect, it, vi } from 'vitest';
import { addDays, dayOf, today } from './dates';

it('days are those of Buenos Aires', () => {
  expect(dayOf(Date.parse('2026-05-01T00:00:00-03:00'))).toBe('2026-05-01');
  expect(dayOf(String(Date.parse('2026-05-01T23:59:59-03:00')))).toBe('2026-05-01');
  // In UTC this is already 1 January 2027.
  vi.useFakeTimers({ now: Date.parse('2026-12-31T23:30:00-03:00') });
  expect(today()).toBe('2026-12-31');
  expect(addDays(today(), 60)).toBe('2027-03-01');
});
