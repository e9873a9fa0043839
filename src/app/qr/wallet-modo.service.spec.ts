/*
 * Tests the wallet requests of a QR payment against a fake backend: which path each call takes,
 * what its body holds, and how the answer is read. The `wallet` helper stores a wallet token
 * first, and its `call` answers one request at a time. The payment tests also follow the card's
 * security code through the device's storage, before and after paying.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../testing/app';
import { cuenta, pagoDe, plan, tarjeta } from '../../testing/qr';
import { ENV } from '../core/config/env';
import { ModoTokenDBService } from '../core/modo/modo-token-db.service';
import { UserService } from '../core/user/user.service';
import { ModoTarjetasDBService } from '../modo';
import { WalletMODOService } from './wallet-modo.service';

async function wallet(token = 'billetera') {
  const { backend } = testApp();
  await TestBed.inject(ModoTokenDBService).setToken(token);
  /** Answers the request of a call, and returns the request's body and the call's result. */
  async function call<T>(pending: Promise<T>, path: string, answer: object = {}) {
    // The service reads the fingerprint and the token before it sends anything, so the request
    // does not exist yet when the call returns. `expectOne` throws until it does, and `waitFor`
    // tries again.
    const request = await vi.waitFor(() => backend.expectOne(ENV.endpoint.url + path));
    request.flush(answer);
    // The trip through JSON drops the fields that are undefined, so the tests compare what the
    // bank would receive. The result can be awaited only after the flush, or the test would hang.
    return { body: JSON.parse(JSON.stringify(request.request.body)), result: await pending };
  }
  return { backend, call, service: TestBed.inject(WalletMODOService), codigos: TestBed.inject(ModoTarjetasDBService) };
}

const PAGAR = '/publico/modo/pagos/pagar';
const conCvv = { secondFactorType: 'TARJETA_CVV', token: 'f', secondFactorData: { cvv: '222' } } as const;
const conClave = { secondFactorType: 'SIN_SEGUNDO_FACTOR', token: 'f', secondFactorData: { contrasena: 'secreta' } } as const;

// The first row has every other flag set, which proves that ownership of the token is checked
// before the rest.
it.each([
  [{ tokenPropio: false, billeteraActiva: true, tokenCelularActivo: true }, 'no-pertenece-al-usuario'],
  [{ tokenPropio: true, billeteraActiva: true, tokenCelularActivo: true }, 'activo'],
  [{ tokenPropio: true, billeteraActiva: true }, 'activo-otro-dispositivo'],
  [{ tokenPropio: true, tokenCelularActivo: true }, 'inactivo'],
])('reads %o as %s', async (answer, status) => {
  const { call, service } = await wallet();
  expect((await call(service.tieneBilleteraActivaPublico(), '/publico/modo/pagos/billetera/activa', answer)).result).toBe(status);
});

it('asks nobody about a device without a wallet', async () => {
  const { backend, service } = await wallet('');
  expect(await service.tieneBilleteraActivaPublico()).toBe('inactivo');
  // Fails if a request is still open, so the answer must have come from the device alone.
  backend.verify();
});

// Plans and promotions go to the public path even while the session is open. The last call repeats
// `getInfoQR` without a session, to show that the path is chosen again for each request.
it('takes the private path while there is a session, but for plans and promotions', async () => {
  const { call, service } = await wallet();
  const users = TestBed.inject(UserService);
  users.saveUserInformation({ tipo: 'persona', token: 'abc' });
  await call(service.getInfoQR('x'), '/privado/modo/pagar/qr/datos/v2');
  await call(service.getPromocionesQR(5, 'x'), '/publico/modo/pagos/qr/promociones');
  await call(service.sendCardInfoQR(['a'], 5, 'x'), '/publico/modo/pagos/qr/financiar');
  users.removeUserInformation();
  const { body } = await call(service.getInfoQR(' <x> '), '/publico/modo/pagos/qr/datos/v2');
  // The scanned text must arrive unchanged, with its spaces and angle brackets.
  expect(body).toMatchObject({ tokenBilletera: 'billetera', qr: ' <x> ' });
});

it('pays from an account', async () => {
  const { call, service } = await wallet();
  const { body } = await call(
    service.pagar({ ...pagoDe({ totalAmount: 110.1, installmentsFinancingEnable: false }), medio: cuenta }, conClave),
    PAGAR,
  );
  // Compares the whole body, so a new field in the order breaks this test. `modoInstallment` is
  // absent because this payment has no instalments.
  expect(body).toEqual({
    tokenBilletera: 'billetera', fingerprint: expect.objectContaining({ language: 'Spanish' }), tipoMedioDePago: 'ACCOUNT', modoCard: null,
    cbu: '9470001', accountId: 7, sistemasPropios: false, comercio: 'Kiosco', monto: 110.1, qr: 'texto', currencyCode: 'ARS',
    firma: { segundoFactor: { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR', claveIngreso: 'secreta' }, tokenFirma: 'f' },
  }); // prettier-ignore
});

it("signs for and pays a plan's total, and replaces a stored code that the bank asked for again", async () => {
  const { call, service, codigos } = await wallet();
  await codigos.guardarTarjeta('a', '111');
  // The plan's total of 120 in 6 instalments must replace the shop's own price in both requests.
  const pago = { ...pagoDe(), medio: tarjeta('a', { habilitada: true }), plan: plan('a', 6, 120) };

  expect((await call(service.solicitarFirma(pago), '/publico/modo/pagos/firma/solicitar')).body).toEqual({
    tokenBilletera: 'billetera', monto: 120, debitoEnCuenta: false, cvvPreexistente: true,
    cvvFechaCaptura: expect.stringMatching(/^\d{4}-.*\.\d{3}Z$/),
  }); // prettier-ignore
  const { body } = await call(service.pagar(pago, conCvv), PAGAR, { icono: 0, cvv: '333' });
  // Both codes travel: the stored 111 as the order's `cvv`, and the typed 222 inside the
  // signature.
  expect(body).toMatchObject({
    monto: 120,
    cbu: '',
    accountId: '',
    cvv: '111',
    cvvOtroBanco: false,
    firma: { segundoFactor: { cvv: '222' } },
  });
  expect(body.modoInstallment).toEqual({ realQuantity: 6, amount: 20, totalFinancialCost: 80.5, annualNominalRate: 60 });
  // The fields that only the screens use, such as `habilitada`, must not reach the bank.
  expect(Object.keys(body.modoCard)).toEqual(['cardId', 'banco', 'emisor', 'tipoTarjeta', 'number', 'vinculada']);
  // `pagar` does not wait for the new code to be saved, so the test has to poll the storage.
  await vi.waitFor(async () => expect((await codigos.getTarjeta('a'))?.cvv).toBe('333'));
});

// Each row breaks one condition for saving the code: the first has another bank's card, the second
// an answer without `icono`.
it.each([
  ['of another bank', 'Otro', { icono: '0', cvv: '333' }],
  ['whose payment was not confirmed', 'Orvalenta', { errorCode: 0, cvv: '333' }],
])('keeps no code of a card %s', async (_, banco, answer) => {
  const { call, service, codigos } = await wallet();
  const guardar = vi.spyOn(codigos, 'guardarTarjeta');
  const { body } = await call(service.pagar({ ...pagoDe(), medio: tarjeta('a', { banco }) }, conCvv), PAGAR, answer);
  // With no stored code, the typed one is sent as the order's `cvv` too.
  expect(body).toMatchObject({ cvv: '222', cvvOtroBanco: banco === 'Otro' });
  expect(guardar).not.toHaveBeenCalled();
});
