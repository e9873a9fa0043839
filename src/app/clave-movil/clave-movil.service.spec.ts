/*
 * Tests how the service reads the token server's answers for the seed and for the time. `answered`
 * starts a call, plays the server's reply and returns either the result or the error's message, so
 * that one table can hold both successes and failures.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../testing/app';
import { ClaveMovilService } from './clave-movil.service';

/** Asks the token server through the service, and answers with the given status and text. */
async function answered<T>(ask: (service: ClaveMovilService) => Promise<T>, status: number, text: string): Promise<T | string> {
  const { backend } = testApp({ user: { tipo: '2', token: 'abc' } });
  // Not awaited yet: the call only settles after `flush` below, so waiting here would never end.
  const result = ask(TestBed.inject(ClaveMovilService)).catch((fallo: Error) => fallo.message);
  const sent = backend.expectOne(({ url }) => url.endsWith('/a.php'));
  // The signed-in user has a token, so this proves that it is not sent to the token server.
  expect(sent.request.headers.has('authorization')).toBe(false);
  sent.flush(text, { status, statusText: 'x' });
  return result;
}

// Code 99 stands for a failed request or the text about a wrong URL, bare or in a list. Code 70
// stands for an answer that can't be read or has no text as its first entry.
it.each([
  ['respuesta(["a1b2"])', 200, 'a1b2'],
  ['respuesta(["URL Incorrecta - contacte Soporte Security"]);', 200, 'Código de asociación incorrecto (cód. 99)'],
  ['respuesta("URL Incorrecta - contacte Soporte Security")', 200, 'Código de asociación incorrecto (cód. 99)'],
  ['otra(["a1b2"])', 200, 'Código de asociación incorrecto (cód. 70)'],
  ['respuesta(alert(1))', 200, 'Código de asociación incorrecto (cód. 70)'],
  ['respuesta([])', 200, 'Código de asociación incorrecto (cód. 70)'],
  ['', 500, 'Código de asociación incorrecto (cód. 99)'],
])('%s with status %i gives the seed %s', async (text, status, expected) => {
  expect(await answered((service) => service.getEncryptedSeed('AB12CD34'), status, text)).toBe(expected);
});

it.each([
  ['respuesta([60000, 10])', { delta: 40_000, sincronizacion: 10 }],
  ['respuesta(["60000"])', { delta: 40_000, sincronizacion: undefined }],
  ['respuesta([130000])', { delta: -30_000, sincronizacion: undefined }],
  ['respuesta([])', 'No se pudo obtener el delta'],
])('%s gives the time %o', async (text, expected) => {
  // Fixes the clock at 100,000 ms: a server time of 60,000 gives a delta of 40,000, and 130,000
  // gives -30,000 for a device that runs behind. Only `Date` is faked, so real timers keep
  // working.
  vi.useFakeTimers({ now: 100_000, toFake: ['Date'] });
  expect(await answered((service) => service.getTimeDelta(), 200, text)).toEqual(expected);
});
