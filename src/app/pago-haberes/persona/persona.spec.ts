/*
 * Tests two screens of the single salary against simulated answers: the form for a dollar account,
 * and the detail when the payment is refused. `openScreen` builds the screen with its parameters,
 * and each `answer` settles the request with the given path.
 */
import { expect, it } from 'vitest';
import { corriente, empleado } from '../../../testing/pagos-de-empresa';
import { openScreen } from '../../../testing/screen';
import { sinCargar } from '../../transferencias';
import { DetallePagoCtrl } from './detalle-pago.ctrl';
import { PagoHaberesCtrl } from './pago-haberes.ctrl';

/**
 * Has no source account, limits or date yet, so the form requests all three.
 */
const pago = () => ({ ...sinCargar(), cuentaDestino: empleado(1, { tipoCuenta: 'CAU$S', legajo: 7 }), conceptoIngresado: '' });

it('a dollar salary gets dollar accounts and the dollar limit, also without a first date', async () => {
  const { ctrl, answer } = await openScreen(PagoHaberesCtrl, { params: { data: pago() } });
  const dolares = { ...corriente, id: '12', simboloMoneda: 'U$S' };
  // The date fails first, to show that accounts and limits still load without it.
  await answer('/fechaPago', null, 400);
  await answer('/cuentas/payroll', { cuentas: [corriente, dolares] });
  const limites = [
    { monedaSimbolo: '$', monto: '9.000,00' },
    { monedaSimbolo: 'U$S', monto: '5.000,50' },
  ];
  // The text "5.000,50" is read as 5000.50 and loses its cents. The peso limit is passed over,
  // like the peso account.
  await answer('/limites/payroll', { limites });
  expect([ctrl.data.listas!.cuentas.items, ctrl.limite?.maximo]).toEqual([[dolares], 5000]);
});

it('a refused salary stays on its confirmation, and tells why', async () => {
  const data = { ...pago(), cuentaOrigen: corriente, montoCompleto: 1500.5, diaPago: '2099-05-10' };
  const { ctrl, answer, popups, navigation } = await openScreen(DetallePagoCtrl, { params: { data } });
  // Not awaited, because it can't finish before the answer below.
  void ctrl.guardarOperacion();
  // `answer` returns the body that was sent, so one step both checks the request and refuses it.
  expect(await answer('/haberes/pago', { errorCode: -1, errorMessage: 'No' })).toEqual({
    monto: '1500.5', idCuentaOrigen: '11', conceptoIngresado: '', fechaPago: '2099-05-10', tipoCuentaDestino: 'CAU$S', banco: '947',
    sucursal: '12', numero: '19', beneficiario: 'Empleado 1', legajo: 7,
  }); // prettier-ignore
  expect(popups.failure).toHaveBeenCalledOnce();
  expect(navigation.go).not.toHaveBeenCalled();
});
