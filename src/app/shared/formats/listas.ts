/*
 * Reads lists through `itemsDe` and picks records or ids from them, keeping their order.
 */
import { Lista, itemsDe } from '../list/listas';

/** The activities of a sector. */
export function ciiuuSectorFilter<T extends { ciiuCodigo: string }>(activities: Lista<T>, sector: string): T[] {
  // A missing code counts as empty text. The sector may stand anywhere in the code, and an empty
  // sector keeps every activity.
  return itemsDe(activities).filter(({ ciiuCodigo }) => String(ciiuCodigo ?? '').includes(sector));
}

export const arrayOfIds = <T>(records: Lista<{ id: T }>): T[] => itemsDe(records).map(({ id }) => id);
