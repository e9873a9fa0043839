import type { MaskitoOptions } from '@maskito/core';
import { sinCifras } from '../form/aviso';
import { soloDigitos } from '../textos';

/**
 * "99/99/9999": 9 takes any digit, "?" makes the place before it optional, and what else stands there is put in while
 * typing. Whether the digits make sense is told, not prevented: else none of them could be corrected. A key in a full field
 * takes the next digit's place. What is pasted and has more digits than places is not cut to another number: nothing of it
 * stays, and `tell` has the word.
 */
export function maskOf(pattern: string, tell?: (text: string | undefined) => void): MaskitoOptions {
  const places = pattern.match(/.\??/g) ?? [];
  const digits = places.filter((place) => place.startsWith('9')).length;
  let shown = '';

  return {
    overwriteMode: ({ value }) => (soloDigitos(value).length === digits ? 'replace' : 'shift'),
    preprocessors: [
      ({ elementState, data }, action) => {
        const { value, selection } = elementState;
        if (action === 'deleteBackward' || action === 'deleteForward') {
          tell?.(undefined);
          return { elementState, data };
        }
        // What was typed is judged once more when it stands there.
        if (action === 'validation' && value === shown) return { elementState, data };
        const kept = data ? value.slice(0, selection[0]) + value.slice(selection[1]) : value;
        const completed = complete(pattern, kept + data);
        const tooLong = data.length !== 1 && completed.length > digits;
        tell?.(tooLong ? `Ingresar hasta ${digits} dígitos` : sinCifras(kept + data));
        if (tooLong) return { elementState: { value: '', selection: [0, 0] }, data: '' };
        if (data && selection[0] < kept.length) return { elementState, data };
        // The zeros come with what is typed at the end, or with the whole text.
        if (data) return { elementState: { value: '', selection: [0, 0] }, data: completed };
        return { elementState: { value: completed, selection: [completed.length, completed.length] }, data };
      },
    ],
    postprocessors: [
      (elementState) => {
        shown = elementState.value;
        return elementState;
      },
    ],
    // An optional place is there once the digits typed need it.
    mask: ({ value }) => {
      let unused = digits - soloDigitos(value).length;
      return places.filter((place) => place.length === 1 || unused-- <= 0).map(([place]) => (place === '9' ? /\d/ : place));
    },
  };
}

/** The digits of a date, in which a day or a month may have come as one, "5/6/1980", and the year of an expiry as four. */
function complete(pattern: string, text: string): string {
  if (!pattern.includes('/')) return soloDigitos(text);
  const expiry = pattern === '99/99';
  const whole = expiry ? text.replace(/^(\d\d?)\D+20(\d\d?)$/, '$1/$2') : text;
  const digits = [...soloDigitos(whole.replace(/\b\d(?=[/.-])/g, '0$&'))];
  // A 4 begins no day, and a 2 no month.
  [...(expiry ? '1' : '31')].forEach((highest, pair) => {
    if (digits[2 * pair] > highest) digits.splice(2 * pair, 0, '0');
  });
  return digits.join('');
}
