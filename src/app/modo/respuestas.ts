import { errorGenerico } from '../core/modo/error-generico';
import { whileShown } from '../core/while-shown';

/**
 * For a wallet screen, while it is being built: goes on with an answer, and ends on the error screen without one. What the
 * screen can't be shown without is asked for `alEntrar`.
 */
export function alResponder(momento?: { alEntrar: boolean }): <T>(pedido: Promise<T>, seguir: (respuesta: T) => void) => Promise<void> {
  const shown = whileShown();
  const error = errorGenerico(momento);
  return (pedido, seguir) => shown(pedido).then(seguir).catch(error);
}
