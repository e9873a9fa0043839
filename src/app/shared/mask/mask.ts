import type { MaskitoOptions } from '@maskito/core';
import { sinCifras } from '../form/aviso';
import { soloDigitos } from '../textos';

/**
 * Options for a pattern such as "99/99/9999": "9" is any digit, "?" makes the place before it optional, and other characters
 * are inserted during typing. An impossible date is not prevented, so that any of its digits can be corrected.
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
        // Maskito runs this again on the typed text, which was checked already.
        if (action === 'validation' && value === shown) return { elementState, data };
        const kept = data ? value.slice(0, selection[0]) + value.slice(selection[1]) : value;
        const completed = complete(pattern, kept + data);
        const tooLong = data.length !== 1 && completed.length > digits;
        tell?.(tooLong ? `Ingresar hasta ${digits} dígitos` : sinCifras(kept + data));
        // A pasted number with too many digits is not cut: it would be a different number.
        if (tooLong) return { elementState: { value: '', selection: [0, 0] }, data: '' };
        if (data && selection[0] < kept.length) return { elementState, data };
        // Add missing zeros after typing at the end, or when the whole text is set at once, but not after typing in the middle.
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
    // An optional place is used only if there are enough digits for it.
    mask: ({ value }) => {
      let unused = digits - soloDigitos(value).length;
      return places.filter((place) => place.length === 1 || unused-- <= 0).map(([place]) => (place === '9' ? /\d/ : place));
    },
  };
}

/** The digits of a date or an expiry. "5/6/1980" gets its zeros, and an expiry keeps two digits of its year. */
function complete(pattern: string, text: string): string {
  if (!pattern.includes('/')) return soloDigitos(text);
  const expiry = pattern === '99/99';
  const whole = expiry ? text.replace(/^(\d\d?)\D+20(\d\d?)$/, '$1/$2') : text;
  const digits = [...soloDigitos(whole.replace(/\b\d(?=[/.-])/g, '0$&'))];
  // A day cannot start with 4, nor a month with 2: add the zero.
  [...(expiry ? '1' : '31')].forEach((highest, pair) => {
    if (digits[2 * pair] > highest) digits.splice(2 * pair, 0, '0');
  });
  return digits.join('');
}
