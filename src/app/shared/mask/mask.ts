import type { MaskitoOptions } from '@maskito/core';
import { soloDigitos } from '../textos';

/**
 * "39/19/2999": 9 takes any digit and another digit those up to it, "?" makes the place before it optional, and what
 * else stands there is put in while typing.
 */
export function maskOf(pattern: string): MaskitoOptions {
  const places = pattern.match(/.\??/g) ?? [];
  const digits = places.filter((place) => /\d/.test(place)).length;
  return {
    // An optional place is there once the digits typed need it.
    mask: ({ value }) => {
      let unused = digits - soloDigitos(value).length;
      return places
        .filter((place) => place.length === 1 || unused-- <= 0)
        .map(([place]) => (/\d/.test(place) ? new RegExp(`[0-${place}]`) : place));
    },
  };
}
