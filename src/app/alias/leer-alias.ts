import { codeOf, outcome, reasonOf } from '../core/http/outcome';
import { Resultado, fallida, leerRespuesta } from '../segundo-factor';
import type { RespuestaAlias } from './alias.service';

/**
 * The change succeeded if `asignarResponse` or `eliminarResponse` has the code 0, or if the answer has neither of them, but a
 * `mensaje`. An answer without any of the three counts as lost.
 */
export function leerAlias(respuesta: RespuestaAlias = {}): Resultado {
  if (respuesta.data) return fallida('final', reasonOf(respuesta.data));
  const parte = respuesta.asignarResponse ?? respuesta.eliminarResponse;
  if (parte && outcome(parte) !== 'done') return fallida('final', parte.errorKeyMessage || reasonOf(parte));
  if (outcome(respuesta) === 'refused') return { ...fallida('final', reasonOf(respuesta)), fallo: { codigoError: codeOf(respuesta) } };
  if (parte) return leerRespuesta(parte);
  return leerRespuesta(respuesta.mensaje ? respuesta : undefined);
}
