/*
 * Checks the path and the body that `CreacionService` sends for a filled-in record. `datos` builds
 * the record, `enviado` runs one method against a fake backend, and each case compares the
 * captured request with a literal. The cases that run under three time zones prove that the
 * payment day doesn't shift with the device's clock.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, describe, expect, it } from 'vitest';
import { testApp } from '../../testing/app';
import { ENV } from '../core/config/env';
import { CreacionService } from './creacion.service';
import { DatosTransferencia, nuevaTransferencia } from './datos-transferencia';
import type { TipoTransferencia } from './tipos-transferencia';

const zone = process.env['TZ'];
afterEach(() => {
  process.env['TZ'] = zone;
});

/**
 * The "-" in the CBU and the empty tax number are deliberate: they show which kinds strip the dash
 * and which fall back on the holder's number.
 */
const externo = { idCuentaTercero: 5, beneficiario: 'Marta', cbu: '28500012-34567890123451', tipoCuit: 0, cuit: '' };

/**
 * A record with more data than any one kind sends, so a case also shows what is left out. `own` is
 * spread last and replaces whole fields, without merging nested objects.
 */
const datos = (own: Partial<DatosTransferencia>): DatosTransferencia => ({
  ...nuevaTransferencia(),
  cuentaOrigen: { id: '11', tipoYcuentaFormateada: 'CA$ 1', simboloMoneda: '$', moneda: '1' },
  cuentaDestino: externo,
  montoCompleto: 1500.5,
  concepto: { businessPK: 'VAR', description: 'Varios' },
  conceptoIngresado: 'seña',
  observacion: 'gracias',
  mails: ['marta@example.com'],
  diaPago: '2026-05-10',
  diaPagoLong: Date.parse('2026-05-10T00:00:00-03:00'),
  detalleDestino: {
    titulares: [{ idTributario: 27200000019, descripcion: 'GIL MARTA' }],
    tipoCuenta: 'CA$', cuentaPBF: 'pbf', cuentaBancaria: 'banc', estado: 'A', tipoPersona: 'F', alias: 'MARTA.GIL', aliasTransac: 'id9', nroBanco: '285',
  }, // prettier-ignore
  ...own,
});

/** Creates a transfer and returns the path and the body of its request. */
function enviado(tipo: TipoTransferencia, data: DatosTransferencia, conFirma: 's' | 'n' = 's') {
  const { backend } = testApp({ user: { tipo: 'persona', token: 'abc' } });
  // Not awaited, because the backend never answers; the request has to be out by the time the next
  // line looks for it.
  void TestBed.inject(CreacionService)[tipo](data, conFirma);
  // Accepts any address but fails unless there is exactly one request, so a method that sent two
  // would be noticed.
  const { request } = backend.expectOne(() => true);
  // The round trip through JSON leaves the body as it would travel: keys whose value is
  // `undefined` disappear.
  return [request.url.replace(ENV.endpoint.url, ''), JSON.parse(JSON.stringify(request.body))];
}

/**
 * Expected values are written out here instead of being built with the service's helpers, so a
 * change in those helpers makes a case fail.
 */
const comun = { idCuentaOrigen: '11', monto: 1500.5, conceptoIngresado: 'seña' };
const aOtroBanco = { ...comun, mail: ['marta@example.com'], observacion: 'gracias', codigoConcepto: 'VAR', cbuDestino: externo.cbu };
const deLasRedes = {
  tipoCtaDestino: 'CA$', cuentaDestinoPBF: 'pbf', cuentaDestino: 'banc', estado: 'A', tipoPersona: 'F', idTributario: '27200000019',
}; // prettier-ignore

