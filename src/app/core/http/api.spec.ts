/*
 * Tests how the API client turns a path and an input into a request, and how it settles the
 * answer. Requests stay in a test backend, where a test inspects them and flushes an answer by
 * hand. The later tests deal with actions whose answer may get lost: such a call can stay pending
 * for good while an event tells where to look for the result.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { settled, testApp } from '../../../testing/app';
import { ENV } from '../config/env';
import { EventService } from '../events/event.service';
import { LoadingService } from '../popup/loading.service';
import { Api } from './api';
import { reasonOf } from './outcome';

const start = () => ({ backend: testApp().backend, api: TestBed.inject(Api) });

// A value named in the path is encoded there and is not repeated in the query: "a/b ñ" becomes
// "a%2Fb%20%C3%B1", so its slash does not split the path. Null and undefined are left out, but 0
// and an empty text are sent.
it.each([
  ['/cuentas/:id', { id: 'a/b ñ', moneda: '1' }, '/cuentas/a%2Fb%20%C3%B1?moneda=1'],
  ['/cuentas', { desde: null, hasta: undefined, pagina: 0, texto: 'a&b' }, '/cuentas?pagina=0&texto=a%26b'],
  ['/cuentas/', { estado: '' }, '/cuentas/?estado='],
  ['/cuentas', {}, '/cuentas'],
])('%s with %o asks for %s', (path, input, asked) => {
  const { api, backend } = start();
  // The promise is not awaited, because without a flushed answer it would never settle.
  void api.get<object, unknown>(path)(input);
  const { urlWithParams } = backend.expectOne(() => true).request;
  expect(urlWithParams).toBe(ENV.endpoint.url + asked);
});

// "tipo" goes into the path and leaves the body, while "0007" stays a text and keeps its zeros. A
// list is posted as it is.
it.each([
  ['/firmar/:tipo', { tipo: 'multiple', clave: '0007' }, { clave: '0007' }],
  ['/firmar', [1, 2], [1, 2]],
])('%s posts %o as JSON, without what stands in the path', (path, input, body) => {
  const { api, backend } = start();
  void api.post<object, unknown>(path)(input);
  const { request } = backend.expectOne(() => true);
  expect(request.body).toEqual(body);
  expect(request.headers.get('Content-Type')).toBe('application/json');
});

it('a bare text is posted without quotes', () => {
  const { api, backend } = start();
  // As JSON the text would arrive with quotes around it, as "A1B2".
  void api.post<string, unknown>('/eliminar')('A1B2');
  expect(backend.expectOne(() => true).request.serializeBody()).toBe('A1B2');
});

it('a value goes in the path, the query and the body where the action says so', () => {
  const { api, backend } = start();
  const input = { conFirma: 's', id: 7 };
  // By default a value used in the path is missing from the body. The two functions override this:
  // the body is the whole input, and id is also sent in the query.
  void api.post<typeof input, unknown>('/adherir/:conFirma', { body: (all) => all, query: ({ id }) => ({ id }) })(input);
  expect(backend.expectOne(`${ENV.endpoint.url}/adherir/s?id=7`).request.body).toEqual(input);
});

// Null is removed from lists at any depth, but stays where it is the value of a property, as in
// "saldo". The values 0, empty text and false are no holes, though they are falsy.
it.each([
  [[null, { id: 1 }], [{ id: 1 }]],
  [{ dias: [{ pagos: [{ id: 1 }, null] }, null] }, { dias: [{ pagos: [{ id: 1 }] }] }],
  [
    { saldo: null, cuotas: [0, '', false] },
    { saldo: null, cuotas: [0, '', false] },
  ],
])('the lists of %j arrive without their holes, and the rest as it came', async (answer, read) => {
  const { api, backend } = start();
  const asked = api.get<void, unknown>('/pagos')();
  backend.expectOne(() => true).flush(answer);
  expect(await asked).toEqual(read);
});

it.each([
  [false, true],
  [true, false],
])('quiet %s: the overlay covers a slow request: %s', (quiet, covered) => {
  // The fake clock must be in place before the request, because the request starts the overlay's
  // timer.
  vi.useFakeTimers();
  const { api } = start();
  void api.get<void, unknown>('/cuentas', { quiet })();
  // Well past the 100 ms after which the overlay appears.
  vi.advanceTimersByTime(500);
  expect(TestBed.inject(LoadingService).visible).toBe(covered);
});

describe('the answer of what is done at once', () => {
  const lugar = { texto: 'Turnos' };

  // The last column picks the options. Without it the answer has to say something, so a null body
  // or a null errorCode counts as lost; "unread" accepts an empty one. "heard" makes a lost answer
  // reject instead of staying silent. A status alone does not decide: 429 is a refusal with a
  // message and lost without one, and 500 is a refusal if it has an error code.
  it.each<[string, object | null, number, 'resolves' | 'rejects' | 'is lost', way?: 'unread' | 'heard']>([
    ['an answer', { errorCode: 0 }, 200, 'resolves'],
    ['an empty one', null, 200, 'is lost'],
    ['one that says nothing', { errorCode: null }, 200, 'is lost'],
    ['an empty one that nobody reads', {}, 200, 'resolves', 'unread'],
    ['a refusal', { errorCode: 3 }, 200, 'rejects'],
    ['a refusal', { mensaje: 'No' }, 400, 'rejects'],
    ['a refusal', { codigoError: '7' }, 500, 'rejects'],
    ['a server that broke off', { error: 'Internal Server Error' }, 500, 'is lost'],
    ['none', null, 504, 'is lost'],
    ['none, where that is heard', null, 504, 'rejects', 'heard'],
    ['a gateway that waited in vain', null, 408, 'is lost'],
    ['a gateway that was too busy', null, 429, 'is lost'],
    ['a refusal', { mensaje: 'Demasiados intentos' }, 429, 'rejects'],
  ])('%s, %j with status %i, %s', async (_, body, status, expected, way) => {
    const { api, backend } = start();
    const [lost, settledAs] = [vi.fn(), vi.fn()];
    TestBed.inject(EventService).on('operations:unanswered', lost);
    const send = api.post<void, object>('/turnos');
    const sent = (way ? api.act(send, lugar, way === 'heard' ? { hears: true } : undefined) : api.act(send, lugar, { speaks: true }))();
    void sent.then(
      () => settledAs('resolves'),
      () => settledAs('rejects'),
    );
    backend.expectOne(() => true).flush(body, { status, statusText: 'x' });
    await settled();
    // A lost answer neither resolves nor rejects, so the caller's next steps don't run. The event
    // carries the place instead.
    expect(settledAs.mock.calls).toEqual(expected === 'is lost' ? [] : [[expected]]);
    expect(lost.mock.calls).toEqual(expected === 'is lost' ? [[lugar]] : []);
  });

  it('is a refusal that tells where to look, once an answer of the same screen got lost', async () => {
    const { api, backend } = start();
    const send = api.act(api.post<void, unknown>('/turnos'), lugar, { hears: true });
    const answer = async (status: number) => {
      // Turns a rejection into its reason, so that the steps below can compare plain values.
      const reason = send().then(undefined, reasonOf);
      backend.expectOne(() => true).flush({ mensaje: status === 400 ? 'Ya no' : null }, { status, statusText: 'x' });
      return reason;
    };
    // The order matters: the first refusal comes before a loss and has its bare text. The 504 then
    // gives no reason, and makes the next refusal add where to look.
    expect([await answer(400), await answer(504)]).toEqual(['Ya no', undefined]);
    expect(await answer(400)).toMatch(/^Ya no<br>.*Turnos/);
    // A new screen host in the document counts as another screen, so the earlier loss no longer
    // adds its hint.
    document.body.append(document.createElement('app-screen-host'));
    expect(await answer(400)).toBe('Ya no');
    // Removes the element again, so that later tests start with an empty body.
    document.body.replaceChildren();
  });

  it.each([
    ['empresa', 1],
    ['persona', 0],
  ] as const)('to the creation of a %s is lost %i times: a person signs it first', async (tipo, times) => {
    // The two users get the same 504, so the difference in broadcasts comes from the user type
    // alone.
    const { backend } = testApp({ user: { tipo, token: 'abc' } });
    const lost = vi.fn();
    TestBed.inject(EventService).on('operations:unanswered', lost);
    TestBed.inject(Api)
      .create<void, object>('/pagos')()
      .catch(() => undefined);
    backend.expectOne(() => true).flush(null, { status: 504, statusText: 'x' });
    await settled();
    expect(lost).toHaveBeenCalledTimes(times);
  });
});
