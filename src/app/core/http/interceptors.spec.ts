/*
 * Sends requests through the HTTP client of a test app and checks what callers, event listeners
 * and the loading overlay notice of the outcome. The test plays the backend: a request stays open
 * until `flush` or `error` answers it, so a session can change or time can pass in between. A
 * table covers which event a status and code raise before the caller hears of the failure. The
 * other tests cover the credential, the time limit, answers that outlive their session, the
 * overlay and refused downloads.
 */
import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { ENV } from '../config/env';
import { AppEvents, EventService } from '../events/event.service';
import { LoadingService } from '../popup/loading.service';
import { UserService } from '../user/user.service';
import { Api } from './api';

/**
 * Lies under the endpoint and contains `/privado/`, so requests to it carry the session's token
 * and their answers are dropped once that token changes.
 */
const privado = `${ENV.endpoint.url}/privado/datos`;

/** Sends a request that fails, and returns the events and callbacks in their order. */
function failing(status: number, body: object | null, options: { online?: boolean; url?: string } = {}) {
  const app = testApp({ user: { tipo: '2', token: 'abc', cuentas: [] } });
  app.platform.online = options.online ?? true;
  const heard: unknown[] = [];
  const events = TestBed.inject(EventService);
  // An event missing from this list goes unnoticed: a row that expects only `failure` proves
  // silence for these names alone.
  const names: (keyof AppEvents)[] = [
    'session:firstPass', 'session:passExpired', 'session:userBlocked', 'session:errorLogin', 'session:errorConnect', 'session:update',
    'session:expiredToken', 'session:invalidToken', 'session:internalError', 'session:sessionEnded', 'session:errorDeNegocio',
    'operations:invalidState', 'access:noPermitidoTarjeta', 'connection:error', 'connection:disconnected',
  ]; // prettier-ignore
  for (const name of names) events.on(name, (payload) => heard.push(payload === undefined || payload === body ? name : [name, payload]));
  TestBed.inject(HttpClient)
    .get(options.url ?? privado)
    .subscribe({ next: () => heard.push('success'), error: () => heard.push('failure') });
  const request = app.backend.expectOne(options.url ?? privado);
  // Status 0 means that no answer came. The error body is then a `ProgressEvent`, which
  // `errorBody` turns into an empty object.
  if (status) request.flush(body, { status, statusText: 'refused' });
  else request.error(new ProgressEvent('error'));
  return heard;
}

describe('a failed answer', () => {
  // The status decides which table reads the code: -6 raises `session:update` with 403 but
  // `access:noPermitidoTarjeta` with 400. Code 8 with 403 succeeds only because this request is a
  // GET. Code -4 is listed without an event, so its `errorCode` of -1 is not consulted, whereas
  // 201 without a `codigoError` is. A refusal with status 200 fails without an event, since the
  // events depend on 400 or 403.
  it.each([
    [403, { codigoError: 4 }, ['session:firstPass', 'failure']],
    [403, { codigoError: '100' }, ['session:expiredToken', 'failure']],
    [403, { codigoError: 151 }, ['session:userBlocked', 'failure']],
    [403, { codigoError: -6 }, ['session:update', 'failure']],
    [403, { codigoError: 77 }, ['failure']],
    [403, null, ['failure']],
    [403, { codigoError: 8 }, ['success']],
    [400, { codigoError: -6 }, ['access:noPermitidoTarjeta', 'failure']],
    [400, { codigoError: 104 }, ['operations:invalidState', 'failure']],
    [400, { codigoError: '104' }, ['operations:invalidState', 'failure']],
    [400, { codigoError: -1, errorCode: -1 }, ['session:errorDeNegocio', 'failure']],
    [400, { codigoError: -4, errorCode: -1 }, ['failure']],
    [400, { errorCode: 201 }, ['session:errorDeNegocio', 'failure']],
    [400, { codigoError: -5, mensaje: 'Otra sesión' }, [['session:sessionEnded', 'Otra sesión'], 'failure']],
    [200, { codigoError: '-1' }, ['failure']],
    [200, { errorCode: '0' }, ['success']],
    [500, {}, ['connection:error', 'failure']],
    [404, null, ['connection:error', 'failure']],
    [0, null, ['connection:error', 'failure']],
  ])('%i %o is heard of as %o', (status, body, expected) => {
    expect(failing(status, body)).toEqual(expected);
  });

  it('without a network tells that there is none; a 404 then tells nothing', () => {
    expect(failing(0, null, { online: false })).toEqual(['connection:disconnected', 'failure']);
    // `failing` sets up an app of its own, so the first one must be discarded before the second
    // call.
    TestBed.resetTestingModule();
    expect(failing(404, null, { online: false })).toEqual(['failure']);
  });
});

