import { formatISO } from 'date-fns';

/** A day is the text "YYYY-MM-DD": it belongs to no time zone, and compares like any text. */
export const toDia = (date: Date): string => formatISO(date, { representation: 'date' });

/** As it is shown: "31/12/2026". */
export const formatDia = (dia: string): string => dia.split('-').reverse().join('/');
