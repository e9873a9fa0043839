import { foundNothing } from '../core/http/outcome';
import { errorGenerico } from '../core/modo/error-generico';
import { whileShown } from '../core/while-shown';
import { rows } from '../shared/list/rows';

/** For a wallet screen, while it is being built: goes on with an answer, and ends on the error screen without one. */
export function alResponder(): <T>(pedido: Promise<T>, seguir: (respuesta: T) => void) => Promise<void> {
  const shown = whileShown();
  const error = errorGenerico();
  return (pedido, seguir) => shown(pedido).then(seguir).catch(error);
}

/** Code -4 and an answer without its list mean that there is nothing. */
export function lista<T>(pedido: Promise<T[] | undefined>): Promise<T[]> {
  return pedido.then(rows, (failure) => (foundNothing(failure) ? [] : Promise.reject(failure)));
}