describe.each(['America/Argentina/Buenos_Aires', 'UTC', 'Asia/Tokyo'])('on a device set to %s the bank is sent', (timeZone) => {
  // The record also has a concept, a comment, mails and a date; none of them may appear in this
  // body.
  it('a transfer to an own account', () => {
    process.env['TZ'] = timeZone;
    expect(enviado('cuentaPropia', datos({ cuentaDestino: { id: '12' } }), 'n')).toEqual([
      '/privado/transferencias/orvalenta/propias/n',
      { ...comun, idCuentaDestino: '12' },
    ]);
  });

  // The last digit of "3456789" is split off as the check digit, giving "345678/9". The date comes
  // from `diaPagoLong`: 03:00 UTC less three hours is midnight of the same day.
  it('one to another account in the bank', () => {
    process.env['TZ'] = timeZone;
    const cuentaDestino = { beneficiario: 'Félix', tipoCuenta: 'CC$', banco: '947', sucursal: '12', numero: '3456789' };
    expect(enviado('terceroMismoBanco', datos({ cuentaDestino }))).toEqual([
      '/privado/transferencias/orvalenta/terceros/s',
      {
        ...comun,
        beneficiario: 'Félix',
        mail: ['marta@example.com'],
        tipoCtaDestino: 'CC$',
        ctaDestinoFormateada: '947-12-345678/9',
        diaPago: '2026-05-10T00:00:00.000Z',
      },
    ]);
  });

  // Only `diaPago` moves to 1 June while `diaPagoLong` stays on 10 May, so the expected date
  // proves that the chosen day is the one sent.
  it('a deferred one, on the chosen day, with the identifier that was typed', () => {
    process.env['TZ'] = timeZone;
    const typed = { diaPago: '2026-06-01', cuentaPropia: 'false' as const, tipoIdentificador: '2', numIdentificador: '27200000019' };
    expect(enviado('diferida', datos(typed))).toEqual([
      '/privado/transferencias/externas/diferidas/s',
      {
        ...aOtroBanco,
        beneficiario: 'Marta',
        idTributario: '27200000019',
        tipoCuit: '2',
        propia: 'false',
        diaPago: '2026-06-01T00:00:00.000Z',
      },
    ]);
  });
});

// The saved name is "Marta" and the holder "GIL MARTA"; the body must carry the second in both
// `beneficiario` and `titular`.
it('an immediate transfer goes to the real holder; its alias only where it is signed at once', () => {
  const inmediata = { ...aOtroBanco, ...deLasRedes, beneficiario: 'GIL MARTA', titular: 'GIL MARTA', propia: false };
  const path = '/privado/transferencias/externas/inmediatas';
  const data = datos({});
  expect(enviado('inmediata', data, 'n')).toEqual([`${path}/n`, inmediata]);
  // The confirmation still shows the saved beneficiary.
  expect(data.cuentaDestino).toBe(externo);
  // Drops the first module with its pending request, so that the second `enviado` starts afresh
  // and finds a single request.
  TestBed.resetTestingModule();
  expect(enviado('inmediata', datos({}))).toEqual([`${path}/s`, { ...inmediata, alias: 'MARTA.GIL', aliasID: 'id9' }]);
});

// Here "Marta" wins over "GIL MARTA". The CBU loses its dash, and `sucursal` is "0001", its fourth
// to seventh digits.
it('an immediate credit keeps the saved name, and sends an empty tax number where none is known', () => {
  const data = datos({ cuentaPropia: 'C' });
  const credin = {
    ...aOtroBanco, ...deLasRedes, beneficiario: 'Marta', titular: 'Marta', propia: 'C', cbuDestino: '2850001234567890123451', sucursal: '0001',
    alias: 'MARTA.GIL', aliasID: 'id9', moneda: '$', numeroBanco: '285', diaPago: '2026-05-10T00:00:00.000Z',
  }; // prettier-ignore
  expect(enviado('credin', data)).toEqual(['/privado/debin/crearDebinCredito/true', credin]);
  TestBed.resetTestingModule();
  // With no holder and an empty saved number there is no source left for `idTributario`, which
  // must then be an empty text and not be absent.
  const sinTitular = { ...data, cuentaDestino: externo, detalleDestino: { ...data.detalleDestino, titulares: [] } };
  expect(enviado('credin', sinTitular, 'n')).toEqual(['/privado/debin/crearDebinCredito/false', { ...credin, idTributario: '' }]);
});

// A saved tax number can be a number or a text with dashes; both have to end as the same text.
it.each([27200000019, '27-20000001-9'])('an immediate credit sends the tax number saved as %o as its digits', (cuit) => {
  const [, body] = enviado('credin', datos({ cuentaDestino: { ...externo, cuit } }));
  expect(body.idTributario).toBe('27200000019');
});
