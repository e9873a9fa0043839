import { codeOf, outcome, reasonOf } from '../core/http/outcome';
import { Resultado, fallida, leerRespuesta } from '../segundo-factor';
import type { RespuestaAlias } from './alias.service';

/**
 * Unless the answer is a refusal, `asignarResponse` or `eliminarResponse` must report success. If the answer has neither, a
 * `mensaje` means success, and without a `mensaje` the answer counts as lost.
 */
export function leerAlias(respuesta: RespuestaAlias = {}): Resultado {
  if (respuesta.data) return fallida('final', reasonOf(respuesta.data));
  const parte = respuesta.asignarResponse ?? respuesta.eliminarResponse;
  if (parte && outcome(parte) !== 'done') return fallida('final', parte.errorKeyMessage || reasonOf(parte));
  if (outcome(respuesta) === 'refused') return { ...fallida('final', reasonOf(respuesta)), fallo: { codigoError: codeOf(respuesta) } };
  if (parte) return leerRespuesta(parte);
  return leerRespuesta(respuesta.mensaje ? respuesta : undefined);
}
