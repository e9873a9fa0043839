import { foundNothing } from '../../core/http/outcome';

export type Lista<T> = readonly T[] | null | undefined;

/** Copies a list that may be missing in a record; the copy can be sorted freely. */
export const itemsDe = <T>(list: Lista<T>): T[] => (Array.isArray(list) ? list.filter(Boolean) : []);

/** The list of an answer, empty if it is missing. Throws if the answer is something else: that must not look like an empty list. */
export function listaDe<T>(list: Lista<T>): T[] {
  if (list && !Array.isArray(list)) throw new Error('The answer is no list');
  return itemsDe(list);
}

/**
 * Throws if there is no answer. For screens where the customer looks for an operation whose result is unknown: an empty list
 * would mean that it was not done.
 */
export function exigirRespuesta<T>(respuesta: T): NonNullable<T> {
  if (respuesta == null) throw new Error('There is no answer');
  return respuesta;
}

/** The list of a request. Code -4 and an answer without a list give an empty one. */
export const leerLista = <T>(pedido: Promise<Lista<T>>): Promise<T[]> =>
  pedido.then(listaDe, (failure) => (foundNothing(failure) ? [] : Promise.reject(failure)));
