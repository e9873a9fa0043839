/*
 * Checks how the bank's answers are read as done, notice, refused or unsaid, and what a failed
 * operation tells its caller. The first table hands plain objects to `outcome`. The other tests go
 * through `pay`, which sends a request by `Api` to a test backend, so they also cover that a
 * refusal with status 200 rejects. `pay` sets up the application itself, so a test that pays twice
 * must reset TestBed in between.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../../testing/app';
import { listen } from '../events/event.service';
import { Api } from './api';
import { alreadyReported } from './error-body';
import { evenIfRefused, outcome, reasonOf, unanswered } from './outcome';

// Codes outrank `icono`: "0" with code "-1" is refused. "E12" becomes NaN, which isn't 0, so it is
// refused too. The last two rows both have operation 7 and code 3, but count as done only if the
// challenge was what failed.
it.each([
  [{ errorCode: '0', errorMessage: 'OK' }, 'done'],
  [{ icono: 0, errorCode: null }, 'done'],
  [{ icono: '2', errorCode: 0 }, 'notice'],
  [{ icono: 1 }, 'refused'],
  [{ icono: '0', codigoError: '-1' }, 'refused'],
  [{ errorCode: 'E12' }, 'refused'],
  [{ errorMessage: 'Hola', icono: '' }, 'unsaid'],
  [undefined, 'unsaid'],
  [{ errorCode: 0, crearResponse: { idOperacion: 7, errorCode: '3' } }, 'refused'],
  [{ errorCode: 0, crearResponse: { idOperacion: null, errorMessage: 'Sin cupo' } }, 'refused'],
  [{ crearResponse: { errorCode: 0, errorMessage: 'Creada' } }, 'unsaid'],
  [{ errorCode: 3, crearResponse: { idOperacion: 7 } }, 'refused'],
  [{ errorCode: 3, crearResponse: { idOperacion: 7 }, solicitarFirmaResponse: { errorCode: 3 } }, 'done'],
])('%j reads as %s', (answer, read) => {
  expect(outcome(answer)).toBe(read);
});

/**
 * The request must be pending before `expectOne`, which throws unless exactly one matches. The
 * promise is returned unawaited, so that the caller can look at its rejection.
 */
function pay(status: number, body: object | null) {
  const { backend } = testApp({ user: { tipo: '2', token: 'abc' } });
  TestBed.runInInjectionContext(() => listen('session:errorDeNegocio', () => undefined));
  const paid = TestBed.inject(Api).post<void, unknown>('/privado/pagar')();
  backend.expectOne(() => true).flush(body, { status, statusText: 'answered' });
  return paid;
}

// `mensaje` comes before `errorMessage`, but an empty text or " Ok " is skipped. In the nested row
// the top level reports success, so the reason has to come from `crearResponse`.
it.each([
  [200, { codigoError: -1, mensaje: 'Sin fondos', errorMessage: 'ERR' }, { reason: 'Sin fondos', told: false, unanswered: false }],
  [200, { errorCode: '3', mensaje: '', errorMessage: 'Cerrada' }, { reason: 'Cerrada', told: false, unanswered: false }],
  [200, { errorCode: '3', mensaje: ' Ok ' }, { reason: undefined, told: false, unanswered: false }],
  [403, { codigoError: 8, mensaje: 'Sin saldos' }, { reason: 'Sin saldos', told: false, unanswered: false }],
  [400, { errorCode: '-1', errorMessage: 'Cerrada' }, { reason: 'Cerrada', told: true, unanswered: false }],
  [
    200,
    { errorCode: 0, errorMessage: 'OK', crearResponse: { idOperacion: null, errorMessage: 'Sin cupo' } },
    { reason: 'Sin cupo', told: false, unanswered: false },
  ],
  [504, null, { reason: undefined, told: false, unanswered: true }],
])('an operation answered %i %j fails', async (status, body, expected) => {
  const read = (failure: unknown) => ({ reason: reasonOf(failure), told: alreadyReported(failure), unanswered: unanswered(failure) });
  // A payment that resolves yields "paid", which equals no expected object, so a missed refusal
  // fails the test.
  expect(await pay(status, body).then(() => 'paid', read)).toEqual(expected);
});

it('a caller that reads refusals itself gets those that came as an answer', async () => {
  await expect(evenIfRefused(pay(200, { errorCode: 3 }))).resolves.toEqual({ errorCode: 3 });
  // TestBed can't be configured again once something was injected from it, and the second `pay`
  // needs a new application.
  TestBed.resetTestingModule();
  await expect(evenIfRefused(pay(400, { errorCode: 3 }))).rejects.toMatchObject({ status: 400 });
});

it('a refusal that is read like an answer has no holes in its lists either', async () => {
  const refusal = pay(200, { errorCode: 3, estado: [null, { cheque: '7' }] });
  await expect(evenIfRefused(refusal)).resolves.toEqual({ errorCode: 3, estado: [{ cheque: '7' }] });
});
