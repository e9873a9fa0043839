import { List, rows } from '../list/rows';

/** The activities of a sector. */
export function ciiuuSectorFilter<T extends { ciiuCodigo: string }>(activities: List<T>, sector: string): T[] {
  return rows(activities).filter(({ ciiuCodigo }) => String(ciiuCodigo ?? '').includes(sector));
}

export const arrayOfIds = <T>(records: List<{ id: T }>): T[] => rows(records).map(({ id }) => id);
