import { maskitoTransform } from '@maskito/core';
import { expect, it } from 'vitest';
import { maskOf } from './mask';

it.each([
  ['39/19/2999', '31121984', '31/12/1984'],
  ['39/19/2999', '41112', '11/12'],
  ['19/99', '0728', '07/28'],
  ['9?9.999.999', '1234567', '1.234.567'],
  ['9?9.999.999', '123456789', '12.345.678'],
  ['9?9?9', '7', '7'],
  ['9?9?9', '12a34', '123'],
])('the mask %s makes %s %s', (pattern, typed, shown) => expect(maskitoTransform(typed, maskOf(pattern))).toBe(shown));
