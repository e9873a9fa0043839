import { foundNothing } from '../../core/http/outcome';

export type List<T> = readonly T[] | null | undefined;

/** Of a list within an answer, which may be absent. A copy, to sort at will. */
export const rows = <T>(list: List<T>): T[] => (Array.isArray(list) ? list.filter(Boolean) : []);

/** Of a request for a list: code -4 and an answer without it mean that there is nothing. */
export const lista = <T>(pedido: Promise<List<T>>): Promise<T[]> =>
  pedido.then(rows, (failure) => (foundNothing(failure) ? [] : Promise.reject(failure)));
