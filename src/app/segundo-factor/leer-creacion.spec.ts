/*
 * Checks how the answer of a create call becomes either an operation to sign or a result to show
 * at once. Table rows feed hand-built answers and reading options straight to `leerCreacion`,
 * while a separate test sends a rejected request through `crearOperacion`. The answers share a few
 * constant challenges, which rows copy by spreading before they change a field. Expected objects
 * are partial, so a row proves only the properties it lists.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { expect, it } from 'vitest';
import { CONST_CORE } from '../core/config/const-core';
import { LecturaCreacion, RespuestaCreacion, crearOperacion, leerCreacion } from './leer-creacion';
import type { Desafio } from './operaciones.resource';

/**
 * The first two are keys that `leerDesafio` compares with `errorKeyMessage`; the third is a text
 * it returns for a card that isn't active.
 */
const { sfNecesitaSF, sfCoordenadaBloqueada, sfMensajeCoordenadasInactiva } = CONST_CORE.constantesSF;
/**
 * Two different fallbacks: a refused challenge without a usable text ends on `generico`, a
 * creation without a reason on `sinComunicacion`.
 */
const { generico, sinComunicacion } = CONST_CORE.mensajeError;

/**
 * The number sits only in `crearResponse`, as it does when a challenge comes along. `more` is
 * spread last, so it replaces the defaults: `{ errorCode: undefined }` takes away the success
 * code, which is a refusal only with `exigeCodigo`.
 */
const creada = (firma?: Desafio, more: object = {}): RespuestaCreacion => ({
  crearResponse: { idOperacion: 7 },
  solicitarFirmaResponse: { errorCode: 0, errorMessage: 'del banco', firma, ...more },
});
/**
 * Needs no state, because the password is usable whatever `estadoSegunfoFactor` says.
 */
const clave: Desafio = { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' };
/**
 * Has no state, so it counts as inactive until a row adds "ACTIVO" or reads it with
 * `cualquierEstado`.
 */
const tarjeta: Desafio = { tipoSegundoFactor: 'TARJETA_COORDENADAS', coordenadas: ['A1', 'B2'], nroTarjetaCoordenadas: '1234' };
/**
 * The rows replace the state with "INACTIVO". Unlike the card, this factor has no text of its own
 * for that, so the bank's message shows.
 */
const movil: Desafio = { tipoSegundoFactor: 'CLAVE_MOVIL', estadoSegunfoFactor: 'ACTIVO' };

// Several rows pin an order of checks. With numbers 8 outside and 7 inside and no challenge, the
// outer 8 and its text win. A refusal beats an id next to it. Code 0 without a number gives
// `sinRespuesta`, and mark "2" if there is a text too. Where the answer repeats the challenge's
// code 3, expecting operation 7 proves that `leerDesafio` made the result, since the general
// failure carries no `operacion`.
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
  [
    'inactive mobile key, and only "OK"',
    creada({ ...movil, estadoSegunfoFactor: 'INACTIVO' }, { errorMessage: 'OK' }),
    {},
    { mensaje: generico, error: true },
  ],
  ['no challenge', creada(undefined, { errorCode: 3 }), {}, { mensaje: 'del banco', error: true }],
  ['no challenge, and not a word why', { solicitarFirmaResponse: { errorCode: 3 } }, {}, { mensaje: generico, error: true }],
  [
    'waiting for signers',
    { idOperacion: 7, errorMessage: 'Enviada' },
    {},
    { operacion: { idOperacion: 7 }, mensaje: 'Enviada', error: false },
  ],
  ['created only', { crearResponse: { idOperacion: 7, errorMessage: 'Creada' } }, {}, { mensaje: 'Creada', error: false }],
  ['created only, with its text outside', { crearResponse: { idOperacion: 7 }, errorMessage: 'Creada' }, {}, { mensaje: 'Creada' }],
  [
    'created only, with two numbers',
    { idOperacion: 8, errorMessage: 'Enviada', crearResponse: { idOperacion: 7, errorMessage: 'Creada' } },
    {},
    { operacion: { idOperacion: 8 }, mensaje: 'Enviada', error: false },
  ],
  ['created without a word', { idOperacion: 7 }, {}, { mensaje: 'La operación quedó pendiente de firma.', error: false }],
  ['of a kind', creada(clave), { tipoOperacion: 68 }, { operacion: { idOperacion: 7, tipoOperacion: 68 } }],
  ['code "0"', creada(clave, { errorCode: '0' }), { exigeCodigo: true }, { operacion: { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' } }],
  ['no code', creada(clave, { errorCode: undefined }), {}, { operacion: { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' } }],
  ['no code, where one is due', creada(clave, { errorCode: undefined }), { exigeCodigo: true }, { error: true, icono: '1' }],
  ['challenge without a kind', creada({ estadoSegunfoFactor: 'ACTIVO' } as Desafio), {}, { mensaje: 'del banco', error: true }],
  ['challenge without an operation', { ...creada(clave), crearResponse: {} }, {}, { mensaje: sinComunicacion, error: true }],
  ['created without an id', { crearResponse: { errorMessage: 'No se pudo' } }, {}, { mensaje: 'No se pudo', error: true }],
  ['an id beside a refusal', { idOperacion: 7, errorCode: '3', errorMessage: 'No' }, {}, { mensaje: 'No', error: true }],
  ['refused', { codigoError: -1, mensaje: 'Sin saldo' }, {}, { mensaje: 'Sin saldo', error: true }],
  ['done at once', { errorCode: 0, errorMessage: 'Hecha' }, { directa: true }, { paso: 'final', icono: '0', detalle: true }],
  ['a code alone, where nothing is done at once', { errorCode: 0 }, {}, { error: true, sinRespuesta: true }],
  [
    'words of success without a number',
    { errorCode: 0, errorMessage: 'Creada' },
    {},
    { mensaje: 'Creada', icono: '2', sinRespuesta: true },
  ],
  [
    'a challenge beside a refused creation',
    { ...creada(clave), crearResponse: { idOperacion: 7, errorCode: 3, errorMessage: 'Duplicada' } },
    {},
    { mensaje: 'Duplicada', error: true, sinRespuesta: false },
  ],
  [
    'a refused challenge, whose code the answer repeats',
    { ...creada(undefined, { errorCode: 3 }), errorCode: 3 },
    {},
    { mensaje: 'del banco', error: true, operacion: { idOperacion: 7 } },
  ],
  ['refused without a word', { errorCode: 3 }, {}, { mensaje: sinComunicacion, sinRespuesta: false }],
  ['no answer', {}, { directa: true }, { mensaje: sinComunicacion, error: true }],
])('%s', (_, respuesta, lectura, entrega) => expect(leerCreacion(respuesta, lectura)).toMatchObject(entrega));

// The same body in a successful answer would read as operation 7 waiting for its signers, as in
// the row "waiting for signers". The failed request has to outweigh the id.
it('a failed request is a refusal with the bank’s reason, whatever else its body holds', async () => {
  const fallo = new HttpErrorResponse({ status: 400, error: { idOperacion: 7, errorMessage: 'Supera el límite' } });
  // The promise is awaited without a catch because `crearOperacion` resolves with a result even
  // when the request rejects.
  expect(await crearOperacion(Promise.reject(fallo))).toMatchObject({ paso: 'creacion', error: true, mensaje: 'Supera el límite' });
});
