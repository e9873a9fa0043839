import { mayBeDone, reasonOf } from '../core/http/outcome';
import { Resultado, fallida, leerFallo, leerResultado, leerVarios } from '../segundo-factor';
import { itemsDe } from '../shared/list/listas';
import type { Activacion } from './operaciones-preparadas.resource';

const SIN_MOTIVO = 'Ocurrió un error al activar las operaciones.';

/** The result of activating several operations. Never rejects: without an answer, the result says that they may have been activated. */
export async function leerActivaciones(pedido: Promise<Activacion[] | undefined>): Promise<Resultado> {
  try {
    // For a single operation, the bank may answer with its result instead of a list.
    const varios = itemsDe([(await pedido) ?? []].flat()).map(({ mensaje }) => leerResultado(mensaje));
    return varios.length ? leerVarios('final', varios) : leerResultado(undefined);
  } catch (fallo) {
    return mayBeDone(fallo) || reasonOf(fallo) ? leerFallo(fallo) : fallida('final', SIN_MOTIVO);
  }
}
