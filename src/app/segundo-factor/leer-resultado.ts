import { HttpErrorResponse } from '@angular/common/http';
import { CONST_CORE } from '../core/config/const-core';
import { errorBody } from '../core/http/error-body';
import type { Resultado } from './host';
import type { ResultadoFirma } from './operaciones.resource';

const { generico, comunicacionSF } = CONST_CORE.mensajeError;

/** The bank's word on one signature or activation. An answer that says nothing is no success. */
export function leerResultado({ mensaje, icono = '0', errorCode, errorMessage }: ResultadoFirma = {}): Resultado {
  const texto = mensaje || errorMessage;
  const error = icono === '1' || !!errorCode || !texto;
  return { mensaje: texto || generico, icono: error ? '1' : icono, error };
}

/** The operation has gone through, or not: with success its detail shows, and the receipt where the bank has one. */
export function leerFinal(respuesta?: ResultadoFirma, conComprobante = true): Resultado {
  const resultado = leerResultado(respuesta);
  return {
    ...resultado,
    detalle: resultado.icono === '0',
    comprobante: conComprobante && respuesta?.imprimeComprobante === 'true',
  };
}

/** Several operations signed together. */
export function leerVarios(respuestas: ResultadoFirma[]): Resultado {
  const varios = (respuestas.length ? respuestas : [{}]).map(leerResultado);
  return { mensaje: varios.map(({ mensaje }) => mensaje).join('<br>'), error: varios.some(({ error }) => error), varios };
}

/** Why it failed. Without an answer the operation may have gone through, where the caller says so. */
export function leerFallo(failure: unknown, pudoCursarse: boolean): Resultado {
  const sinRespuesta = failure instanceof HttpErrorResponse && failure.status === 0;
  const mensaje = errorBody(failure).mensaje || (sinRespuesta && pudoCursarse ? comunicacionSF : generico);
  return { mensaje, icono: '1', error: true };
}
