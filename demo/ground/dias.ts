/** The bank's calendar. A day is a text in Buenos Aires time, "2026-12-24"; an instant is a number of epoch milliseconds. */
export { formatDay } from '../../src/app/shared/calendar/dates';

const MS_DIA = 86_400_000;

const reloj = (momento: number) => new Date(momento - 3 * 3_600_000).toISOString().slice(0, 19);

/** The day of an instant, given as number or text. Don't use it for payment dates: their day is the text before the "T". */
export function diaDe(momento: number | string): string {
  if (/^\d{4}-\d\d-\d\d$/.test(String(momento))) return String(momento);
  return reloj(new Date(Number(momento) || momento).getTime()).slice(0, 10);
}

export const hoy = (): string => diaDe(Date.now());

export const instante = (dia: string, hora = '00:00'): number => Date.parse(`${dia}T${hora}-03:00`);

/** The day that is `dias` days after today, or after `desde`: `dia(-1)` is yesterday. */
export const dia = (dias: number, desde = hoy()): string => diaDe(instante(desde) + dias * MS_DIA);

/** An instant in the form that some answers have: a number and a text. */
export const fechaServidor = (momento: number) => ({ date: momento, string: reloj(momento) });

const feriados = ['01-01', '03-24', '04-02', '05-01', '05-25', '06-20', '07-09', '08-17', '10-12', '12-08', '12-25'];

export const esFeriado = (dia: string): boolean => feriados.includes(dia.slice(5));

export const esHabil = (dia: string): boolean => !esFeriado(dia) && new Date(dia).getUTCDay() % 6 !== 0;

/** Returns `desde` if it is a working day, otherwise the next working day. */
export const diaHabil = (desde = hoy()): string => (esHabil(desde) ? desde : diaHabil(dia(1, desde)));
