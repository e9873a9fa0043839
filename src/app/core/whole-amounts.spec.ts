/*
 * Checks where `wholeAmounts` forbids a line break, writing the no-break space as `~` and the word
 * joiner as `|` to make them visible.
 */
import { expect, it } from 'vitest';
import { wholeAmounts } from './whole-amounts';

it.each([
  ['Desde $ 1.500,50 hasta U$S 20', 'Desde $~1.500,50 hasta U$S~20'],
  ['$ -5,00, o -U$S 5,00 - 42,5 %', '$~-5,00, o -|U$S~5,00 - 42,5~%'],
  ['CA$ 947-001 y CAU$S 947-002', 'CA$ 947-001 y CAU$S 947-002'],
])('"%s" ends no line within an amount', (text, whole) =>
  expect(wholeAmounts(text).replaceAll('\u00a0', '~').replaceAll('\u2060', '|')).toBe(whole),
);
