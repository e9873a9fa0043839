import { Pipe, PipeTransform } from '@angular/core';
import { BankDate, dayOf, formatDay, timeOf } from '../calendar/dates';
import { given } from './given';

const months = 'Enero Febrero Marzo Abril Mayo Junio Julio Agosto Septiembre Octubre Noviembre Diciembre'.split(' ');

/** The name of a month from 1 to 12. */
export const monthName = given((month) => months[Number(month) - 1] ?? '');

/** "05 de Marzo de 2026", from any of the bank's date formats. An unreadable text stays unchanged. */
export function capitalizeDate(value: BankDate): string {
  const [year, month, day] = dayOf(value).split('-');
  return day ? `${day} de ${monthName(month)} de ${year}` : formatDay(value);
}

/** "24/12/2026", from any of the bank's date formats. */
@Pipe({ name: 'dia' })
export class DiaPipe implements PipeTransform {
  readonly transform = formatDay;
}

/** "08:53", in Buenos Aires. */
@Pipe({ name: 'hora' })
export class HoraPipe implements PipeTransform {
  readonly transform = timeOf;
}
