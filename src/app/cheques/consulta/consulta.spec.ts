/*
 * Tests the form that looks for cheques: when its summary is kept or cleared, and which message
 * stands in for it if there are no cheques to show.
 */
import { expect, it } from 'vitest';
import { openScreen } from '../../../testing/screen';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { ChequesIndicarCuentaCtrl } from './indicar-cuenta.ctrl';

/**
 * The query reads only the `id`, so the cast spares the other fields.
 */
const cuenta = (id: string) => ({ id }) as CuentaPropia;

/**
 * Leaves the form with account 1 chosen and a query under way. The query isn't awaited, because it
 * ends only when the test calls `answer`.
 */
async function propios() {
  const params = { tipoCheque: 'propios', subtipoCheque: 'porCamara' };
  const { answer, ctrl } = await openScreen(ChequesIndicarCuentaCtrl, { user: { tipo: '2' }, params });
  ctrl.setCuenta(cuenta('1'));
  void ctrl.consultar();
  return { ctrl, answer: (body: object | null, status?: number) => answer('PorCamara', body, status) };
}

it('a summary, here of a cheque that came alone, goes with the account and the days that it was asked for', async () => {
  const { ctrl, answer } = await propios();
  await answer({ cheques: { nroCheque: '7' } });
  expect(ctrl.consulta.resumen).toMatchObject({ cheques: [{ nroCheque: '7' }], cantidad: 1 });
  ctrl.setCuenta(cuenta('2'));
  expect(ctrl.consulta.resumen).toBeUndefined();
  void ctrl.consultar();
  ctrl.setDias('2026-05-01', '2026-05-02');
  await answer({ cheques: [{}] });
  expect(ctrl.consulta.resumen).toBeUndefined();
});

// The last two rows reach the same text by different paths: code -4 arrives as an error without a
// message, `null` as a success without cheques.
it.each([
  [400, { mensaje: 'Fuera de horario' }, 'Fuera de horario'],
  [400, {}, 'Momentáneamente'],
  [400, { codigoError: -4 }, 'No se encontraron cheques.'],
  [200, null, 'No se encontraron cheques.'],
])('an answer of %i %j is told as %s', async (status, body, texto) => {
  const { ctrl, answer } = await propios();
  await answer(body, status);
  expect([ctrl.consulta.resumen, ctrl.emptyListMessage]).toEqual([undefined, expect.stringContaining(texto)]);
});
