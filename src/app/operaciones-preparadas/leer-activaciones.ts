import { reasonOf, unanswered } from '../core/http/outcome';
import { Resultado, fallida, leerFallo, leerResultado, leerVarios } from '../segundo-factor';
import type { Activacion } from './operaciones-preparadas.resource';

const SIN_MOTIVO = 'Ocurrió un error al activar las operaciones.';

/** What came of activating several at once. Never rejects. Where no answer came, the money may have moved. */
export async function leerActivaciones(pedido: Promise<Activacion[] | undefined>): Promise<Resultado> {
  try {
    const activaciones = await pedido;
    if (!activaciones) return leerResultado(undefined);
    if (!Array.isArray(activaciones)) return fallida('final', SIN_MOTIVO);
    const varios = activaciones.filter((activacion) => activacion.mensaje).map(({ mensaje }) => leerResultado(mensaje));
    return leerVarios('final', varios);
  } catch (failure) {
    return unanswered(failure) || reasonOf(failure) ? leerFallo(failure) : fallida('final', SIN_MOTIVO);
  }
}
