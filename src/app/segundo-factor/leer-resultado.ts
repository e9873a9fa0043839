import { CONST_CORE } from '../core/config/const-core';
import { errorBody } from '../core/http/error-body';
import { outcome, reasonOf, unanswered } from '../core/http/outcome';
import type { Paso, Resultado } from './host';
import type { ResultadoFirma } from './operaciones.resource';

const { generico, comunicacionSF } = CONST_CORE.mensajeError;

/** A step that has failed. */
export const fallida = (paso: Paso, mensaje: string = generico): Resultado => ({ paso, error: true, icono: '1', mensaje });

/** The bank's word on a final step. Only the mark "0" is a success; without a word the money may have moved. */
export function leerResultado(respuesta?: ResultadoFirma): Resultado {
  const dicho = outcome(respuesta);
  if (dicho === 'refused' || (dicho === 'done' && outcome({ icono: respuesta?.icono }) === 'done')) return leerRespuesta(respuesta);
  return { ...fallida('final', reasonOf(respuesta) ?? comunicacionSF), icono: dicho === 'notice' ? '2' : '1', respuesta };
}

/** The answer of a call that has no mark, and is a success unless it refuses: with the given text, or its own. */
export function leerRespuesta(respuesta?: ResultadoFirma, mensaje = reasonOf(respuesta) ?? ''): Resultado {
  if (outcome(respuesta) === 'refused') return { ...fallida('final', reasonOf(respuesta)), respuesta };
  const comprobante = respuesta?.imprimeComprobante === 'true';
  return { paso: 'final', error: false, icono: '0', mensaje, detalle: true, comprobante, respuesta };
}

/** A company's signature, which moves nothing yet and may come without a mark. */
export function leerFirmada(respuesta?: ResultadoFirma): Resultado {
  if (outcome(respuesta) === 'refused' || !respuesta?.mensaje) return { ...fallida('firma', reasonOf(respuesta)), respuesta };
  return { paso: 'firma', error: false, icono: '0', mensaje: respuesta.mensaje, activable: respuesta.aptoActivacion === true, respuesta };
}

/** Several operations signed or activated together, each read by itself. It has failed when none went through. */
export function leerVarios(paso: Paso, varios: Resultado[]): Resultado {
  return { paso, error: varios.every(({ error }) => error), mensaje: '', varios };
}

/** A request that failed. A final step whose answer got lost on the way may have gone through. */
export function leerFallo(failure: unknown, paso: Paso = 'final'): Resultado {
  return {
    ...fallida(paso, paso === 'final' && unanswered(failure) ? comunicacionSF : reasonOf(errorBody(failure))),
    fallo: errorBody(failure),
  };
}
