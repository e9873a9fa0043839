/*
 * Tests the home from its controller down to the HTTP requests, with a simulated backend, and the
 * pure functions for account texts and statement dates directly. The tests of the home differ in
 * what the login brought, which decides whether a request goes out. The last two tests move the
 * device to another time zone, to prove that dates follow the bank's.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { settled, show, testApp } from '../../testing/app';
import type { Cuenta } from '../core/user/user.model';
import { today } from '../shared/calendar/dates';
import { cuentaVisible } from './cuenta-visible';
import { CuentasCtrl } from './cuentas.ctrl';
import { fechaInforme } from './tenencias-secciones';

/**
 * A complete account in pesos; a test names only the fields that matter to it.
 */
const cuenta = (id: string, more: Partial<Cuenta> = {}): Cuenta => ({
  id, descripcionCorta: 'CC$', cuentaFormateada: '947-001-000123/4', tipoYcuentaFormateada: '', simboloMoneda: '$', moneda: '1', saldo: '1,00', consulta: true, ...more,
}); // prettier-ignore

const home = async (params: object, cuentas: Cuenta[] | null) => {
  // The app with its user must be set up before the controller is created, because the constructor
  // already reads both the parameters and the user.
  const app = testApp({ params, user: { tipo: '2', token: 'abc', cuentas } });
  const { componentInstance: ctrl } = await show(CuentasCtrl);
  return { ...app, ctrl };
};

describe('the accounts home', () => {
  it('puts fetched balances on their own accounts, where the movements find them too', async () => {
    // The id 15 is the beginning of 150, so a match on part of the text would put a balance on the
    // wrong account.
    const cuentas = [cuenta('150'), cuenta('15'), cuenta('9', { promocionesModo: 1 })];
    const { ctrl, backend } = await home({}, cuentas);
    // The answer comes in another order than the question, so only matching by id gives the right
    // result.
    backend.expectOne(({ urlWithParams }) => urlWithParams.endsWith('?idCuentas=150&idCuentas=15&idCuentas=9')).flush([
      { id: '9', saldo: '9,00' },
      { id: '15', saldo: '2,00' },
      { id: '150', saldo: null },
    ]); // prettier-ignore
    await settled();
    // A balance of null becomes empty text, and account 9 is left out because its
    // `promocionesModo` is 1.
    expect(ctrl.cuentas.map(({ id, saldo }) => [id, saldo])).toEqual([['150', ''], ['15', '2,00']]); // prettier-ignore
    expect(cuentas[1].saldo).toBe('2,00');
  });

  it('asks for no balance straight after the login, which brought them', async () => {
    const { backend, ctrl } = await home({ login: true, mensaje: null }, [cuenta('1')]);
    backend.expectNone(() => true);
    expect(ctrl.cuentas).toHaveLength(1);
  });

  // A login alone doesn't prevent the request: with neither accounts nor a message there is
  // nothing to show yet.
  it.each([{}, { login: true }])('asks for the accounts that the login did not bring, entered with %j', async (params) => {
    const { backend, ctrl } = await home(params, null);
    backend.expectOne(({ url }) => url.endsWith('/privado/cuentas/saldosConsolidados')).flush({ cuentas: [cuenta('7')] });
    await settled();
    expect(ctrl.cuentas.map(({ id }) => id)).toEqual(['7']);
  });

  it('tells a customer without accounts what the login said, also after a request that failed', async () => {
    const { ctrl, backend } = await home({ mensaje: '<b>Sin cuentas</b>' }, null);
    // The failure has no body and so no reason from the bank, which leaves the message from the
    // parameters in place.
    backend.expectOne(({ url }) => url.endsWith('/privado/cuentas/saldosConsolidados')).flush(null, { status: 500, statusText: 'x' });
    await settled();
    expect(ctrl.user.mensajeCuentas).toBe('<b>Sin cuentas</b>');
  });
});

// The columns are the short description and symbol as received, then the type, symbol and spoken
// label as shown. Only dollar accounts get lower-case letters, and "Caja" is read as "Cuenta
// caja".
it.each([
  ['CC$', '$', 'CC$', '$', 'Cuenta corriente en pesos número: 947-001-000123/4'],
  ['CAU$S', 'U$S', 'CAu$s', 'u$s', 'Cuenta caja de ahorro en dólares número: 947-001-000123/4'],
  ['CCU$S', 'U$S', 'CCu$s', 'u$s', 'Cuenta corriente en dólares número: 947-001-000123/4'],
])('a %s account shows and reads as one', (descripcionCorta, simboloMoneda, tipo, simbolo, etiqueta) => {
  expect(cuentaVisible(cuenta('1', { descripcionCorta, simboloMoneda }))).toMatchObject({
    tipo,
    simbolo,
    etiqueta,
    numero: '001-000123/4',
  });
});

/**
 * Read while the file loads, before a test changes it.
 */
const zone = process.env['TZ'];
afterEach(() => {
  process.env['TZ'] = zone;
});

it('the statement is dated by what was reported first, else by the last year', () => {
  process.env['TZ'] = 'Asia/Tokyo';
  // 22:00 on December 31st at UTC-3 is 10:00 on January 1st in Tokyo, so reading the year by the
  // device's clock would give one too many.
  const en = (year: number) => Date.parse(`${year}-12-31T22:00:00-03:00`);
  // The loan's 2019 wins over the securities' 2018, because the loans are asked first.
  expect(fechaInforme({ prestamosBSPS: [{ fecha: en(2019) } as never], cuentaTitulos: [{ fechaInformada: en(2018) } as never] })).toBe(
    '31/12/2019',
  );
  expect(fechaInforme({ saldosCuentas: [], plazosFijos: [] })).toBe(`31/12/${Number(today().slice(0, 4)) - 1}`);
});

it("the last login has the bank's hour, also where the device's clock skips it", async () => {
  // On that night Madrid's clocks jump from 2:00 to 3:00, so 2:30 doesn't exist there and a
  // conversion through local time would shift it.
  process.env['TZ'] = 'Europe/Madrid';
  const { ctrl } = await home({}, []);
  ctrl.user.ultimoIngreso = { string: '29/03/2026 02:30' };
  expect(ctrl.ultimoIngreso).toBe('Domingo 29/03 2:30 Am');
});
