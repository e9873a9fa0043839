import { CONST_CORE } from '../core/config/const-core';
import { keepFromAlert } from '../core/connectivity/untold';
import { ErrorBody, errorBody } from '../core/http/error-body';
import { mayBeDone, outcome, reasonOf } from '../core/http/outcome';
import { REALIZADA } from '../shared/result/result.component';
import type { Paso, Resultado } from './ajustes';
import type { ResultadoFirma } from './operaciones.resource';

const { generico, comunicacionSF } = CONST_CORE.mensajeError;

/** A step that has failed. */
export const fallida = (paso: Paso, mensaje: string = generico): Resultado => ({ paso, error: true, icono: '1', mensaje });

/** A step that may have been done, as nothing readable came back. */
const perdida = (paso: Paso): Resultado => ({ ...fallida(paso, comunicacionSF), sinRespuesta: true });

/**
 * Reads the answer to a final step, a success only if `icono` is 0. An answer that is neither a success nor a refusal counts
 * as a failure with its message or, if it has none, as lost: the money may have moved.
 */
export function leerResultado(respuesta?: ResultadoFirma): Resultado {
  const dicho = outcome(respuesta);
  if (dicho === 'refused' || (dicho === 'done' && outcome({ icono: respuesta?.icono }) === 'done')) return leerRespuesta(respuesta);
  if (!reasonOf(respuesta)) return { ...perdida('final'), respuesta };
  return { ...fallida('final', reasonOf(respuesta)), icono: dicho === 'unsaid' ? '1' : '2', respuesta };
}

/**
 * Reads the answer of a call without `icono`: everything but a refusal is a success, with the text `mensaje`. An empty
 * answer counts as lost.
 */
export function leerRespuesta(respuesta?: ResultadoFirma, mensaje = reasonOf(respuesta) ?? REALIZADA): Resultado {
  if (!respuesta) return perdida('final');
  if (outcome(respuesta) === 'refused') return rechazada('final', respuesta);
  const comprobante = respuesta?.imprimeComprobante === 'true';
  return { paso: 'final', error: false, icono: '0', mensaje, detalle: true, comprobante, respuesta };
}

/** Reads the answer to a company's signature. It moves no money yet, so a message without `icono` is enough for a success. */
export function leerFirmada(respuesta?: ResultadoFirma): Resultado {
  const dicho = outcome(respuesta);
  if (dicho === 'refused') return rechazada('firma', respuesta);
  const mensaje = respuesta?.mensaje || (dicho === 'done' ? 'La operación fue firmada con éxito.' : undefined);
  if (!mensaje) return { ...perdida('firma'), respuesta };
  return { paso: 'firma', error: false, icono: '0', mensaje, activable: String(respuesta?.aptoActivacion) === 'true', respuesta };
}

/** Joins the results of several operations. The joined result is an error only if all of them failed. */
export function leerVarios(paso: Paso, varios: Resultado[]): Resultado {
  return {
    paso,
    error: varios.every(({ error }) => error),
    sinRespuesta: varios.some(({ sinRespuesta }) => sinRespuesta),
    mensaje: '',
    varios,
  };
}

/** Turns a failed request into a result, which shows the reason instead of the connection alert. */
export function leerFallo(fallo: unknown, paso: Paso = 'final'): Resultado {
  keepFromAlert(fallo);
  const cuerpo = errorBody(fallo);
  return { ...(paso !== 'creacion' && mayBeDone(fallo) ? perdida(paso) : fallida(paso, reasonOf(cuerpo))), fallo: cuerpo };
}

/** Reads a refusal that came with status 200. */
const rechazada = (paso: Paso, respuesta?: ResultadoFirma): Resultado => ({
  ...fallida(paso, reasonOf(respuesta)),
  respuesta,
  fallo: { ...respuesta } as ErrorBody,
});
