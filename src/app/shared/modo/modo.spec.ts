import { expect, it } from 'vitest';
import { inicialesContacto, modoMedioPagoFormat } from '../filters/modo';
import { arteDe } from './arte';

it.each([
  ['Érica de Ñáñez', 'EN'],
  ['ana', 'a '],
  ['A Paz', ' P'],
  ['3ro piso', ' p'],
  ['', ' '],
])('the initials of "%s" are "%s"', (nombre, expected) => expect(inicialesContacto(nombre)).toBe(expected));

it('describes an account, masked or whole, and a card whose brand is plain text', () => {
  const cuenta = { cbuHash: 'h', accountType: 'SAVINGS', sucursalCode: '5', accountNumber: '00001234' } as const;
  expect(modoMedioPagoFormat(cuenta)).toBe('Pago con transferencia<br>CA$ xxx-x-123/4');
  expect(modoMedioPagoFormat(cuenta, true, true)).toBe('Pago con transferencia desde tu cuenta CA$ 947-5-123/4');
  expect(modoMedioPagoFormat({ ...cuenta, cardId: 'c', tipoTarjeta: 'DEBITO', emisor: 'visa<b>', number: '44444321' })).toBe(
    'Tarjeta de débito<br>Visa&#60;b&#62; 4321',
  );
});

it.each([
  [{ emisor: 'Cabal', number: '65021' }, false, '#142c66, #8a4312', [{ marca: 'Discover' }]],
  [{ emisor: 'Cabal Debito', number: '60421' }, false, '#0c4a5c, #16758c', [{ marca: 'Cabal Personas' }]],
  [{ emisor: 'Visa', tipoBanca: 'PLATINUM', banco: 'Otro' }, false, '#3d4452, #6a7284', [{ marca: 'Visa platinum' }]],
  [{ emisor: 'master', banco: 'Otro' }, true, '#3a4256, #6b4a4f', [{ marca: 'master', banco: 'Otro' }]],
  [{ emisor: 'VISA' }, false, undefined, []],
])('draws %j', (tarjeta, ajena, colores, caras) => {
  expect(arteDe(tarjeta, ajena)).toEqual({ colores, caras });
});
