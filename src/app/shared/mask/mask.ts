import type { MaskitoOptions } from '@maskito/core';
import { soloDigitos } from '../textos';

/**
 * "39/19/2999": 9 takes any digit and another digit those up to it, "?" makes the place before it optional, and what
 * else stands there is put in while typing. A paste that has more digits than places is not cut to another number: nothing
 * of it stays, and `tell` has the word.
 */
export function maskOf(pattern: string, tell?: (text: string | undefined) => void): MaskitoOptions {
  const places = pattern.match(/.\??/g) ?? [];
  const digits = places.filter((place) => /\d/.test(place)).length;
  return {
    preprocessors: [
      ({ elementState, data }) => {
        // A key too many, which some keyboards send with the whole text, is only passed over.
        const tooLong = soloDigitos(data).length > digits || soloDigitos(elementState.value).length > digits + 1;
        tell?.(tooLong ? `Ingrese hasta ${digits} dígitos` : undefined);
        return tooLong ? { elementState: { value: '', selection: [0, 0] }, data: '' } : { elementState, data };
      },
    ],
    // An optional place is there once the digits typed need it.
    mask: ({ value }) => {
      let unused = digits - soloDigitos(value).length;
      return places
        .filter((place) => place.length === 1 || unused-- <= 0)
        .map(([place]) => (/\d/.test(place) ? new RegExp(`[0-${place}]`) : place));
    },
  };
}
