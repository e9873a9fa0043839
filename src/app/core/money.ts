/** Money is counted in whole cents: fractions are neither added nor compared. */

/** Of a number, or of a text as the bank sends it: "1.234,56", "1234.56", and "(1234.56)" below zero. NaN where it is no amount. */
export function toCents(amount: string | number | null | undefined): number {
  const value = typeof amount === 'string' ? read(amount.trim()) : amount;
  return Number.isFinite(value) ? Math.round(Number((value! * 100).toFixed(4))) : NaN;
}

/** With a comma, points group thousands. Without one a point is the decimal mark, unless there are several. */
function read(text: string): number {
  const plain = plainNumber(text.replace(/^\((.*)\)$/, '-$1'));
  return /^[+-]?[\d.]+$/.test(plain) ? Number(plain) : NaN;
}

/** A number as the bank sends it, with a decimal point and nothing else between its digits: it goes back so. */
export const plainNumber = (text: string): string => (/,|\..*\./.test(text) ? text.replaceAll('.', '').replace(',', '.') : text);

const CURRENCY = /^(u\$[sd]|us\$|usd|ars|\$)/i;

/** What a customer enters as an amount, without its currency and its blanks. */
export const bareAmount = (text: string): string => text.replace(/\s/g, '').replace(CURRENCY, '');

/**
 * What a customer means by it: a comma is the decimal mark; a point groups thousands where three digits follow it, and is
 * the decimal mark otherwise. Nothing where it can't be told.
 */
export function readTyped(text: string): { whole: string; cents: string } | undefined {
  const [, whole = '', cents = ''] = /^([1-9]\d{0,2}(?:\.\d{3})+|\d*)(?:[.,](\d{0,2}))?$/.exec(bareAmount(text)) ?? [];
  return whole || cents ? { whole: whole.replaceAll('.', ''), cents } : undefined;
}

/** As the bank shows it: "1.234,56". What is no amount shows as nothing, never as zero. */
export function formatCents(cents: number): string {
  if (!Number.isFinite(cents)) return '';
  const [whole, fraction] = (Math.abs(cents) / 100).toFixed(2).split('.');
  return `${cents < 0 ? '-' : ''}${grouped(whole)},${fraction}`;
}

/** The same of an amount that was not counted yet, in any form that `toCents` reads. */
export const formatAmount = (amount: string | number | null | undefined): string => formatCents(toCents(amount));

/** Where cents don't count: "$ 1.234". */
export const formatWholePesos = (pesos: number | bigint): string => `$ ${grouped(String(pesos))}`;

const grouped = (digits: string) => digits.replace(/\B(?=(\d{3})+$)/g, '.');
