/*
 * Checks which typed texts pass as birth dates and card expiries. Only the form and the ranges
 * count, so 31 February passes.
 */
import { expect, it } from 'vitest';
import { isBirthDate, isExpiry } from './typed-date';

it.each([
  ['31/02/1980', true],
  ['01/12/1900', true],
  ['01/12/1899', false],
  ['00/01/1980', false],
  ['32/01/1980', false],
  ['01/00/1980', false],
  ['01/13/1980', false],
  ['01/01/198', false],
])('%s can be a birth date: %s', (text, valid) => expect(isBirthDate(text)).toBe(valid));

// "01/20" passes because nothing is compared with the current day; "12/00" fails on the year.
it.each([
  ['12/25', true],
  ['01/20', true],
  ['13/25', false],
  ['00/25', false],
  ['12/00', false],
  ['12/2', false],
])('%s can be an expiry: %s', (text, valid) => expect(isExpiry(text)).toBe(valid));
