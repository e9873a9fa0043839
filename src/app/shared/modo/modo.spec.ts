/*
 * Checks the texts and styles derived from wallet data, calling the functions directly without
 * rendering a component.
 */
import { expect, it } from 'vitest';
import { inicialesContacto, modoMedioPagoFormat } from '../formats/modo';
import { arteDe } from './arte';

// The result keeps two places: a space stands for an initial that is not taken, accents are
// dropped and the case stays as typed.
it.each([
  ['Érica de Ñáñez', 'EN'],
  ['ana', 'a '],
  ['A Paz', ' P'],
  ['3ro piso', ' p'],
  ['', ' '],
])('the initials of "%s" are "%s"', (nombre, expected) => expect(inicialesContacto(nombre)).toBe(expected));

// Of "00001234" the first four characters are dropped, leaving 123 and the check digit 4. The last
// case has account fields too, yet its `cardId` makes it a card. Its brand must come out escaped
// because the text contains `<br>` markup.
it('describes an account, masked or whole, and a card whose brand is plain text', () => {
  const cuenta = { cbuHash: 'h', accountType: 'SAVINGS', sucursalCode: '5', accountNumber: '00001234' } as const;
  expect(modoMedioPagoFormat(cuenta)).toBe('Pago con transferencia<br>CA$ xxx-x-123/4');
  expect(modoMedioPagoFormat(cuenta, true, true)).toBe('Pago con transferencia desde tu cuenta CA$ 947-5-123/4');
  expect(modoMedioPagoFormat({ ...cuenta, cardId: 'c', tipoTarjeta: 'DEBITO', emisor: 'visa<b>', number: '44444321' })).toBe(
    'Tarjeta de débito<br>Visa&#60;b&#62; 4321',
  );
});

it.each([
  [{ emisor: 'Cabal', number: '65021' }, false, ['cabal-credito-discover'], [{ marca: 'Discover' }]],
  [{ emisor: 'Cabal Debito', number: '60421' }, false, ['cabal-debito'], [{ marca: 'Cabal Personas' }]],
  [{ emisor: 'Visa', tipoBanca: 'PLATINUM', banco: 'Otro' }, false, ['visa', 'visa-platinum'], [{ marca: 'Visa platinum' }]],
  [{ emisor: 'master', banco: 'Otro' }, true, ['mastercard', 'mastercard-gen'], [{ marca: 'master', banco: 'Otro' }]],
  [{ emisor: 'VISA' }, false, [], []],
])('draws %j', (tarjeta, ajena, estilos, caras) => {
  // The order of the styles matters here and follows the table in `arteDe`. `toEqual` ignores
  // undefined fields, so the Visa row passes without naming `banco`.
  expect(arteDe(tarjeta, ajena)).toEqual({ estilos: estilos.map((estilo) => `buzon-tarjeta-${estilo}`), caras });
});
