/**
 * A day is a text, "2026-12-24", and so has no time zone. The bank's days and hours are those of Buenos Aires,
 * wherever the device is.
 */

/**
 * A moment in any of the bank's forms: epoch milliseconds, also as text; "2026-12-24", "20261224" or "24/12/2026", perhaps with
 * a time of day; or an object with both.
 */
export type BankDate = Date | number | string | { date?: number | string | null; string?: string | null } | null | undefined;

const clock = new Intl.DateTimeFormat('sv-SE', { timeZone: 'America/Argentina/Buenos_Aires', dateStyle: 'short', timeStyle: 'medium' });
const words = new Intl.DateTimeFormat('es-AR', { timeZone: 'UTC', dateStyle: 'full' });
const DAY = 86_400_000;

/** A moment in epoch milliseconds, for sorting. A day without a time gives its start, and an unreadable text NaN. */
export function instantOf(moment: BankDate): number {
  if (typeof moment === 'string') return instantOfText(moment.trim());
  if (typeof moment === 'number' || moment instanceof Date) return new Date(moment).getTime();
  return moment ? instantOf(moment.date) || instantOf(moment.string) : NaN;
}

function instantOfText(text: string): number {
  const iso = text.replace(/^(\d\d)\/(\d\d)\/(\d{4})/, '$3-$2-$1').replace(/^(\d{4})\/?(\d\d)\/?(\d\d)$/, '$1-$2-$3');
  if (/^\d{9,}$/.test(iso)) return instantOf(Number(iso));
  const [, day, time = '00:00', zone = '-03:00'] = /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d[\d:.]*) ?(Z|[+-]\d\d:?\d\d)?)?$/.exec(iso) ?? [];
  // `Date` would read 31 February as a day of March.
  return day && addDays(day, 0) === day ? Date.parse(`${day}T${time}${zone.replace(/(\d\d)(\d\d)/, '$1:$2')}`) : NaN;
}

/** "2026-12-24 08:53:07", or the empty text. */
function onTheClock(moment: BankDate): string {
  const instant = instantOf(moment);
  return Number.isNaN(instant) ? '' : clock.format(instant);
}

/** The day of a moment; empty where it can't be read. */
export const dayOf = (moment: BankDate): string => onTheClock(moment).slice(0, 10);

/** "08:53", or "08:53:07". Empty where it can't be read. */
export const timeOf = (moment: BankDate, { seconds = false } = {}): string => onTheClock(moment).slice(11, seconds ? 19 : 16);

export const today = (): string => dayOf(new Date());

/** The day as screens show it: "24/12/2026". An unreadable text stays unchanged. */
export function formatDay(moment: BankDate): string {
  return dayOf(moment).split('-').reverse().join('/') || (typeof moment === 'string' ? moment : '');
}

/** "jueves, 24 de diciembre de 2026". Empty where it can't be read. */
export function dayInWords(moment: BankDate): string {
  const day = dayOf(moment);
  return day && words.format(midnight(day));
}

/** The day as some requests need it: "20261224". */
export const compactDay = (moment: BankDate): string => dayOf(moment).replaceAll('-', '');

/** The form in which a payment's date is sent: "2026-12-24T00:00:00.000Z". It is midnight in UTC, not in Buenos Aires. */
export const paymentDay = (day: string): string => `${day}T00:00:00.000Z`;

const midnight = (day: string) => new Date(`${day}T00:00:00Z`);
const asDay = (date: Date) => date.toJSON()?.slice(0, 10) ?? '';

/** The day in UTC, for the few answers in which the bank means UTC. Empty if it can't be read. */
export const utcDayOf = (moment: BankDate): string => asDay(new Date(instantOf(moment)));

export const addDays = (day: string, days: number): string => asDay(new Date(midnight(day).getTime() + days * DAY));

/** The same day of another month, or the last day of a shorter one. */
export function addMonths(day: string, months: number): string {
  const date = midnight(day);
  const dayOfMonth = date.getUTCDate();
  date.setUTCMonth(date.getUTCMonth() + months + 1, 0);
  date.setUTCDate(Math.min(dayOfMonth, date.getUTCDate()));
  return asDay(date);
}

/** Negative when `to` is the earlier one. */
export const daysBetween = (from: string, to: string): number => (midnight(to).getTime() - midnight(from).getTime()) / DAY;
