/*
 * Tests the surplus payment from the form to its outcome: the balance limit, the choice of
 * beneficiaries, the request, and the screen that each kind of answer leads to. openScreen gives
 * the controller and a function that answers a request. Its navigation is a mock, so the tests
 * check where the customer would go without opening the next screen.
 */
import { By } from '@angular/platform-browser';
import { expect, it } from 'vitest';
import { corriente, empleado } from '../../testing/pagos-de-empresa';
import { openScreen } from '../../testing/screen';
import { CONST_CORE } from '../core/config/const-core';
import { leerCreacion } from '../segundo-factor';
import { DetallePagoExcedente } from './detalle-pago-excedente.ctrl';
import { PagoExcedenteEmpresaCtrl } from './pago-excedente-empresa.ctrl';
import { PagoExcedentesSFCtrl } from './pago-excedentes-sf.ctrl';

const user = { tipo: 'empresa' } as const;
const lineas = (...montos: number[]) =>
  montos.map((montoCompleto, i) => ({ cuentaDestino: empleado(i + 1), montoCompleto, conceptoIngresado: '', numIdentificador: '' }));
/**
 * The total is 1499.75, which the request must carry as text.
 */
const data = { cuentaOrigen: corriente, diaPago: '2099-05-10', beneficiariosCuentas: lineas(1000.5, 499.25) };

// 600 + 500 = 1100 exceeds the balance of 1000, but 500.99 twice still passes, although it adds up
// to 1001.98. A balance of zero or below blocks nothing.
it.each([
  ['1.000,00', [600, 500], false],
  ['1.000,00', [500.99, 500.99], true],
  ['0,00', [600], true],
  ['-1.000,00', [2000], true],
])('with a balance of %s, %o can be paid: %s', async (saldo, montos, alcanza) => {
  const { formulario } = (await openScreen(PagoExcedenteEmpresaCtrl, { user })).ctrl;
  Object.assign(formulario.lote, { cuentaOrigen: { ...corriente, saldo }, beneficiariosCuentas: lineas(...montos) });
  expect(!formulario.superaSaldo).toBe(alcanza);
});

it('"Seleccionar todo" takes the first 20 received, and a line that is there already counts twice', async () => {
  const { ctrl, screen, answer } = await openScreen(PagoExcedenteEmpresaCtrl, { user });
  ctrl.formulario.lote.cuentaOrigen = corriente;
  await answer('/6', { cuentasTerceros: Array.from({ length: 30 }, (_, i) => empleado(i + 1)) });
  ctrl.formulario.addCuentas(ctrl.formulario.destinos.slice(0, 1));
  screen.changeDetectorRef.markForCheck();
  await screen.whenStable();
  const hoja = screen.debugElement.query(By.css('elegir-beneficiarios')).componentInstance;
  // The search text matches only one beneficiary, yet selecting all still takes the first 20
  // received.
  hoja.buscado = 'Empleado 30';
  hoja.toggleSelectAll();
  expect(hoja.esLimiteBenef).toBe(true);
  // Empleado 2 goes off and on again, and Empleado 20 goes off. With the line added earlier, the
  // count falls from 1 + 20 = 21 to 1 + 19 = 20, which is within the limit.
  for (const i of [1, 1, 19]) hoja.alternar(hoja.beneficiarios[i]);
  expect(hoja.esLimiteBenef).toBe(false);
  hoja.addCuentas();
  const ids = ctrl.formulario.lineas.map(({ cuentaDestino }) => cuentaDestino.idCuentaTercero);
  // Empleado 1 was there already and isn't repeated.
  expect(ids).toEqual(Array.from({ length: 19 }, (_, i) => i + 1));
});

// The rows cover an errorMessage that wins over mensaje, a codigoError that means failure despite
// status 200, and an empty body that gets the generic text.
it.each([
  [{ errorMessage: 'Fuera de horario', mensaje: 'Error' }, 400, 'Fuera de horario'],
  [{ codigoError: -1, mensaje: 'Fuera de horario' }, 200, 'Fuera de horario'],
  [null, 400, CONST_CORE.mensajeError.genericoExtendido],
])('amounts go with two decimals, and the failure %o (%i) tells why and keeps the lines', async (body, status, mensaje) => {
  const { ctrl, answer, navigation } = await openScreen(DetallePagoExcedente, { user, params: { data } });
  // Not awaited, because it can't finish before the test answers the request below.
  void ctrl.confirmar('s');
  const linea = { tipoCuentaDestino: 'CA$', tipoCuentaDestinoDescripcion: '', banco: '947', sucursal: '12', conceptoIngresado: '' };
  expect(await answer('/pagoExcedente/s', body, status)).toEqual({
    idCuentaOrigen: '11',
    montoTotal: '1499.75',
    fechaDePago: '2099-05-10',
    pagoExcedenteDto: [
      { ...linea, numero: '19', beneficiario: 'Empleado 1', monto: '1000.50' },
      { ...linea, numero: '29', beneficiario: 'Empleado 2', monto: '499.25' },
    ],
  });
  expect(navigation.go).toHaveBeenCalledWith('banca.pago-excedentes.error', { mensaje, data });
});

it('what may be there already is not offered again', async () => {
  const { ctrl, answer, navigation } = await openScreen(DetallePagoExcedente, { user, params: { data } });
  void ctrl.confirmar('s');
  // This answer has neither an operation number nor an error, so the payment isn't known to have
  // failed.
  await answer('/pagoExcedente/s', { errorCode: 0 });
  expect(navigation.go).toHaveBeenCalledWith('banca.pago-excedentes.sf', expect.anything());
});

// An operation number alone reads as success. In the last row the operation exists but asking for
// the signature failed, so the screen shows that error.
it.each([
  [{ idOperacion: 7, errorMessage: 'Enviada' }, /Operación exitosa.*Enviada/],
  [{ crearResponse: { errorMessage: 'Sin cupo' } }, /Error.*Sin cupo/],
  [{ crearResponse: { idOperacion: 7 }, solicitarFirmaResponse: { errorCode: 1, errorMessage: 'Sin factor' } }, /Error.*Sin factor/],
])('the creation %o reads %s', async (respuesta, texto) => {
  const { text } = await openScreen(PagoExcedentesSFCtrl, { user, params: { entrega: leerCreacion(respuesta) } });
  await expect.poll(text).toMatch(texto);
});
