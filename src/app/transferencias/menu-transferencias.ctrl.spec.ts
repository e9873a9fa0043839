/*
 * Checks which entries the transfers menu offers and whether a tap on a guarded entry leads on.
 * `menu` shows the screen for a given user and returns the texts of its rows and a `tap` helper.
 */
import { expect, it } from 'vitest';
import { settled, show, testApp } from '../../testing/app';
import type { UserSource } from '../core/user/user.model';
import { MenuTransferenciasCtrl } from './menu-transferencias.ctrl';

async function menu(user: UserSource) {
  const app = testApp({ user: { token: 'abc', cuentas: [], permisos: [{ componente: 'pagoExcedentes', funcion: 'ingresar' }], ...user } });
  // The screen looks up its menu by this state as it is created, so it must be set before `show`.
  app.navigation.current = 'banca.transferencias.menu';
  const screen = await show(MenuTransferenciasCtrl);
  const filas = [...screen.nativeElement.querySelectorAll('.fila')] as HTMLElement[];
  const tap = async (text: string) => {
    filas.find(({ textContent }) => textContent.trim() === text)!.click();
    await settled();
  };
  return { ...app, tap, textos: filas.map(({ textContent }) => textContent.trim()) };
}

// Of the eight entries, the four meant for companies are left out.
it('offers what is for the customer', async () => {
  const { textos } = await menu({ tipo: 'persona' });
  expect(textos).toEqual(['Banco Orvalenta', 'A cuentas de Otros Bancos', 'Pago de Haberes', 'Dinvexa']);
});

// The last column counts the calls to `go`, `inform` and `failure`, in that order: [0, 1, 0] means
// that the customer was told why and stayed on the menu.
it.each([
  [{ esCooperativaDeTrabajo: true }, 200, [1, 0, 0]],
  [{ esCooperativaDeTrabajo: false }, 200, [0, 1, 0]],
  [{ codigoError: -1, mensaje: 'No' }, 400, [0, 0, 1]],
])('surplus payments, answered %o (%i), are entered, refused or not had: %o', async (body, status, expected) => {
  const { tap, backend, navigation, popups } = await menu({ tipo: 'empresa' });
  await tap('Pago de Excedente');
  backend.expectOne(({ url }) => url.endsWith('/esCooperativaDeTrabajo')).flush(body, { status, statusText: 'x' });
  await settled();
  expect([navigation.go, popups.inform, popups.failure].map(({ mock }) => mock.calls.length)).toEqual(expected);
});

// Entering and being informed exclude each other, so the popup count is one minus the entries.
it.each([
  [true, 1],
  [false, 0],
])('an operator who signs (%s) enters the pending beneficiaries %i times', async (operadorFirmante, entered) => {
  const { tap, navigation, popups } = await menu({ tipo: 'empresa', operadorFirmante });
  await tap('Agendar beneficiarios pendientes');
  expect(navigation.go).toHaveBeenCalledTimes(entered);
  expect(popups.inform).toHaveBeenCalledTimes(1 - entered);
});
