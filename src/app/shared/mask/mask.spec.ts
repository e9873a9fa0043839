/*
 * Sends whole texts through the options of `maskOf`, without typing key by key, so missing zeros
 * are added and surplus digits empty the field.
 */
import { maskitoTransform } from '@maskito/core';
import { expect, it } from 'vitest';
import { maskOf } from './mask';

it.each([
  ['99/99/9999', '31121984', '31/12/1984'],
  ['99/99/9999', '41112', '04/11/12'],
  ['99/99/9999', '5/6/1980', '05/06/1980'],
  ['99/99/9999', '15-6-1980', '15/06/1980'],
  ['99/99', '5/28', '05/28'],
  ['99/99', '0728', '07/28'],
  ['9?9.999.999', '1234567', '1.234.567'],
  ['9?9.999.999', '123456789', ''],
  ['9?9?9', '7', '7'],
  ['9?9?9', '12a3', '123'],
])('the mask %s makes %s %s', (pattern, typed, shown) => expect(maskitoTransform(typed, maskOf(pattern))).toBe(shown));

it('the caret stays at the end of a date whose month got its zero', () => {
  // The added zero moves the 6 from index 3 to 4, so a caret left at 4 would stand before it.
  const shown = maskitoTransform({ value: '15/6', selection: [4, 4] }, maskOf('99/99/9999'));
  expect(shown).toEqual({ value: '15/06', selection: [5, 5] });
});
