import { Pipe, PipeTransform } from '@angular/core';
import { BankDate, dayOf, formatDay } from '../calendar/dates';
import { given } from './given';

const months = 'Enero Febrero Marzo Abril Mayo Junio Julio Agosto Septiembre Octubre Noviembre Diciembre'.split(' ');

/** Of a month from 1 to 12. */
export const monthName = given((month) => months[Number(month) - 1] ?? '');

/** "05 de Marzo de 2026", of a day in any of the bank's forms. Another text stays as it is. */
export function capitalizeDate(value: BankDate): string {
  const [year, month, day] = dayOf(value).split('-');
  return day ? `${day} de ${monthName(month)} de ${year}` : formatDay(value);
}

export const formatRangoPuntos = given((range) => `Rango de puntos entre ${range.replace('-', ' y ')}`);

export const formatTasafilter = (kind: string): string => (kind === 'F' ? 'Fija' : 'Variable');

export const titleCaseFilter = given((text) => text.toLowerCase().replace(/(^| )[^ ]/g, (start) => start.toUpperCase()));

/** Of metres. */
export const convertDistanceFilter = (metres: number): string =>
  Number.isNaN(parseFloat(String(metres))) ? '' : metres < 1000 ? `${metres}m` : `${(metres / 1000).toFixed(2)}km`;

type List<T> = readonly T[] | null | undefined;
/** Of a list within an answer, which may be absent. A copy, to sort at will. */
export const rows = <T>(list: List<T>): T[] => (Array.isArray(list) ? list.filter(Boolean) : []);

/** What lies within so many kilometres. */
export function calculateDistanceFilter<T extends { distance?: number }>(points: List<T>, km: number | string): T[] {
  return rows(points).filter(({ distance }) => typeof distance === 'number' && distance < Number(km) * 1000);
}

/** The activities of a sector. */
export function ciiuuSectorFilter<T extends { ciiuCodigo: string }>(activities: List<T>, sector: string): T[] {
  return rows(activities).filter(({ ciiuCodigo }) => String(ciiuCodigo ?? '').includes(sector));
}

export const arrayOfIds = <T>(records: List<{ id: T }>): T[] => rows(records).map(({ id }) => id);

@Pipe({ name: 'formatRangoPuntos' })
export class FormatRangoPuntosPipe implements PipeTransform {
  readonly transform = formatRangoPuntos;
}

@Pipe({ name: 'convertDistanceFilter' })
export class ConvertDistancePipe implements PipeTransform {
  readonly transform = convertDistanceFilter;
}

@Pipe({ name: 'titleCaseFilter' })
export class TitleCasePipe implements PipeTransform {
  readonly transform = titleCaseFilter;
}
