/*
 * Checks how a draft becomes the order that is sent, and what the confirmation screen does when
 * the bank refuses it. The first test calls `ordenDe` directly; the second opens the screen and
 * answers its request with status 400.
 */
import { expect, it } from 'vitest';
import { openScreen } from '../../testing/screen';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import { DinvexaDetalleCtrl } from './detalle.ctrl';
import { Borrador, ordenDe } from './orden';

const anterior = (descripcionDocumento: string, numeroDocumento: string | number) => ({
  orden: { documento: { descripcionDocumento, numeroDocumento } },
});

// For 'LC 1234567', the first three characters are 'LC ', and the split at the space leaves 'LC'.
it.each<[Borrador, string, string | number]>([
  [{ tipoDocumento: 'PAS', dni: '1234567' }, 'PAS', 1234567],
  [anterior('DNI 12.345.678', '12.345.678'), 'DNI', '12345678'],
  [anterior('LC 1234567', 1234567), 'LC', '1234567'],
])('%j is for the holder of %s %j', (documento, tipoDocumento, numeroDoc) => {
  const orden = ordenDe({ ...documento, monto: '5.000,00', cuenta: { id: '1' } as CuentaPropia });
  expect(orden).toMatchObject({ tipoDocumento, numeroDoc, importeDebitar: '5000.00' });
});

// `errorMessage` wins over `mensaje`; with neither, the generic text appears.
it.each([
  [{ errorMessage: 'Supera el límite', mensaje: 'Error' }, 'Supera el límite'],
  [{ mensaje: 'Sin saldo' }, 'Sin saldo'],
  [{}, expect.stringContaining('Momentáneamente')],
])('an order refused with %j tells why, and can be tried again', async (rechazo, motivo) => {
  const data = { tipoDocumento: 'DNI', dni: '1234567', monto: '5.000,00', cuenta: { id: '1' } };
  const { ctrl, answer, popups } = await openScreen(DinvexaDetalleCtrl, { params: { data } });
  void ctrl.guardarOperacion();
  await answer('generarDinvexa', rechazo, 400);
  // There is exactly one popup, and `entrega` is still undefined.
  expect([popups.inform.mock.calls, ctrl.entrega]).toEqual([[[motivo, 'Error']], undefined]);
});
