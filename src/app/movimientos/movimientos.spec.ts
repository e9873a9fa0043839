/*
 * Tests the movements screen through its controller, and `leerDia` and `compartir` directly. The
 * screen tests open it for account 7 and, where it sends requests, answer them by a part of their
 * path in an order that the test chooses. That control over the order is what makes the case of a
 * late answer possible.
 */
import { expect, it } from 'vitest';
import { openScreen } from '../../testing/screen';
import type { Cuenta, User } from '../core/user/user.model';
import { addDays, today } from '../shared/calendar/dates';
import { compartir } from './compartir';
import { leerDia } from './dias';
import { MovimientosCtrl } from './movimientos.ctrl';

const cuenta: Cuenta = { id: '7', tipoYcuentaFormateada: 'CA$ 1/2', simboloMoneda: '$', moneda: '1', cbu: '947' };

/**
 * The kinds "1" and "2" meet the limits of 120 and 180 movements, those of a persona and an
 * empresa.
 */
const movimientos = (tipo = '1', cuentas = [cuenta]) => openScreen(MovimientosCtrl, { params: { idCuenta: '7' }, user: { tipo, cuentas } });

// The first four rows sit on either side of the two limits. The last has 510 movements in all but
// 10 in its first day, which shows that the days aren't added up.
it.each([
  ['1', [119], false],
  ['1', [120], true],
  ['2', [179], false],
  ['2', [180], true],
  ['1', [10, 500], false],
])('a customer of kind %s with days of %j movements is sent to the web for more: %s', async (tipo, dias, hayMas) => {
  const { ctrl, answer } = await movimientos(tipo);
  // `fill` repeats one empty object, which is enough because only the number of movements counts.
  await answer('/movimientos/ultimos/7', { movimientosPorFecha: dias.map((length) => ({ movimientos: Array(length).fill({}) })) });
  expect(ctrl.hayMas).toBe(hayMas);
});

it('a tab’s late answer does not show under the other, and the balance in UVA stays for the visit', async () => {
  const { ctrl, answer } = await movimientos();
  // Changes the tab while the first tab's request is still open.
  ctrl.mostrar(ctrl.pestanas[1]);
  await answer('/ultimoMes/7', { movimientosPorFecha: [], mostrarSaldoUva: true, saldoUva: { saldoActual: '5,00' } });
  // This answer has one day, so a list that accepted it would not be empty below.
  await answer('/ultimos/7', { movimientosPorFecha: [{}] });
  expect(ctrl.dias.items).toEqual([]);
  ctrl.mostrar(ctrl.pestanas[0]);
  // The first tab is asked for again and fails, which must not remove the balance that the second
  // one brought.
  await answer('/ultimos/7', {}, 400);
  expect([ctrl.saldoUva, ctrl.dias.estado]).toEqual(['5,00', 'fallido']);
});

// One account without a CBU, then no account at all.
it.each([[[{ ...cuenta, cbu: undefined }]], [[]]])('of the accounts %j none can be shown', async (cuentas) => {
  const { navigation, backend } = await movimientos('1', cuentas);
  expect(navigation.go).toHaveBeenCalledWith('banca.cuentas');
  // The predicate matches whatever was requested, so this fails if the constructor went on to load
  // something after leaving.
  backend.expectNone(() => true);
});

it('a day shows in words, without the amounts that are none, with their cents or not', () => {
  const movimientos = [
    { credito: '0,00', debito: '-1,00' },
    { credito: '1.000', debito: '0' },
  ];
  // The time is 23:30 at -03:00, which is already 6 March in UTC, so reading the day in UTC would
  // fail here. `toEqual` ignores undefined properties, so the amounts that `leerDia` leaves out
  // needn't be listed.
  expect(leerDia({ fechaMovimientos: Date.parse('2024-03-05T23:30-03:00'), movimientos })).toEqual({
    fecha: 'martes, 5 de marzo de 2024',
    esHoy: false,
    movimientos: [{ debito: '1,00' }, { credito: '1.000,00' }],
  });
  // Yesterday is not today, and a text that is no date must give false instead of throwing.
  expect([today(), addDays(today(), -1), 'nunca'].map((dia) => leerDia({ fechaMovimientos: dia }).esHoy)).toEqual([true, false, false]);
});

it('a name adds nothing to the links that share an account', () => {
  // `&`, `=` and `#` have a meaning in a link: left unencoded, they would start another parameter
  // or cut the rest off.
  const user = { razonSocial: 'Paz', nombreOperador: 'A&bcc=x@y.z', apellidoOperador: '#B', cuitFormateado: '20-1-2' } as User;
  const { texto, mail, publicar } = compartir(cuenta, user, 'MI.ALIAS');
  expect(texto).toBe('Número de cuenta: CA$ 1/2\nTitular: Paz\nCUIT: 20-1-2\nCBU: 947\nAlias: MI.ALIAS');
  // Reading the link back finds just two parameters and no `bcc`, so the name stayed inside the
  // body.
  expect(Object.fromEntries(new URL(mail).searchParams)).toEqual({
    subject: 'Datos cuenta Orvalenta',
    body: 'CA$ 1/2\n Titular: A&bcc=x@y.z, #B\n CUIT: 20-1-2\nCBU: 947\nAlias: MI.ALIAS',
  });
  // The `s` flag lets the dot match the line break between the name and the alias. Finding the
  // alias at the end shows that `#` cut nothing off.
  expect(new URL(publicar).searchParams.get('text')).toMatch(/A&bcc=x@y.z, #B.*MI\.ALIAS$/s);
});
