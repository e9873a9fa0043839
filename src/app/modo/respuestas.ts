import { errorGenerico } from '../core/modo/error-generico';
import { whileShown } from '../core/while-shown';

/** For a wallet screen, while it is being built: goes on with an answer, and ends on the error screen without one. */
export function alResponder(): <T>(pedido: Promise<T>, seguir: (respuesta: T) => void) => Promise<void> {
  const shown = whileShown();
  const error = errorGenerico();
  return (pedido, seguir) => shown(pedido).then(seguir).catch(error);
}
