/*
 * Tests the eCheq menu: the notices built from an answer, and what the check of the terms does
 * before an entry opens.
 */
import { expect, it } from 'vitest';
import { pantalla } from '../../../testing/echeq';
import { MENU } from '../operacion';
import { EcheqMenuCtrl, SIN_TERMINOS } from './echeq-menu.ctrl';

it('the bell has the notices that are due, in its own order', async () => {
  const { ctrl, responder } = await pantalla(EcheqMenuCtrl, MENU);
  await responder('/getNotificaciones', { notificaciones: { repudiados: true, onp: false, cobrados: true } });
  expect(ctrl.notificaciones).toEqual(['Tiene cheques cobrados', 'Tiene cheques repudiados']);
});

// A 200 with an `errorCode` counts as a refusal, like the 400. The 504 leaves the question open,
// so it must not ask the customer to accept anything.
it.each([
  [null, 200, true, false],
  [{ errorCode: '1' }, 200, false, true],
  [{}, 400, false, true],
  [{}, 504, false, false],
])('the terms answered %j (%i) let the customer on: %s, and are to be accepted: %s', async (body, status, sigue, pendientes) => {
  const { element, responder, navigation, popups } = await pantalla(EcheqMenuCtrl, MENU);
  [...element.querySelectorAll('button')].find(({ textContent }) => textContent.includes('Consulta y Gestión'))!.click();
  await responder('/findTerminosYCondiciones', body, status);
  expect(navigation.go.mock.calls.length).toBe(Number(sigue));
  expect(popups.inform.mock.calls).toEqual(pendientes ? [[SIN_TERMINOS]] : []);
  // The remaining outcome: a customer who is neither let on nor asked to accept the terms sees
  // exactly one failure.
  expect(popups.failure.mock.calls.length).toBe(Number(!sigue && !pendientes));
});
