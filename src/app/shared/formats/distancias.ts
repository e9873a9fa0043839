import { Pipe, PipeTransform } from '@angular/core';
import { List, rows } from '../list/rows';

/** A distance as it is read: "350m", "1.20km". */
export const convertDistanceFilter = (metres: number): string =>
  Number.isNaN(parseFloat(String(metres))) ? '' : metres < 1000 ? `${metres}m` : `${(metres / 1000).toFixed(2)}km`;

/** The points within the given number of kilometres. */
export function calculateDistanceFilter<T extends { distance?: number }>(points: List<T>, km: number | string): T[] {
  return rows(points).filter(({ distance }) => typeof distance === 'number' && distance < Number(km) * 1000);
}

@Pipe({ name: 'convertDistanceFilter' })
export class ConvertDistancePipe implements PipeTransform {
  readonly transform = convertDistanceFilter;
}
