/** Money is counted in whole cents: fractions are neither added nor compared. */

/** Of a number, or of a text as the bank sends it: "1.234,56", "1234.56", and "(1234.56)" below zero. NaN where it is no amount. */
export function toCents(amount: string | number | null | undefined): number {
  const value = typeof amount === 'string' ? read(amount.trim()) : amount;
  return Number.isFinite(value) ? Math.round(Number((value! * 100).toFixed(4))) : NaN;
}

function read(text: string): number {
  const signed = text.replace(/^\((.*)\)$/, '-$1');
  const pointsAreThousands = signed.includes(',') || /^-?[1-9]\d{0,2}(\.\d{3})+$/.test(signed);
  const plain = pointsAreThousands ? signed.replaceAll('.', '').replace(',', '.') : signed;
  return /^[+-]?[\d.]+$/.test(plain) ? Number(plain) : NaN;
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
