import type { MaskitoOptions } from '@maskito/core';
import { sinCifras } from '../form/aviso';
import { soloDigitos } from '../textos';

/**
 * "39/19/2999": 9 takes any digit and another digit those up to it, "?" makes the place before it optional, and what
 * else stands there is put in while typing. A paste that has more digits than places is not cut to another number: nothing
 * of it stays, and `tell` has the word. `before` is how many digits stood there.
 */
export function maskOf(pattern: string, tell?: (text: string | undefined) => void, before = { digits: 0 }): MaskitoOptions {
  const places = pattern.match(/.\??/g) ?? [];
  const digits = places.filter((place) => /\d/.test(place)).length;
  return {
    preprocessors: [
      ({ elementState, data }) => {
        // A key too many, which some keyboards send with the whole text, is only passed over.
        const room = digits + Number(before.digits === digits);
        const tooLong = soloDigitos(data).length > digits || soloDigitos(elementState.value).length > room;
        tell?.(tooLong ? `Ingrese hasta ${digits} dígitos` : sinCifras(elementState.value + data));
        if (tooLong) return { elementState: { value: '', selection: [0, 0] }, data: '' };
        // The zeros come with what is typed at the end, or with the whole text.
        const { value, selection } = elementState;
        const kept = data ? value.slice(0, selection[0]) + value.slice(selection[1]) : value;
        const completed = withZeros(pattern, kept + data);
        const changesWithin = data && selection[0] < kept.length;
        if (changesWithin || completed === soloDigitos(kept + data)) return { elementState, data };
        if (data) return { elementState: { value: '', selection: [0, 0] }, data: completed };
        return { elementState: { value: completed, selection: [completed.length, completed.length] }, data };
      },
    ],
    postprocessors: [
      (elementState) => {
        before.digits = soloDigitos(elementState.value).length;
        return elementState;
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

/** The digits of a date, in which a day or a month may have come as one: "5/6/1980", or a 4 that no day begins with. */
function withZeros(pattern: string, text: string): string {
  if (!pattern.includes('/')) return soloDigitos(text);
  const digits = [...soloDigitos(text.replace(/\b\d(?=[/.-])/g, '0$&'))];
  // Days and months come first, each followed by its slash.
  [...pattern.matchAll(/([13])9\//g)].forEach(([, highest], pair) => {
    if (digits[2 * pair] > highest) digits.splice(2 * pair, 0, '0');
  });
  return digits.join('');
}
