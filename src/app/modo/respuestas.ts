import { errorGenerico } from '../core/modo/error-generico';
import { whileShown } from '../core/while-shown';

/**
 * For a wallet screen; call it while the screen is created. The returned function gives an answer to `seguir`, or opens the
 * error screen; set `alEntrar` if the screen can't be shown without the answer.
 */
export function alResponder(momento?: { alEntrar: boolean }): <T>(pedido: Promise<T>, seguir: (respuesta: T) => void) => Promise<void> {
  const shown = whileShown();
  const error = errorGenerico(momento);
  return (pedido, seguir) => shown(pedido).then(seguir).catch(error);
}
