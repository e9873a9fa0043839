/*
 * Checks the name in the greeting and whether the person may go on. The name comes from the user
 * or, failing that, from the refusal's first line; a refusal of two lines hides the way on.
 */
import { expect, it } from 'vitest';
import { show, testApp } from '../../testing/app';
import { AdherenteMigrado } from './adherente-migrado.ctrl';

it.each([
  ['JUAN CARLOS', '', '¡Hola Juan Carlos!', true],
  [null, 'Hola  MARIA<br>Tu banca se mudó.', '¡Hola Maria!', false],
  [null, '', '¡Hola!', true],
])('greets %s, refused with "%s", as "%s"', async (nombreOperador, data, saludo, puedeSeguir) => {
  testApp({ user: { tipo: '1', nombreOperador }, params: { data } });
  const { nativeElement } = await show(AdherenteMigrado);
  expect(nativeElement.querySelector('h2').textContent.trim()).toBe(saludo);
  expect(nativeElement.textContent.includes('Seguir con Orvalenta Móvil')).toBe(puedeSeguir);
});
