/*
 * Taps a menu entry and watches whether its screen is entered. Each test renders the menu in a
 * small host component with one entry, whose fields the test overrides, and then reads the calls
 * of the navigation double. One test holds an entry's check unanswered to cover a second tap and a
 * menu destroyed in the meantime; the other gives the entry an action.
 */
import { Component } from '@angular/core';
import { expect, it, vi } from 'vitest';
import { settled, show, testApp } from '../../../testing/app';
import type { MenuEntry } from '../../core/menu/menu-entries';
import { MenuComponent } from './menu.component';

/**
 * The given fields are spread last, so they override the defaults; whatever a test leaves out
 * stays an entry that leads to a screen.
 */
async function menu(entrada: Partial<MenuEntry>) {
  @Component({ imports: [MenuComponent], template: '<app-menu [entradas]="entradas" />' })
  class Pantalla {
    entradas = [{ text: 'Cuentas', icon: 'home', state: 'banca.cuentas', ...entrada } as MenuEntry];
  }
  const { navigation } = testApp({ user: { tipo: 'empresa', token: 'abc', cuentas: [] } });
  const screen = await show(Pantalla);
  const tap = async () => {
    screen.nativeElement.querySelector('button').click();
    await settled();
  };
  return { navigation, screen, tap };
}

it.each([
  [false, 1],
  [true, 0],
])('a check is asked once; the menu left meanwhile (%s), its screen is entered %i times', async (left, entered) => {
  // Set when `check` is called, because a promise runs its executor at once. Calling `answer`
  // before the first tap would throw.
  let answer!: (passed: boolean) => void;
  const check = vi.fn(() => new Promise<boolean>((resolve) => (answer = resolve)));
  const { navigation, screen, tap } = await menu({ check });
  await tap();
  await tap();
  if (left) screen.destroy();
  answer(true);
  await settled();
  expect([check.mock.calls.length, navigation.go.mock.calls.length]).toEqual([1, entered]);
});

it.each<[MenuEntry['pairs'], number]>([
  [undefined, 1],
  [['cheques/ingresar'], 0],
])('an action takes the place of the screen; with the pairs %o missing it runs %i times', async (pairs, runs) => {
  const action = vi.fn();
  const { navigation, tap } = await menu({ action, pairs });
  await tap();
  expect(action).toHaveBeenCalledTimes(runs);
  expect(navigation.go).not.toHaveBeenCalled();
});
