/*
 * Checks the deposit of cheques at two levels. The pure functions are called directly for the
 * request body, the displayed rows and the reading of the bank's answer. One last case goes
 * through the screen's controller with a simulated server, to see what a refusal does to
 * navigation and popups.
 */
import { expect, it } from 'vitest';
import { pantalla, unCheque } from '../../../testing/echeq';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { RespuestaDeposito } from '../echeq.resource';
import { cuerpoDeDeposito, datosDepositados, datosPorDepositar, leerDeposito } from './deposito';
import { EcheqDepositarCtrl } from './echeq-depositar.ctrl';

const cuenta = { id: '5' } as CuentaPropia;

// A single cheque keeps its total as the original text '1.234,56', while its line carries the
// number 1234.56. The date is reformatted, and the issuer's name goes unescaped.
it('one cheque goes with its total as shown', () => {
  const linea = {
    nroCheque: '77', idCheque: 'ABC', fechaPago: '10/05/2026', cmc7: '0720011043000', nombreBenef: 'Aceros <b>SA</b>',
    cuitEmisor: '30-70000000-8', tipoDocBenef: 'CUIT', documentoBenef: '30712345671', monto: 1234.56,
  }; // prettier-ignore
  expect(cuerpoDeDeposito([unCheque()], cuenta)).toEqual({ cheques: [linea], montoTotal: '1.234,56', idCuentaOrigen: '5' });
});

// Adding 0.1 and 0.2 as floating-point numbers gives 0.30000000000000004. In cents it is 10 + 20 =
// 30, and 30 / 100 is exactly the 0.3 that `toBe` demands. The dollar sign differs on purpose: U$D
// before the deposit, U$S after it.
it('several are added in cents, and keep their currency', () => {
  const cheques = ['0,10', '0,20'].map((monto) => unCheque({ monto }));
  expect(cuerpoDeDeposito(cheques, cuenta).montoTotal).toBe(0.3);
  expect(datosPorDepositar(cheques)).toContainEqual(['Monto Total', 'U$D 0,30', { monto: true }]);
  expect(datosDepositados(cheques, cuenta)).toContainEqual(['Monto Total', 'U$S 0,30', { monto: true }]);
});

const activada = (iconoBusinessPK: number | string) => ({
  activarResponse: { activarResponse: { estadoDetalle: 'Detalle', estado: { tipoEstado: { iconoBusinessPK } } } },
});

// Codes and marks come as numbers or as text. An error code outweighs a good mark (fourth case),
// and an accepted answer without a mark still counts as an error (the last three).
it.each<[RespuestaDeposito | undefined, string, string]>([
  [{ errorCode: '0', ...activada(0) }, '0', 'Detalle'],
  [{ errorCode: 0, ...activada('2') }, '2', 'Detalle'],
  [{ errorCode: 0, ...activada(1) }, '1', 'Detalle'],
  [{ errorCode: 3, errorMessage: 'No', ...activada(0) }, '1', 'No'],
  [{ errorCode: 0, errorMessage: 'No' }, '1', 'No'],
  [{ errorCode: 0, activarResponse: { activarResponse: {} } }, '1', 'Últimos Movimientos'],
  [undefined, '1', 'Últimos Movimientos'],
])('the answer %j has the mark %s', (respuesta, icono, mensaje) => {
  const resultado = leerDeposito(respuesta);
  expect(resultado).toMatchObject({ icono, error: icono === '1', mensaje: expect.stringContaining(mensaje) });
  expect(!!resultado.detalle).toBe(icono !== '1');
});

it('a deposit that is refused is told, and can be offered again', async () => {
  const params = { cheque: unCheque(), cuenta };
  const { ctrl, responder, navigation, popups } = await pantalla(EcheqDepositarCtrl, 'banca.echeq.depositarDetalle', params);
  // Not awaited, because it can't finish until the simulated answer on the next line arrives.
  void ctrl.generarOperacionDepositar('s');
  await responder('/confirmarYActivar', {}, 400);
  // No navigation and one failure popup: the user stays on the confirmation.
  expect([navigation.go.mock.calls.length, popups.failure.mock.calls.length]).toEqual([0, 1]);
});
