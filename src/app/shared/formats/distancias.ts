import { Pipe, PipeTransform } from '@angular/core';
import { Lista, itemsDe } from '../list/listas';

/** A distance as it is read: "350m", "1.20km". */
export const convertDistanceFilter = (metres: number): string =>
  Number.isNaN(parseFloat(String(metres))) ? '' : metres < 1000 ? `${metres}m` : `${(metres / 1000).toFixed(2)}km`;

/** The points within the given number of kilometres. */
export function calculateDistanceFilter<T extends { distance?: number }>(points: Lista<T>, km: number | string): T[] {
  return itemsDe(points).filter(({ distance }) => typeof distance === 'number' && distance < Number(km) * 1000);
}

@Pipe({ name: 'convertDistanceFilter' })
export class ConvertDistancePipe implements PipeTransform {
  readonly transform = convertDistanceFilter;
}
