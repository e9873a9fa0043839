/*
 * Pairs telephones as people write them with the digits that `telefonoDe` must return.
 */
import { expect, it } from 'vitest';
import { telefonoDe } from './textos';

// For example, "0341 15 555-0123" loses its 0 and becomes 341155550123. Those 12 digits mean that
// a 15 follows the area, and without it 3415550123 remains.
it.each([
  ['+54 9 341 555-0123', '3415550123'],
  ['+54 341 555-0123', '3415550123'],
  ['0341 15 555-0123', '3415550123'],
  ['011 15 1234-5678', '1112345678'],
  ['(0341)', '341'],
  ['15 555-0123', '5550123'],
  ['555-0123', '5550123'],
  ['341 555-01234', '34155501234'],
])('the telephone "%s" is %s', (escrito, numero) => expect(telefonoDe(escrito)).toBe(numero));
