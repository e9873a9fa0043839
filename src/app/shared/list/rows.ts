import { foundNothing } from '../../core/http/outcome';

export type List<T> = readonly T[] | null | undefined;

/** What a list within a record holds, which may be absent. A copy, to sort at will. */
export const rows = <T>(list: List<T>): T[] => (Array.isArray(list) ? list.filter(Boolean) : []);

/** What was asked for as a list. Where something else came, nobody knows that there is nothing. */
export function listaDe<T>(list: List<T>): T[] {
  if (list && !Array.isArray(list)) throw new Error('The answer is no list');
  return rows(list);
}

/** Where the customer looks for an operation whose answer got lost, no answer at all is no proof that it wasn't done. */
export function respondida<T>(respuesta: T): NonNullable<T> {
  if (respuesta == null) throw new Error('There is no answer');
  return respuesta;
}

/** What a request for a list brings: code -4 and an answer without it mean that there is nothing. */
export const pedirLista = <T>(pedido: Promise<List<T>>): Promise<T[]> =>
  pedido.then(listaDe, (failure) => (foundNothing(failure) ? [] : Promise.reject(failure)));
