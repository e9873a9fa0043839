/*
 * Checks that a misspelt domain yields a corrected address, and that a correct, unfamiliar or
 * absent domain yields no suggestion.
 */
import { expect, it } from 'vitest';
import { suggestEmail } from './suggest-email';

it.each([
  ['ana@gmial.com', 'ana@gmail.com'],
  ['ana@fibertl.com.ar', 'ana@fibertel.com.ar'],
  ['ana@gmail.com', undefined],
  ['ana@lacooperativa.coop', undefined],
  ['ana@molinos.com.ar', undefined],
  ['ana', undefined],
])('for %s suggests %s', async (email, suggested) => expect(await suggestEmail(email)).toBe(suggested));
