/**
 * A day is a text, "2026-12-24", and so has no time zone. The bank's days are those of Buenos Aires, wherever the
 * device is.
 */
const calendar = new Intl.DateTimeFormat('sv-SE', {
  timeZone: 'America/Argentina/Buenos_Aires',
  year: 'numeric',
  month: '2-digit',
  day: '2-digit',
});

/** The day of an instant; epoch milliseconds may come as text. */
export const dayOf = (instant: Date | number | string): string => calendar.format(typeof instant === 'string' ? Number(instant) : instant);

export const today = (): string => dayOf(new Date());

export function addDays(day: string, days: number): string {
  const date = new Date(`${day}T00:00:00Z`);
  date.setUTCDate(date.getUTCDate() + days);
  return date.toISOString().slice(0, 10);
}

/** As it is shown: "24/12/2026". */
export const formatDay = (day: string): string => day.split('-').reverse().join('/');
