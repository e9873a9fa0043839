import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../../testing/app';
import { ENV } from '../config/env';
import { Api } from './api';

const start = () => ({ backend: testApp().backend, api: TestBed.inject(Api) });

it.each([
  ['/cuentas/:id', { id: 'a/b ñ', moneda: '1' }, '/cuentas/a%2Fb%20%C3%B1?moneda=1'],
  ['/cuentas', { desde: null, hasta: undefined, pagina: 0, texto: 'a&b' }, '/cuentas?pagina=0&texto=a%26b'],
  ['/cuentas', {}, '/cuentas'],
])('%s with %o asks for %s', (path, input, asked) => {
  const { api, backend } = start();
  void api.get<object, unknown>(path)(input);
  const { urlWithParams } = backend.expectOne(() => true).request;
  expect(urlWithParams).toBe(ENV.endpoint.url + asked);
});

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
