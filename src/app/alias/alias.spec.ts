/*
 * Tests the alias rules in three layers: the check of the typed pair, the reading of the bank's
 * answer, and the signing with its possible reassignment. The first two call plain functions with
 * tables of cases. The last runs the signing controller against a fake backend and answers its
 * requests one by one.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { settled, testApp } from '../../testing/app';
import { CONST_CORE } from '../core/config/const-core';
import type { RespuestaAlias } from './alias.service';
import { leerAlias } from './leer-alias';
import { revisarAlias } from './revisar-alias';
import { SegundoFactorAliasCtrl } from './segundo-factor-alias.ctrl';

// Lists the flags that must be true. Case counts between the two texts but not against the current
// alias. An invalid new text with the current alias as repetition still gives `sinCambio`; the
// reverse gives nothing, as the new text is compared only when both are valid.
it.each([
  ['abc.-1', 'abc.-1', ['validos', 'iguales']],
  ['a'.repeat(20), 'a'.repeat(20), ['validos', 'iguales']],
  ...['abcde', 'a'.repeat(21), 'abcdef ', 'mañana'].map((texto): [string, string, string[]] => [texto, texto, []]),
  ['abcdef', 'ABCDEF', ['validos']],
  ['mi.alias', 'mi.alias', ['validos', 'iguales', 'sinCambio']],
  ['', 'mi.alias', ['sinCambio']],
  ['mi.alias', '', []],
])('"%s" repeated as "%s", in place of MI.ALIAS', (nuevo, repetido, expected) => {
  const revision = Object.entries(revisarAlias(nuevo, repetido, 'MI.ALIAS'));
  expect(revision.filter(([, holds]) => holds).map(([name]) => name)).toEqual(expected);
});

// The rows also fix the order of precedence: `errorKeyMessage` wins over `mensaje` in the same
// part, and a refusal in `data` wins over a `mensaje` beside it.
it.each<[RespuestaAlias | undefined, string, string]>([
  [{ asignarResponse: { errorCode: '0', mensaje: 'Listo' } }, '0', 'Listo'],
  [{ eliminarResponse: { errorCode: 0, mensaje: null } }, '0', 'La operación se realizó con éxito.'],
  [{ mensaje: 'Listo' }, '0', 'Listo'],
  [{ asignarResponse: { errorCode: 2, errorKeyMessage: 'En uso', mensaje: 'Otro' } }, '1', 'En uso'],
  [{ eliminarResponse: { errorCode: 5, mensaje: 'No' } }, '1', 'No'],
  [{ data: { mensaje: 'No' }, mensaje: 'Listo' }, '1', 'No'],
  [{ icono: '1', mensaje: 'No' }, '1', 'No'],
  [undefined, '1', CONST_CORE.mensajeError.comunicacionSF],
])('the answer %j has the mark %s', (respuesta, icono, mensaje) => {
  expect(leerAlias(respuesta)).toMatchObject({ icono, mensaje, error: icono === '1' });
});

const cuentaSelecc = { id: '7', cbu: '947', alias: 'VIEJO.1', idAlias: 3, idCtaReasigna: 4 };
const cuentas = [cuentaSelecc];

/**
 * Starts the signature without waiting for it: `resultado` stays pending until the test answers
 * the requests that it picks up with `pedido`.
 */
function firmar() {
  const dataAlias = { cuentas, cuentaSelecc, accion: 2, alias: 'NUEVO.1' };
  const app = testApp({ user: { tipo: '2', token: 'abc' }, params: { response: {}, dataAlias } });
  const { ajustes } = TestBed.createComponent(SegundoFactorAliasCtrl).componentInstance;
  const resultado = ajustes.firmar!({ contrasena: 'secreta' }, 'SIN_SEGUNDO_FACTOR');
  return { ...app, dataAlias, resultado, pedido: (path: string) => app.backend.expectOne(({ url }) => url.endsWith(path)) };
}

it('an own alias is reassigned with the same record, whose factor stays out of what travels between screens', async () => {
  const { pedido, resultado, dataAlias } = firmar();
  const registro = {
    accion: 2, alias: 'NUEVO.1', aliasOriginal: 'VIEJO.1', idCuenta: '7', cbu: '947', idAlias: 3, idCtaReasigna: 4, cuentas,
    tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR', data2dofactor: { contrasena: 'secreta' },
  }; // prettier-ignore
  const firma = pedido('/administraralias/firmar');
  expect(firma.request.body).toEqual(registro);
  firma.flush({ asignarResponse: { reasigna: true, idAlias: 9, mensaje: '¿Seguro?' } });
  // Lets the question be answered and the second request go out before the test looks for it.
  await settled();
  const reasignacion = pedido('/administraralias/reasignar');
  // The new `idAlias`, 9, replaces the account's 3, and the rest of the record, factor included,
  // is repeated.
  expect(reasignacion.request.body).toEqual({ ...registro, idAlias: 9, reasigna: true });
  reasignacion.flush({ asignarResponse: { errorCode: 0, mensaje: 'Listo' } });
  expect(await resultado).toMatchObject({ error: false, mensaje: 'Listo' });
  // `dataAlias` is the screen parameter, which must not pick up the password while the record is
  // built.
  expect(JSON.stringify(dataAlias)).not.toContain('secreta');
});

// Both cases end in 'continua', which means that the controller has already navigated and there is
// no result to show.
it.each([
  ['a declined reassignment', { asignarResponse: { reasigna: true } }, 200],
  ['a refusal', { codigoError: -1, mensaje: 'No' }, 400],
])('%s leads back to the list', async (_, body, status) => {
  const { pedido, navigation, resultado, backend, popups } = firmar();
  // Set before the answer is flushed, because the question is asked only once that answer arrives.
  popups.answer = false;
  pedido('/firmar').flush(body, { status, statusText: '-' });
  expect(await resultado).toBe('continua');
  expect(navigation.go).toHaveBeenCalledWith('banca.alias.listado', { aliasList: cuentas });
  // Fails if a request is still open, which shows that no reassignment was sent.
  backend.verify();
});
