/*
 * Checks that only a dirty form raises the question, and that only a refusal keeps the customer
 * there. In the first two rows the answer plays no part, since nobody is asked.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../../testing/app';
import { RedirectService } from './redirect.service';

it.each([
  [undefined, true, 0, 1],
  [{ dirty: false }, true, 0, 1],
  [{ dirty: true }, true, 1, 1],
  [{ dirty: true }, false, 1, 0],
])('a form %o left with the answer %s is asked about %i times and left %i times', async (form, answer, asked, left) => {
  const { popups, navigation } = testApp();
  popups.answer = answer;
  await TestBed.inject(RedirectService).mensajeRedirect('banca.cuentas', form, { a: 1 });
  expect([popups.confirm.mock.calls.length, navigation.go.mock.calls.length]).toEqual([asked, left]);
});
