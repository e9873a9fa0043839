/*
 * Tests the company's salary batch, both within the bank and to other banks: amounts, dates,
 * identifiers, and which accounts may be paid. abrir opens the form, answers its request for
 * beneficiaries and chooses a source account. Its enviar then plays the confirmation screen, since
 * navigation is a mock, and returns the body that was sent. Each test answers the request for the
 * first payment date itself, or leaves it open.
 */
import { expect, it } from 'vitest';
import { enviar as tocar, typeInto } from '../../../testing/app';
import { corriente, empleado, fechaPago } from '../../../testing/pagos-de-empresa';
import { openScreen } from '../../../testing/screen';
import { Beneficiario, Confirmacion, sinCargar } from '../../transferencias';
import { PagoHaberesEmpresaCtrl } from './pago-haberes-empresa.ctrl';
import type { TipoHaberes } from './tipos-haberes';

async function abrir(tipoTransferencia: TipoHaberes, cuentasTerceros: Beneficiario[] = []) {
  const app = await openScreen(PagoHaberesEmpresaCtrl, { params: { tipoTransferencia }, user: { tipo: 'empresa' } });
  const { formulario } = app.ctrl;
  await app.answer('/1', { cuentasTerceros });
  formulario.lote.cuentaOrigen = corriente;
  const enviar = async (path: string) => {
    await formulario.continuar();
    // Takes confirmacion from the parameters of the latest navigation, so continuar must have
    // succeeded. crear isn't awaited, because its request is answered on the next line.
    void (app.navigation.go.mock.lastCall![1].confirmacion as Confirmacion).crear('n');
    return app.answer(path, {});
  };
  return { ...app, formulario, lote: formulario.lote, enviar };
}

// Adding 0.1 and 0.2 directly gives 0.30000000000000004; in cents it is 10 + 20 = 30, sent as 0.3.
it('a batch in the bank adds up in cents, and goes without a date where the bank tells none', async () => {
  const { formulario, answer, enviar, popups } = await abrir('terceroMismoBancoHaberes');
  // Within the bank a refused date doesn't stop the batch: fechaDePago is left out and no popup
  // appears.
  await answer('/fechaPago', { codigoError: -1, mensaje: 'Cerrado' }, 400);
  const dos = empleado(2, { legajo: 7, descripcionTipoCuenta: 'Caja' });
  formulario.addCuentas([dos, empleado(1)]);
  Object.assign(formulario.lineas[0], { montoCompleto: 0.1, conceptoIngresado: 'Mayo' });
  formulario.lineas[1].montoCompleto = 0.2;
  // Adding the same beneficiary again makes no second line and keeps the amount already entered.
  formulario.addCuentas([dos]);
  const cuenta = { tipoCuentaDestino: 'CA$', banco: '947', sucursal: '12' };
  expect(await enviar('/pagoMismoBanco/n')).toEqual({
    idCuentaOrigen: '11',
    montoTotal: 0.3,
    pagoHaberesDto: [
      {
        ...cuenta,
        tipoCuentaDestinoDescripcion: 'Caja',
        numero: '29',
        beneficiario: 'Empleado 2',
        legajo: 7,
        monto: '0.1',
        conceptoIngresado: 'Mayo',
      },
      { ...cuenta, numero: '19', beneficiario: 'Empleado 1', monto: '0.2', conceptoIngresado: '' },
    ],
  });
  expect(popups.failure).not.toHaveBeenCalled();
});

it('each gets an amount of their own, though the bank gives nobody a number', async () => {
  const { formulario, screen, element } = await abrir('terceroMismoBancoHaberes');
  // Without idCuentaTercero the two beneficiaries can't be told apart by number, so the lines need
  // another identity to keep their amounts separate.
  const sinNumero = [1, 2].map((id) => ({ ...empleado(id), idCuentaTercero: undefined! }));
  const cajas = () => [...element.querySelectorAll<HTMLInputElement>('[aria-label^="Ingrese la parte entera"]')];
  for (const [i, monto] of ['100', '250'].entries()) {
    formulario.addCuentas([sinNumero[i]]);
    // The second line is added after the first amount is typed, to show that redrawing the list
    // leaves the first box alone.
    screen.changeDetectorRef.markForCheck();
    await screen.whenStable();
    typeInto(cajas()[i], monto);
    await screen.whenStable();
  }
  expect(formulario.lineas.map(({ montoCompleto }) => montoCompleto)).toEqual([100, 250]);
  expect(cajas().map(({ value }) => value)).toEqual(['100', '250']);
});

