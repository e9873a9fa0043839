/*
 * Tests the screen that links accounts, against a faked backend. `open` shows it with three
 * accounts, of which only the first is linked, and returns helpers that tap a box or save and
 * answer the request. The tests check the reasons for not saving, the list that is sent and the
 * message after an answer.
 */
import { expect, it } from 'vitest';
import { enviar, isHeldBack, settled, show, testApp } from '../../testing/app';
import { ENV } from '../core/config/env';
import { Adhesion } from './adhesion.ctrl';

const adhesionList = [
  { id: 7, descripcion: 'Cuenta Corriente $', moneda: '$', numero: '1', vinculada: true },
  { id: 8, descripcion: 'Caja de Ahorro U$S', moneda: 'U$S', numero: '2', vinculada: false },
  { id: 9, descripcion: 'Cuenta Especial', moneda: '$', numero: '3', vinculada: false },
];

async function open() {
  const app = testApp({ user: { tipo: '1', token: 'abc' }, params: { adhesionList } });
  const screen = await show(Adhesion);
  const element: HTMLElement = screen.nativeElement;
  const boxes = [...element.querySelectorAll('input')];
  const guardar = [...element.querySelectorAll('button')].at(-1)!;
  // Clicks a box, and tells whether the save button is free to use afterwards.
  const tap = async (box: number) => {
    boxes[box].click();
    await screen.whenStable();
    return !isHeldBack(guardar);
  };
  // Answers the one request that saving sends, and returns its body: the accounts as the bank
  // would receive them.
  const save = async (answer: object) => {
    guardar.click();
    await screen.whenStable();
    const request = app.backend.expectOne(`${ENV.endpoint.url}/privado/adherentes/vincularCuentasIndividuo`);
    request.flush(answer);
    await settled();
    return request.request.body;
  };
  return { element, screen, tap, save };
}

it('names the accounts, and can save a change that leaves one linked', async () => {
  const { element, screen, tap } = await open();
  expect([...element.querySelectorAll('.numero')].map((numero) => numero.textContent)).toEqual(['CC$: 1', 'CAU$S: 2', '3']);
  expect(await enviar(screen)).toBe('No hay cambios para guardar.');
  // Account 7 was the only linked one, so this tap leaves none. Linking account 8 below makes the
  // change valid.
  expect(await tap(0)).toBe(false);
  expect(await enviar(screen)).toBe('Deje vinculada al menos una cuenta.');
  expect(await tap(1)).toBe(true);
});

it('sends every account as it came, with its present link', async () => {
  const { element, tap, save } = await open();
  await tap(1);
  expect(await save({ errorCode: 0 })).toEqual([adhesionList[0], { ...adhesionList[1], vinculada: true }, adhesionList[2]]);
  expect(element.textContent).toContain('¡Los cambios han sido guardados con éxito!');
});

it('tells a refusal that comes as an answer', async () => {
  const { element, tap, save } = await open();
  await tap(1);
  // The request itself succeeds here: only the `errorCode` other than 0 makes it a refusal.
  await save({ errorCode: 5 });
  expect(element.textContent).toContain('No fue posible guardar los cambios');
});
