/*
 * Tests the way to a cash machine key: the check of the mobile key, the search for cards, and the
 * request for the key with its result. Where requests are expected, a test starts the action
 * without awaiting it, answers the requests in their order and then compares the screens that were
 * opened.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../testing/app';
import { ClaveMovilService } from '../clave-movil';
import { CodigoCajeroCtrl } from './codigo.ctrl';
import { ClaveCajeroCtrl } from './menu-tarjetas.ctrl';

/**
 * The params of a test are added to the default card or replace it. `went` shortens each state to
 * its last part, so the expectations don't repeat the common prefix.
 */
function open(params: object = {}) {
  // No token comes out of this stub, which is how the last test gets a wrong 4-digit key.
  const providers = [{ provide: ClaveMovilService, useValue: { generarToken: async () => null } }];
  const app = testApp({ user: { tipo: '1', token: 'abc' }, params: { tarjeta: { pan: '4455' }, ...params }, providers });
  const went = () => app.navigation.go.mock.calls.map(([state, params]) => [state.split('.').at(-1), params]);
  return { ...app, went };
}
/**
 * Returns the promise, so that a test can await it or answer the request first. `open` must have
 * run before.
 */
const confirmar = (digitos: string) => Object.assign(TestBed.createComponent(CodigoCajeroCtrl).componentInstance, { digitos }).confirmar();

// The `pan` is taken from the masked number, here '4455', and not from `plastico`. The list also
// holds a `null` and a card without a masked number, and both must be skipped.
it('knows a credit card by its last four digits, and leaves out one without them', async () => {
  const { answer, went } = open();
  void TestBed.createComponent(ClaveCajeroCtrl).componentInstance.abrir('PIN-CREDITO');
  await answer('/cmactivo', null);
  const tarjeta = { plastico: '6042 01', plasticoEnmascarado: 'XXXX-XXXX-XXXX-4455', apellidoNombre: 'RIOS' };
  await answer('/cabal/tarjetas', { tarjetas: [null, { plastico: '1' }, tarjeta] });
  expect(went()).toEqual([['tarjetas-credito', { tipo: 'PIN-CREDITO', tarjetas: [{ numero: '6042 01', titular: 'RIOS', pan: '4455' }] }]]);
});

// Code -4 comes with status 400, yet the screen of cards still opens, with an empty list.
it('takes a refusal for want of data as no cards at all', async () => {
  const { answer, went } = open();
  void TestBed.createComponent(ClaveCajeroCtrl).componentInstance.abrir('PIN');
  await answer('/cmactivo', null);
  await answer('/denominacionTarjetas', { codigoError: -4, mensaje: 'Sin datos' }, 400);
  expect(went()).toEqual([['tarjetas-debito', { tipo: 'PIN', tarjetas: [] }]]);
});

// An `errorCode` counts as a refusal even with status 200, and its message is shown on a screen of
// its own. After a 504 no screen opens. In both cases `verify` makes sure that no request for
// cards followed.
it.each([
  [{ errorCode: 3, errorMessage: 'Inactiva' }, 200, [['validar-claveMovil', { mensaje: 'Inactiva' }]]],
  [null, 504, []],
])('a first check that fails with %j and %i leads to %j, and asks for no cards', async (body, status, destinos) => {
  const { answer, went, backend } = open();
  void TestBed.createComponent(ClaveCajeroCtrl).componentInstance.abrir('PIN');
  await answer('/cmactivo', body, status);
  expect(went()).toEqual(destinos);
  backend.verify();
});

// For a PIN the key itself is the result, so an answer without `clave` is an error; for a PIL an
// empty answer is a success, with an empty `clavePin`. An `errorCode` outweighs a key that comes
// with it. After a 504 no result is shown, neither key nor error.
it.each([
  ['PIN', '/debito/generarPin', { clave: '0042' }, 200, [['mostrar-resultado', { clavePin: '0042' }]]],
  ['PIN', '/debito/generarPin', {}, 200, [['mostrar-resultado', { error: expect.stringContaining('Momentáneamente') }]]],
  ['PIN-CREDITO', '/cabal/generarPin', { errorCode: '9', clave: '1', mensaje: 'No' }, 200, [['mostrar-resultado', { error: 'No' }]]],
  ['PIL', '/debito/blanquerPil', null, 200, [['mostrar-resultado-pil', { clavePin: '' }]]],
  ['PIL', '/debito/blanquerPil', { codigoError: 152, mensaje: 'No' }, 400, [['mostrar-resultado-pil', { error: 'No' }]]],
  ['PIL', '/debito/blanquerPil', null, 504, []],
])('%s through %s, answered %j with %i', async (tipo, path, body, status, destinos) => {
  const { answer, went } = open({ tipo });
  void confirmar('012345');
  // `answer` gives back the body that was sent. The digits must arrive as text, with their leading
  // zero.
  expect(await answer(path, body, status)).toEqual({ pan: '4455', claveMovil: '012345' });
  expect(went()).toMatchObject(destinos);
});

// With `haySemilla` the digits serve to generate a token. Without a token the customer gets the
// message and no request leaves.
it('sends nothing with a wrong 4-digit key', async () => {
  const { popups, backend } = open({ tipo: 'PIN', haySemilla: true });
  await confirmar('9999');
  expect(popups.inform).toHaveBeenCalledWith('Contraseña de Clave Móvil incorrecta', 'Error de datos');
  backend.verify();
});
