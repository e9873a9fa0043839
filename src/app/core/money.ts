/** Money is counted in whole cents: fractions are neither added nor compared. */

/** Of a number, or of a text as the bank shows it: "1.234,56". NaN where it is no amount. */
export function toCents(amount: string | number): number {
  if (typeof amount === 'string') amount = Number(amount.replaceAll('.', '').replace(',', '.') || NaN);
  return Math.round(Number((amount * 100).toFixed(4)));
}

/** As the bank shows it: "1.234,56". */
export function formatCents(cents: number): string {
  const [whole, fraction] = (Math.abs(cents) / 100).toFixed(2).split('.');
  return `${cents < 0 ? '-' : ''}${whole.replace(/\B(?=(\d{3})+$)/g, '.')},${fraction}`;
}
