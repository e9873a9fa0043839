import { expect, it } from 'vitest';
import { CONST_CORE } from '../core/config/const-core';
import { LecturaCreacion, RespuestaCreacion, leerCreacion } from './leer-creacion';
import type { Firma } from './operaciones.resource';

const { sfNecesitaSF, sfCoordenadaBloqueada, sfMensajeCoordenadasInactiva } = CONST_CORE.constantesSF;
const { generico } = CONST_CORE.mensajeError;
const sinComunicacion = 'Ocurrió un error en la comunicación con el servidor, por favor intente nuevamente en unos minutos.';

const creada = (firma?: Firma, more: object = {}): RespuestaCreacion => ({
  crearResponse: { idOperacion: 7 },
  solicitarFirmaResponse: { errorCode: 0, errorMessage: 'del banco', firma, ...more },
});
const clave: Firma = { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' };
const tarjeta: Firma = { tipoSegundoFactor: 'TARJETA_COORDENADAS', coordenadas: ['A1', 'B2'], nroTarjetaCoordenadas: '1234' };
const movil: Firma = { tipoSegundoFactor: 'CLAVE_MOVIL', estadoSegunfoFactor: 'ACTIVO' };

it.each<[string, RespuestaCreacion, LecturaCreacion, object]>([
  ['password', creada(clave), {}, { operacion: { idOperacion: 7, tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' } }],
  ['active card', creada({ ...tarjeta, estadoSegunfoFactor: 'ACTIVO' }), {}, { operacion: { idOperacion: 7, ...tarjeta } }],
  ['inactive card', creada(tarjeta), {}, { mensaje: sfMensajeCoordenadasInactiva, error: true }],
  ['inactive card, whatever its state', creada(tarjeta), { cualquierEstado: true }, { operacion: { idOperacion: 7, ...tarjeta } }],
  ['inactive mobile key', creada({ ...movil, estadoSegunfoFactor: 'INACTIVO' }), {}, { mensaje: 'del banco', error: true }],
  ['by-pass not honoured', creada({ ...tarjeta, tieneByPassActivo: true }), {}, { mensaje: sfMensajeCoordenadasInactiva }],
  [
    'by-pass',
    creada({ ...tarjeta, tieneByPassActivo: true }),
    { byPass: true },
    { operacion: { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' } },
  ],
  ['no usable factor', creada(clave, { errorKeyMessage: sfNecesitaSF }), {}, { mensaje: 'del banco', error: true }],
  ['blocked card', creada(clave, { errorKeyMessage: sfCoordenadaBloqueada }), { tarjetaBloqueada: true }, { mensaje: 'del banco' }],
  ['no challenge', creada(undefined, { errorCode: 3 }), {}, { mensaje: 'del banco', error: true }],
  ['no challenge, and not a word why', { solicitarFirmaResponse: { errorCode: 3 } }, {}, { mensaje: generico, error: true }],
  [
    'waiting for signers',
    { idOperacion: 7, errorMessage: 'Enviada' },
    {},
    { operacion: { idOperacion: 7 }, mensaje: 'Enviada', error: false },
  ],
  ['created only', { crearResponse: { idOperacion: 7, errorMessage: 'Creada' } }, {}, { mensaje: 'Creada', error: false }],
  ['refused', { codigoError: -1, mensaje: 'Sin saldo' }, {}, { mensaje: sinComunicacion, error: true }],
  [
    'refused in its own words',
    { codigoError: -1, mensaje: 'Sin saldo' },
    { mensajeDelServidor: true },
    { mensaje: 'Sin saldo', error: true },
  ],
  ['no answer', {}, { mensajeDelServidor: true }, { mensaje: sinComunicacion, error: true }],
])('%s', (_, respuesta, lectura, entrega) => expect(leerCreacion(respuesta, lectura)).toMatchObject(entrega));
