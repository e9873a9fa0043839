import { expect, it } from 'vitest';
import { openScreen } from '../../../testing/screen';
import { CTSegundoFactorCtrl } from './ct-segundo-factor.ctrl';
import { CuentasTercerosCtrl } from './cuentas-terceros.ctrl';

const user = { tipo: 'empresa' } as const;
/**
 * Given in reverse order, so that the tests also show the sorting, with the accented 'Á' before
 * 'Z'. The `extra` field shows that a row is sent back whole.
 */
const [zoe, alvarez] = [
  { benficiario: 'Zoe', cbu: '1', extra: { id: 5 } },
  { benficiario: 'Álvarez', cbu: '2' },
];
const lista = { listCuentaTercerosPendientesDTO: [zoe, alvarez] };

async function todosElegidos() {
  const app = await openScreen(CuentasTercerosCtrl, { user });
  await app.answer('/TransferenciaCuentasTerceros', lista);
  app.ctrl.buscado = 'zoe';
  app.ctrl.toggleSelectAll();
  return app;
}

it('a refused discard, of hidden rows too, tells why and shows the list anew without ticks', async () => {
  const { ctrl, answer, popups } = await todosElegidos();
  void ctrl.eliminar();
  // The refusal comes with status 200 and is recognised by its `errorCode`.
  expect(await answer('Eliminar', { errorCode: -1, errorMessage: 'No' })).toEqual({ cuentasTercerosPendientes: [alvarez, zoe] });
  await answer('/TransferenciaCuentasTerceros', lista);
  expect(popups.failure).toHaveBeenCalledOnce();
  expect([ctrl.pendientes.items.length, ctrl.seleccion.items, ctrl.selectAll]).toEqual([2, [], false]);
});

it('what was discarded stays away though the list can not be had again', async () => {
  const { ctrl, answer } = await todosElegidos();
  // After sorting the first row is Álvarez; unticking it leaves only Zoe to be discarded.
  ctrl.seleccion.alternar(ctrl.pendientes.items[0]);
  void ctrl.eliminar();
  await answer('Eliminar', null);
  await answer('/TransferenciaCuentasTerceros', null, 500);
  expect(ctrl.pendientes.items).toEqual([alvarez]);
});

it('a failed request for the signature tells why, and keeps the ticks', async () => {
  const { ctrl, answer, popups, navigation } = await todosElegidos();
  void ctrl.agendar();
  await answer('/firma', { codigoError: -1, mensaje: 'No' }, 400);
  expect(popups.failure).toHaveBeenCalledOnce();
  expect(navigation.go).not.toHaveBeenCalled();
  expect(ctrl.seleccion.items).toHaveLength(2);
});

// Only an answer without an error code or icon of its own counts as signed; an empty one is
// refused.
it.each([
  [{ errorMessage: 'Agendados' }, 'Agendados'],
  [{ icono: 1, errorMessage: 'No' }, 'refused'],
  [{ errorCode: '3', errorMessage: 'No' }, 'refused'],
  [null, 'refused'],
])('the signature answered with %o ends as "%s"', async (body, final) => {
  const params = {
    response: { idOperacion: 7, errorCode: 0, firma: { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' } },
    accountsSelected: [zoe],
  };
  const { ctrl, answer } = await openScreen(CTSegundoFactorCtrl, { user, params });
  // The rejection is caught right away, because the promise is awaited only after the answer has
  // been given.
  const firma = ctrl.ajustes.firmar!({ contrasena: 'clave' }, 'SIN_SEGUNDO_FACTOR').catch(() => ({ error: true }));
  expect(await answer('Confirmar', body)).toEqual({
    beneficiarios: [zoe],
    operacion: { usuario: '', repitUsuario: '', idOperacion: 7, tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR', claveIngreso: 'clave' },
  });
  expect(await firma).toMatchObject(final === 'refused' ? { error: true } : { icono: '0', mensaje: final });
});