it('a batch to other banks sends the typed identifier, and leaves the beneficiary without it', async () => {
  const { formulario, lote, screen, answer, enviar } = await abrir('diferidaHaberes');
  // The bank may send the instant as text; the batch still gets the day 2099-05-10.
  await answer('/fechaPago', { fechaPago: String(fechaPago) });
  // The path ends in the last day that can be chosen, 2099-08-08, which is 90 days after the
  // first. The answer fills diasDeshabilitados.
  await answer('/20990808', [{ fecha: '2099-05-25' }]);
  // The saved beneficiary has no usable identifier, so the type and number must come from the
  // line.
  const guardado = { idCuentaTercero: 1, beneficiario: 'Ana', cbu: '285', tipoCuit: 0, cuit: '' };
  formulario.addCuentas([guardado]);
  lote.concepto = { businessPK: 'HAB', description: 'Haberes' };
  Object.assign(formulario.lineas[0], { montoCompleto: 1500.5, conceptoIngresado: 'Mayo', tipoIdentificador: '2' });
  screen.changeDetectorRef.markForCheck();
  expect(await tocar(screen)).toBe('Completar “Número de identificador” para continuar.');
  formulario.lineas[0].numIdentificador = '20123456786';
  // The chosen concept goes out as conceptoIngresado and codigoConcepto, while the text typed in
  // the line, 'Mayo', becomes observacion.
  expect(await enviar('/pagoHaberesDiferido/n')).toEqual({
    idCuentaOrigen: '11',
    montoTotal: 1500.5,
    diaPago: '2099-05-10',
    pagoHaberesDiferidoDto: [
      {
        monto: '1500.5',
        conceptoIngresado: 'Haberes',
        codigoConcepto: 'HAB',
        observacion: 'Mayo',
        beneficiario: 'Ana',
        cbuDestino: '285',
        tipoCuit: '2',
        idTributario: '20123456786',
      },
    ],
  });
  // The typed identifier belongs to this batch only, so the saved beneficiary must stay as it was.
  expect([guardado.tipoCuit, guardado.cuit, lote.diasDeshabilitados]).toEqual([0, '', ['2099-05-25']]);
});

// Other banks can't be paid without a first date. A refusal and an answer with a null date both
// lead to the menu, but under different titles.
it.each([
  [{ codigoError: -1, mensaje: 'Cerrado' }, 'ERROR'],
  [{ fechaPago: null }, 'Aviso'],
])('no first date for other banks (%o) ends the visit under "%s"', async (body, titulo) => {
  const { answer, popups, navigation } = await abrir('diferidaHaberes');
  await answer('/fechaPago', body);
  expect(popups.failure).toHaveBeenCalledWith(expect.anything(), undefined, titulo);
  expect(navigation.go).toHaveBeenCalledWith('banca.transferencias.menu');
});

// Here the batch comes back as data with its day already set, so a refused date must not send the
// customer to the menu.
it('a batch that is changed is not lost when the first date can not be had again', async () => {
  const params = {
    tipoTransferencia: 'diferidaHaberes',
    data: { ...sinCargar(), diaPago: '2099-05-20', diaPagoLong: fechaPago, beneficiariosCuentas: [] },
  };
  const { answer, navigation } = await openScreen(PagoHaberesEmpresaCtrl, { params, user: { tipo: 'empresa' } });
  await answer('/fechaPago', { codigoError: -1, mensaje: 'Cerrado' }, 400);
  expect(navigation.go).not.toHaveBeenCalled();
});

it('a chosen day outlasts the answer with the first one', async () => {
  const { answer, lote } = await abrir('terceroMismoBancoHaberes');
  lote.diaPago = '2099-06-01';
  await answer('/fechaPago', { fechaPago });
  // The answer sets the range, from its own day to 90 days later, but doesn't replace the day
  // chosen before it came.
  expect(lote).toMatchObject({ diaPago: '2099-06-01', fechaDesde: '2099-05-10', fechaHasta: '2099-08-08' });
});

it('every fault of the lines is told, in order, and nothing goes on', async () => {
  const { formulario, popups, navigation } = await abrir('diferidaHaberes');
  // The first beneficiary's type, 9, counts as not filled in. The other two have a type, one from
  // the beneficiary and one from the line, but a wrong check digit: 20-12345678 needs 6, not 0 or
  // 1.
  formulario.addCuentas([empleado(1, { tipoCuit: 9, cuit: '1' }), empleado(2, { tipoCuit: '1' }), empleado(3)]);
  formulario.lineas[1].numIdentificador = '20123456780';
  Object.assign(formulario.lineas[2], { tipoIdentificador: '3', numIdentificador: '20123456781' });
  await formulario.continuar();
  expect(popups.inform.mock.calls).toEqual([
    ['Se debe completar el tipo de identificador', 'Aviso'],
    [expect.stringContaining('CUIT 20-12345678-0'), 'CUIT inválido'],
    [expect.stringContaining('CDI 20-12345678-1'), 'CDI inválido'],
  ]);
  expect(navigation.go).not.toHaveBeenCalled();
});

it('no dollar account is paid, nor the source itself, whichever is chosen first', async () => {
  // This account matches the source that abrir chooses, so it is offered only while another source
  // is chosen.
  const propia = empleado(3, { tipoCuenta: 'CC$', sucursal: '001', numero: '500' });
  const { formulario, lote } = await abrir('terceroMismoBancoHaberes', [empleado(1), empleado(2, { tipoCuenta: 'CAU$S' }), propia]);
  expect(formulario.destinos).toEqual([empleado(1)]);
  formulario.elegirOrigen({ ...corriente, numero: '501' });
  expect(formulario.destinos).toEqual([empleado(1), propia]);
  formulario.addCuentas(formulario.destinos);
  // Going back to the first source also removes the line that pays that same account.
  formulario.elegirOrigen(corriente);
  expect(lote.beneficiariosCuentas.map(({ cuentaDestino }) => cuentaDestino)).toEqual([empleado(1)]);
});
