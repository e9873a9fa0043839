/** Money is counted in whole cents: fractions are neither added nor compared. */

type Figure = string | number | null | undefined;

/** Reads an amount: a number, or a text as the bank writes it, with or without cents: "1.234,56", "15.000", "1234.56", "(1.234,56)". */
export const readAmount = (amount: Figure): number => (typeof amount === 'string' ? numberOf(plainAmount(amount)) : (amount ?? NaN));

/** Reads a quote, a rate, a fund's units, or any number from the wallet. In these a single point is always the decimal mark. */
export const readDecimal = (value: Figure): number => (typeof value === 'string' ? numberOf(plainDecimal(value)) : (value ?? NaN));

/** NaN if the value is not an amount. */
export function toCents(amount: Figure): number {
  const value = readAmount(amount);
  return Number.isFinite(value) ? Math.round(Number((value * 100).toFixed(4))) : NaN;
}

/**
 * Converts what `readDecimal` reads to the form that the bank accepts: digits with a decimal point. Any other text may lose
 * its blanks and currency, but never becomes a number.
 */
export const plainDecimal = (text: string): string => (/^[^.,]*\.[^.,]*$/.test(text) ? bareAmount(text) : plainAmount(text));

/** Points group thousands and the comma is the decimal mark, unless only the other way round makes sense. */
function plainAmount(text: string): string {
  const bare = bareAmount(text);
  if (/^[+-]?([\d.]*,\d*|\d+|[1-9]\d{0,2}(\.\d{3})+)$/.test(bare)) return bare.replaceAll('.', '').replace(',', '.');
  return /^[+-]?([\d,]*\.\d*|[1-9]\d{0,2}(,\d{3})+)$/.test(bare) ? bare.replaceAll(',', '') : text;
}

const numberOf = (plain: string) => (/^[+-]?[\d.]+$/.test(plain) ? Number(plain) : NaN);

const CURRENCY = /^([+-]?)(u\$[sd]|us\$|usd|ars|\$)/i;

/** Removes the currency and all blanks, and writes "(5)" as "-5". */
export const bareAmount = (text: string): string =>
  text
    .replace(/\s/g, '')
    .replace(/^\((.*)\)$/, '-$1')
    .replace(CURRENCY, '$1');

/**
 * Reads a typed amount: a comma is the decimal mark; a point groups thousands if three digits follow it, and is the decimal
 * mark otherwise. `undefined` if the meaning is not clear.
 */
export function readTyped(text: string): { whole: string; cents: string } | undefined {
  const [, whole = '', cents = ''] = /^([1-9]\d{0,2}(?:\.\d{3})+|\d*)(?:[.,](\d{0,2}))?$/.exec(bareAmount(text)) ?? [];
  return whole || cents ? { whole: whole.replaceAll('.', ''), cents } : undefined;
}

/** Adds the points between the thousands to a typed whole part. */
export const groupWhole = (whole: string): string => whole && grouped(String(Number(whole)));

/** Formats cents as the bank does: "1.234,56". An invalid amount gives an empty text, never a zero. */
export function formatCents(cents: number): string {
  if (!Number.isFinite(cents)) return '';
  const [whole, fraction] = (Math.abs(cents) / 100).toFixed(2).split('.');
  return `${cents < 0 ? '-' : ''}${grouped(whole)},${fraction}`;
}

/** Like `formatCents`, for an amount in any form that `toCents` reads. */
export const formatAmount = (amount: Figure): string => formatCents(toCents(amount));

/** Formats an amount for a request to the bank: "1234.50". */
export const amountToSend = (amount: Figure): string => plainDecimal(formatAmount(amount));

/** Formats a whole amount, without cents: "$ 1.234". */
export const formatWholePesos = (pesos: number | bigint): string => `$ ${grouped(String(pesos))}`;

const grouped = (digits: string) => digits.replace(/\B(?=(\d{3})+$)/g, '.');
