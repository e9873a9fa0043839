import { inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { errorBody } from '../core/http/error-body';
import { Verdict, errorMessageOf, evenIfRefused, outcome, reasonOf } from '../core/http/outcome';
import { PopupService } from '../core/popup/popup.service';
import { whileShown } from '../core/while-shown';
import type { OperacionAFirmar, Entrega } from './ajustes';
import { fallida, leerRespuesta } from './leer-resultado';
import type { RespuestaDesafio } from './operaciones.resource';

/** What a feature's create call answers. */
export interface RespuestaCreacion extends Verdict {
  crearResponse?: Verdict & { idOperacion?: number };
  solicitarFirmaResponse?: RespuestaDesafio;
  /** Set if the operation was only created and waits for its signers. */
  idOperacion?: number;
}

/** Options for features whose challenge is read differently. */
interface LecturaDesafio {
  /** A blocked coordinates card counts as a refused challenge. */
  tarjetaBloqueada?: boolean;
  /** Accept the login password instead of the factor if the bank allows it. */
  byPass?: boolean;
  /** Ask for the factor even if it isn't active. */
  cualquierEstado?: boolean;
  /** A challenge without an `errorCode` is a refusal. */
  exigeCodigo?: boolean;
}

export interface LecturaCreacion extends LecturaDesafio {
  /** The server's number for the kind of operation: for the receipt, and for a new payment date. */
  tipoOperacion?: number;
  /** The bank may complete the request without a signature: an `errorCode` of 0 without an operation is the final success. */
  directa?: boolean;
  /** Message for a refusal without a reason from the bank. */
  sinMotivo?: string;
}

const { constantesSF, mensajeError } = CONST_CORE;

/** Waits for a create call and reads its answer or its failure. Never rejects. */
export function crearOperacion(creacion: Promise<RespuestaCreacion | undefined>, lectura: LecturaCreacion = {}): Promise<Entrega> {
  return evenIfRefused(creacion).then(
    (respuesta) => leerCreacion(respuesta, lectura),
    (fallo) => ({
      ...fallida('creacion', reasonOf(errorBody(fallo)) || lectura.sinMotivo || mensajeError.sinComunicacion),
      fallo: errorBody(fallo),
    }),
  );
}

/**
 * Like `crearOperacion`, for a confirmation that stays open if the request fails: the returned function then shows the reason
 * and resolves with `undefined`. Call `crearOAvisar` while the controller is created, because it uses `inject`.
 */
export function crearOAvisar(avisar?: (fallo: unknown) => unknown) {
  const popups = inject(PopupService);
  const shown = whileShown();
  return (creacion: Promise<RespuestaCreacion | undefined>, lectura?: LecturaCreacion): Promise<Entrega | undefined> =>
    shown(creacion).then(
      (respuesta) => leerCreacion(respuesta, lectura),
      (fallo) => void (avisar ? avisar(fallo) : popups.failure(fallo)),
    );
}

/** Reads the answer of a create call: returns an operation to sign, or a result to show at once. */
export function leerCreacion(respuesta: RespuestaCreacion = {}, lectura: LecturaCreacion = {}): Entrega {
  const { solicitarFirmaResponse: desafio, crearResponse } = respuesta;
  // Without a challenge, the answer's own number and text come before those of its `crearResponse`.
  const creada = (respuesta.idOperacion && !desafio) || !crearResponse?.idOperacion ? respuesta : crearResponse;
  const { idOperacion } = creada;
  const operacion = { idOperacion, tipoOperacion: lectura.tipoOperacion };
  const motivo = reasonOf(respuesta);
  const fallo = { ...fallida('creacion', motivo || lectura.sinMotivo || mensajeError.sinComunicacion), sinRespuesta: false, respuesta };

  if (outcome(respuesta) === 'refused') return fallo;
  if (desafio && (idOperacion || outcome(desafio) === 'refused')) return leerDesafio(desafio, operacion, lectura);
  if (idOperacion) {
    const mensaje =
      creada.errorMessage || crearResponse?.errorMessage || respuesta.errorMessage || 'La operación quedó pendiente de firma.';
    return { operacion, paso: 'creacion', error: false, mensaje, respuesta };
  }
  if (lectura.directa && !desafio && !crearResponse && outcome(respuesta) === 'done') return leerRespuesta(respuesta);
  // A success code without an operation number: the operation may exist, whatever the message says.
  const sinRespuesta = [respuesta, crearResponse, desafio].some((parte) => outcome(parte) === 'done');
  return { ...fallo, icono: sinRespuesta && motivo ? '2' : '1', sinRespuesta };
}

/** Reads the challenge for an operation: the factor to ask for, or the refusal. */
export function leerDesafio(respuesta: RespuestaDesafio = {}, operacion: OperacionAFirmar = {}, lectura: LecturaDesafio = {}): Entrega {
  const { errorKeyMessage, firma } = respuesta;
  const rechazada = (mensaje = errorMessageOf(respuesta) ?? mensajeError.generico) => ({
    ...fallida('creacion', mensaje),
    operacion,
    respuesta,
  });
  const sinFactor =
    errorKeyMessage === constantesSF.sfNecesitaSF || (lectura.tarjetaBloqueada && errorKeyMessage === constantesSF.sfCoordenadaBloqueada);
  const dicho = outcome(respuesta);
  if (dicho === 'refused' || (dicho === 'unsaid' && lectura.exigeCodigo) || sinFactor || !firma) return rechazada();

  const { coordenadas, nroTarjetaCoordenadas, estadoSegunfoFactor, tieneByPassActivo } = firma;
  const tipoSegundoFactor = lectura.byPass && tieneByPassActivo ? 'SIN_SEGUNDO_FACTOR' : firma.tipoSegundoFactor;
  const usable = tipoSegundoFactor === 'SIN_SEGUNDO_FACTOR' || estadoSegunfoFactor === constantesSF.sfActivo || lectura.cualquierEstado;
  if (tipoSegundoFactor && usable) return { operacion: { ...operacion, tipoSegundoFactor, coordenadas, nroTarjetaCoordenadas } };
  return rechazada(tipoSegundoFactor === 'TARJETA_COORDENADAS' ? constantesSF.sfMensajeCoordenadasInactiva : undefined);
}
