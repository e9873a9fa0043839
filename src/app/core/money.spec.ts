import { expect, it } from 'vitest';
import { amountToSend, formatCents, readDecimal, readTyped, toCents } from './money';

it.each([
  ['1.234,56', 123456],
  ['0,07', 7],
  ['-12.000,10', -1200010],
  ['1.234.567', 123456700],
  ['101.0500', 10105],
  ['15.000', 1500000],
  ['-15.000', -1500000],
  ['0.500', 50],
  ['1234.567', 123457],
  ['1,234.56', 123456],
  ['$ 1.234,56', 123456],
  ['(U$S 1.234)', -123400],
  ['1500.50', 150050],
  ['(1500.5)', -150050],
  [1234.57, 123457],
  [1.005, 101],
  [0.1 + 0.2, 30],
])('%s is %i cents', (amount, cents) => expect(toCents(amount)).toBe(cents));

it.each([
  ['101.050', 101.05],
  [' 0.10 ', 0.1],
  ['1.415,50', 1415.5],
  ['(12.500)', -12.5],
  [101.05, 101.05],
  ['', NaN],
  [null, NaN],
])('a quote of %s is %d', (text, value) => expect(readDecimal(text)).toBe(value));

it.each([
  [123456789, '1.234.567,89'],
  [5, '0,05'],
  [-100000, '-1.000,00'],
])('%i cents show as %s', (cents, text) => expect(formatCents(cents)).toBe(text));

it.each([
  ['1.234.567,80', '1234567.80'],
  ['15.000', '15000.00'],
  [1234.5, '1234.50'],
  [null, ''],
])('%s goes to the bank as "%s"', (amount, text) => expect(amountToSend(amount)).toBe(text));

it.each([null, undefined, '', ' ', '-', 'N/D', '0x10', '1,2,3', Infinity])('%j is no amount, and never shows as zero', (amount) => {
  expect(formatCents(toCents(amount))).toBe('');
});

it.each([
  ['1.500,50', '1500', '50'],
  ['1500,50', '1500', '50'],
  ['1500.50', '1500', '50'],
  ['1.500.50', '1500', '50'],
  ['1.500', '1500', ''],
  ['1.500.000', '1500000', ''],
  ['1500', '1500', ''],
  [' $ 1.500,50 ', '1500', '50'],
  ['U$S 20', '20', ''],
  [',5', '', '5'],
])('a customer who enters "%s" means %s and %s cents', (text, whole, cents) => expect(readTyped(text)).toEqual({ whole, cents }));

it.each(['', ',', '1,500', '1,500.50', '1500.500', '0.500', '1.50,20', '1,2,3', '-5', '1500,505', '15 mil'])(
  '"%s" is not guessed at',
  (text) => expect(readTyped(text)).toBeUndefined(),
);