describe('the credential', () => {
  // Returns the address so that the call can stand inside `expectOne(...)`: the argument is
  // evaluated first, so the request is already open when it is looked up.
  const sent = (url: string) => {
    TestBed.inject(HttpClient)
      .get(url)
      .subscribe({ error: () => undefined });
    return TestBed.inject(UserService) && url;
  };

  // `/privado/` takes precedence over `/onbording`, so the second path gets the session's token,
  // not `onb_token`. The public path gets the app's version.
  it.each([
    ['/privado/datos', 'abc'],
    ['/privado/onbording', 'abc'],
    ['/onbording/alta', 'onb'],
    ['/publico/sucursales', '10.7'],
  ])('of %s is %s', (path, credential) => {
    const { backend, platform } = testApp({ user: { tipo: '2', token: 'abc' } });
    platform.session.set('onb_token', 'onb');
    expect(backend.expectOne(sent(ENV.endpoint.url + path)).request.headers.get('authorization')).toBe(credential);
  });

  it('is not the token for another host, and none after the session ended', () => {
    // The other host's address contains `/privado/` too, so only the check of the address's
    // beginning keeps the token from it.
    const { backend } = testApp({ user: { tipo: '2', token: 'abc' } });
    expect(backend.expectOne(sent('https://otro.example/privado/datos')).request.headers.get('authorization')).toBe('10.7');
    TestBed.inject(UserService).removeUserInformation();
    expect(backend.expectOne(sent(privado)).request.headers.has('authorization')).toBe(false);
  });
});

// Without a limit of its own, a request falls back to the default of `TIME_LIMIT`, here 30
// seconds.
it.each([
  [undefined, 30_000],
  [50_000, 50_000],
])('an answer whose time limit is %s is waited for %i ms', async (timeLimit, timeout) => {
  vi.useFakeTimers();
  testApp();
  const error = vi.fn();
  TestBed.inject(Api).post<void, unknown>('/publico/datos', { timeLimit })().catch(error);
  // The async variant also runs pending promise callbacks, which `catch` needs. One millisecond
  // before the limit nothing may have failed yet.
  await vi.advanceTimersByTimeAsync(timeout - 1);
  expect(error).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(error).toHaveBeenCalledWith(expect.objectContaining({ status: 0 }));
  expect(TestBed.inject(LoadingService).visible).toBe(false);
});

it('an answer of a session that has ended tells nobody', () => {
  const { backend } = testApp({ user: { tipo: '2', token: 'old' } });
  const heard = vi.fn();
  TestBed.inject(EventService).on('session:expiredToken', heard);
  TestBed.inject(HttpClient).get(privado).subscribe({ next: heard, error: heard });
  // The token changes from `old` to `new` while the request is open, so its refusal is dropped
  // before the code is looked up. Otherwise code 100 would end the new session.
  TestBed.inject(UserService).saveUserInformation({ tipo: '2', token: 'new' });
  backend.expectOne(privado).flush({ codigoError: 100 }, { status: 403, statusText: 'refused' });
  expect(heard).not.toHaveBeenCalled();
});

it('a refusal that ends the session does not reach its caller', () => {
  const { backend } = testApp({ user: { tipo: '2', token: 'abc' } });
  // The listener runs during the broadcast, so the token is already gone when the interceptor
  // compares it with the earlier one, and the stream completes without an error.
  TestBed.inject(EventService).on('session:expiredToken', () => TestBed.inject(UserService).removeUserInformation());
  const error = vi.fn();
  TestBed.inject(HttpClient).get(privado).subscribe({ error });
  backend.expectOne(privado).flush({ codigoError: 100 }, { status: 403, statusText: 'refused' });
  expect([TestBed.inject(UserService).getUserToken(), error.mock.calls]).toEqual([null, []]);
});

it('the loading overlay shows from 100 ms after the first request until the last answer', () => {
  vi.useFakeTimers();
  const { backend } = testApp({ user: { tipo: '2', token: 'abc' } });
  const loading = TestBed.inject(LoadingService);
  const client = TestBed.inject(HttpClient);
  client.get(`${privado}/1`).subscribe();
  client.get(`${privado}/2`).subscribe();
  vi.advanceTimersByTime(99);
  expect(loading.visible).toBe(false);
  vi.advanceTimersByTime(1);
  expect(loading.visible).toBe(true);
  backend.expectOne(`${privado}/1`).flush({});
  expect(loading.visible).toBe(true);
  backend.expectOne(`${privado}/2`).flush({});
  expect(loading.visible).toBe(false);
});

it("a request that hangs beyond its session has no part in the next one's overlay", () => {
  vi.useFakeTimers();
  const { backend } = testApp({ user: { tipo: '2', token: 'abc' } });
  const loading = TestBed.inject(LoadingService);
  // Never answered: the overlay must disappear after the login's answer although this request is
  // still open.
  TestBed.inject(HttpClient).get(privado).subscribe();
  TestBed.inject(UserService).removeUserInformation();
  TestBed.inject(HttpClient).get('/login').subscribe();
  vi.advanceTimersByTime(100);
  expect(loading.visible).toBe(true);
  backend.expectOne('/login').flush({});
  expect(loading.visible).toBe(false);
});

it('a file that is refused with status 200 is not handed over as the file', async () => {
  const { backend } = testApp({ user: { tipo: '2', token: 'abc' } });
  const refusal = { errorCode: '-1', errorMessage: 'Sin datos' };
  const file = TestBed.inject(Api).file(privado);
  // The JSON type is what gets the blob read. Its parsed content then counts as a refusal, and the
  // promise rejects with the object instead of resolving to a `Blob`.
  backend.expectOne(privado).flush(new Blob([JSON.stringify(refusal)], { type: 'application/json' }));
  await expect(file).rejects.toMatchObject({ error: refusal });
});
