import { CONST_CORE } from '../core/config/const-core';
import { keepFromAlert } from '../core/connectivity/untold';
import { ErrorBody, errorBody } from '../core/http/error-body';
import { mayBeDone, outcome, reasonOf } from '../core/http/outcome';
import { REALIZADA } from '../shared/result/result.component';
import type { Paso, Resultado } from './host';
import type { ResultadoFirma } from './operaciones.resource';

const { generico, comunicacionSF } = CONST_CORE.mensajeError;

/** A step that has failed. */
export const fallida = (paso: Paso, mensaje: string = generico): Resultado => ({ paso, error: true, icono: '1', mensaje });

/** A step that may have been done, as nothing readable came back. */
const perdida = (paso: Paso): Resultado => ({ ...fallida(paso, comunicacionSF), sinRespuesta: true });

/** The bank's word on a final step. Only the mark "0" is a success, a good code alone a notice; without a word the money may have moved. */
export function leerResultado(respuesta?: ResultadoFirma): Resultado {
  const dicho = outcome(respuesta);
  if (dicho === 'refused' || (dicho === 'done' && outcome({ icono: respuesta?.icono }) === 'done')) return leerRespuesta(respuesta);
  if (!reasonOf(respuesta)) return { ...perdida('final'), respuesta };
  return { ...fallida('final', reasonOf(respuesta)), icono: dicho === 'unsaid' ? '1' : '2', respuesta };
}

/** The answer of a call that has no mark, and is a success unless it refuses: with the given text, or its own. An empty one says neither. */
export function leerRespuesta(respuesta?: ResultadoFirma, mensaje = reasonOf(respuesta) ?? REALIZADA): Resultado {
  if (!respuesta) return perdida('final');
  if (outcome(respuesta) === 'refused') return rechazada('final', respuesta);
  const comprobante = respuesta?.imprimeComprobante === 'true';
  return { paso: 'final', error: false, icono: '0', mensaje, detalle: true, comprobante, respuesta };
}

/** A company's signature, which moves nothing yet and may come without a mark. */
export function leerFirmada(respuesta?: ResultadoFirma): Resultado {
  const dicho = outcome(respuesta);
  if (dicho === 'refused') return rechazada('firma', respuesta);
  const mensaje = respuesta?.mensaje || (dicho === 'done' ? 'La operación fue firmada con éxito.' : undefined);
  if (!mensaje) return { ...perdida('firma'), respuesta };
  return { paso: 'firma', error: false, icono: '0', mensaje, activable: String(respuesta?.aptoActivacion) === 'true', respuesta };
}

/** Several operations signed or activated together, each read by itself. It has failed when none went through. */
export function leerVarios(paso: Paso, varios: Resultado[]): Resultado {
  return {
    paso,
    error: varios.every(({ error }) => error),
    sinRespuesta: varios.some(({ sinRespuesta }) => sinRespuesta),
    mensaje: '',
    varios,
  };
}

/** A request that failed: the result tells of it. */
export function leerFallo(failure: unknown, paso: Paso = 'final'): Resultado {
  keepFromAlert(failure);
  const fallo = errorBody(failure);
  return { ...(paso !== 'creacion' && mayBeDone(failure) ? perdida(paso) : fallida(paso, reasonOf(fallo))), fallo };
}

/** The bank refuses with status 200 too. */
const rechazada = (paso: Paso, respuesta?: ResultadoFirma): Resultado => ({
  ...fallida(paso, reasonOf(respuesta)),
  respuesta,
  fallo: { ...respuesta } as ErrorBody,
});
