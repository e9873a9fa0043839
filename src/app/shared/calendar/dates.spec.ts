/*
 * Checks how the bank's date forms are read and shown, with Buenos Aires, three hours behind UTC,
 * as the clock. Two tables run `dayOf`, `timeOf` and `formatDay` together on readable and
 * unreadable input; the last tests cover the current day and calendar arithmetic.
 */
import { expect, it, vi } from 'vitest';
import { BankDate, addDays, addMonths, dayOf, daysBetween, formatDay, instantOf, timeOf, today } from './dates';

/**
 * In UTC this is already 02:59:59 on 2 May, so a reading in the wrong zone would give the wrong
 * day.
 */
const lateInTheDay = Date.parse('2026-05-01T23:59:59-03:00');

it.each<[BankDate, string]>([
  [lateInTheDay, '23:59'],
  [String(lateInTheDay), '23:59'],
  [{ date: lateInTheDay }, '23:59'],
  [{ date: null, string: '2026-05-01T08:53:00' }, '08:53'],
  ['2026-05-02T01:30:00.000+0000', '22:30'],
  ['01/05/2026 08:53', '08:53'],
  ['2026-05-01', '00:00'],
  ['20260501', '00:00'],
])('%j is the first of May in Buenos Aires, at %s', (moment, time) => {
  expect([dayOf(moment), formatDay(moment), timeOf(moment)]).toEqual(['2026-05-01', '01/05/2026', time]);
});

// 1e20 is a number, but beyond the range of `Date`, so it becomes NaN. Unreadable texts are shown
// as given, other values as the empty text.
it.each<[unknown, string]>([
  [null, ''],
  [{}, ''],
  [true, ''],
  [NaN, ''],
  [1e20, ''],
  ['ayer', 'ayer'],
  ['31/02/2026', '31/02/2026'],
  ['2026-13-01', '2026-13-01'],
])('%j is no day, and shows as %j', (given, shown) => {
  const moment = given as BankDate;
  expect([dayOf(moment), timeOf(moment), formatDay(moment)]).toEqual(['', '', shown]);
});

it('a day starts and ends in Buenos Aires', () => {
  expect(instantOf('2026-05-01')).toBe(Date.parse('2026-05-01T03:00:00Z'));
  // In UTC the new year has already begun, at 02:30.
  vi.useFakeTimers({ now: Date.parse('2026-12-31T23:30:00-03:00') });
  expect(today()).toBe('2026-12-31');
});

it('days and months are counted over the ends of months', () => {
  expect(addDays('2026-12-31', 60)).toBe('2027-03-01');
  expect(daysBetween('2026-12-31', '2027-03-01')).toBe(60);
  // Day 0 of March is 28 February, and the smaller of 31 and 28 is kept.
  expect(addMonths('2026-12-31', 2)).toBe('2027-02-28');
  expect(addMonths('2026-01-15', -1)).toBe('2025-12-15');
});
