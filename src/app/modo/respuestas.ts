import { errorGenerico } from '../core/modo/error-generico';
import { whileShown } from '../core/while-shown';

/**
 * Call it while a wallet screen is created. The returned function passes the answer to `seguir`, or opens the error screen. Set
 * `alEntrar` if the screen can't be shown without the answer.
 */
export function alResponder(momento?: { alEntrar: boolean }): <T>(pedido: Promise<T>, seguir: (respuesta: T) => void) => Promise<void> {
  const shown = whileShown();
  const error = errorGenerico(momento);
  return (pedido, seguir) => shown(pedido).then(seguir).catch(error);
}
