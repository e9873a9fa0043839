import { expect, it } from 'vitest';
import { formatCents, toCents } from './money';

it.each([
  ['1.234,56', 123456],
  ['0,07', 7],
  ['-12.000,10', -1200010],
  ['10.000', 1000000],
  ['1500.50', 150050],
  ['0.500', 50],
  ['(1500.5)', -150050],
  [1234.57, 123457],
  [1.005, 101],
  [0.1 + 0.2, 30],
])('%s is %i cents', (amount, cents) => expect(toCents(amount)).toBe(cents));

it.each([
  [123456789, '1.234.567,89'],
  [5, '0,05'],
  [-100000, '-1.000,00'],
])('%i cents show as %s', (cents, text) => expect(formatCents(cents)).toBe(text));

it.each([null, undefined, '', ' ', '-', 'N/D', '0x10', '1,2,3', Infinity])('%j is no amount, and never shows as zero', (amount) => {
  expect(formatCents(toCents(amount))).toBe('');
});
