import { mayBeDone, reasonOf } from '../core/http/outcome';
import { Resultado, fallida, leerFallo, leerResultado, leerVarios } from '../segundo-factor';
import { rows } from '../shared/list/rows';
import type { Activacion } from './operaciones-preparadas.resource';

const SIN_MOTIVO = 'Ocurrió un error al activar las operaciones.';

/** What came of activating several at once. Never rejects. Where no answer came, the money may have moved. */
export async function leerActivaciones(pedido: Promise<Activacion[] | undefined>): Promise<Resultado> {
  try {
    // Of a single one the bank may answer the result alone.
    const varios = rows([(await pedido) ?? []].flat()).map(({ mensaje }) => leerResultado(mensaje));
    return varios.length ? leerVarios('final', varios) : leerResultado(undefined);
  } catch (failure) {
    return mayBeDone(failure) || reasonOf(failure) ? leerFallo(failure) : fallida('final', SIN_MOTIVO);
  }
}
