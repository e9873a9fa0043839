import { CONST_CORE } from '../core/config/const-core';
import type { DataTransferencia, Entrega } from './host';
import type { RespuestaFirma } from './operaciones.resource';

/** What a feature's create call answers, or the body of its refusal. */
export interface RespuestaCreacion {
  crearResponse?: { idOperacion?: number; errorMessage?: string };
  solicitarFirmaResponse?: RespuestaFirma;
  /** Created only: it waits for its signers. */
  idOperacion?: number;
  errorMessage?: string;
  codigoError?: number | string;
  mensaje?: string;
}

/** In what the features differ. */
export interface LecturaFirma {
  /** A blocked coordinates card counts as no factor at all. */
  tarjetaBloqueada?: boolean;
  /** The login password may stand in for the factor, where the bank says so. */
  byPass?: boolean;
  /** The factor is asked for whatever its state. */
  cualquierEstado?: boolean;
}

export interface LecturaCreacion extends LecturaFirma {
  /** A refusal shows the server's own words. */
  mensajeDelServidor?: boolean;
}

const { constantesSF, codigosError, mensajeError } = CONST_CORE;
const sinComunicacion = 'Ocurrió un error en la comunicación con el servidor, por favor intente nuevamente en unos minutos.';

/** Reads the answer of a create call: an operation to sign, or the result that ends it here. */
export function leerCreacion(respuesta: RespuestaCreacion = {}, lectura: LecturaCreacion = {}): Entrega {
  const { solicitarFirmaResponse, crearResponse, codigoError, mensaje } = respuesta;
  if (solicitarFirmaResponse) return leerFirma(solicitarFirmaResponse, { idOperacion: crearResponse?.idOperacion }, lectura);
  const creada = respuesta.idOperacion ? respuesta : crearResponse;
  if (creada) return { operacion: { idOperacion: creada.idOperacion }, mensaje: creada.errorMessage ?? '', error: false };
  const propio = lectura.mensajeDelServidor && codigoError === codigosError.generico && mensaje;
  return { mensaje: propio || sinComunicacion, error: true };
}

/** Reads a challenge that came alone, for the given operation. */
export function leerFirma(respuesta: RespuestaFirma, operacion: DataTransferencia = {}, lectura: LecturaFirma = {}): Entrega {
  const { errorCode, errorKeyMessage, firma } = respuesta;
  const mensaje = respuesta.errorMessage || mensajeError.generico;
  const sinFactor =
    errorKeyMessage === constantesSF.sfNecesitaSF || (lectura.tarjetaBloqueada && errorKeyMessage === constantesSF.sfCoordenadaBloqueada);
  if (errorCode || sinFactor || !firma) return { operacion, mensaje, error: true };

  const { coordenadas, nroTarjetaCoordenadas, estadoSegunfoFactor, tieneByPassActivo } = firma;
  const tipoSegundoFactor = lectura.byPass && tieneByPassActivo ? 'SIN_SEGUNDO_FACTOR' : firma.tipoSegundoFactor;
  const usable = tipoSegundoFactor === 'SIN_SEGUNDO_FACTOR' || estadoSegunfoFactor === constantesSF.sfActivo;
  if (usable || lectura.cualquierEstado) {
    return { operacion: { ...operacion, tipoSegundoFactor, coordenadas, nroTarjetaCoordenadas } };
  }
  const inactiva = tipoSegundoFactor === 'TARJETA_COORDENADAS';
  return { operacion, mensaje: inactiva ? constantesSF.sfMensajeCoordenadasInactiva : mensaje, error: true };
}
