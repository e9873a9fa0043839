import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { testApp } from '../../../testing/app';
import { CuentasService } from './cuentas.service';

const cuenta = (id: string, saldo: string, consulta = true) => ({
  id,
  saldo,
  consulta,
  tipoYcuentaFormateada: id,
  simboloMoneda: '$',
  moneda: '1',
});

it('puts each new balance on its own account, and keeps the old ones without an answer', async () => {
  const { backend } = testApp({
    user: { tipo: '2', token: 'abc', cuentas: [cuenta('150', '1,00'), cuenta('15', '2,00'), cuenta('7', '3,00', false)] },
  });
  const service = TestBed.inject(CuentasService);
  const saldos = () => service.getAll()!.map(({ saldo }) => saldo);

  const updated = service.actualizarSaldos();
  backend
    .expectOne((request) => request.urlWithParams.endsWith('/privado/saldos?idCuentas=150&idCuentas=15'))
    .flush([
      { id: 15, saldo: '20,00' },
      { id: 150, saldo: '10,00' },
    ]);
  await updated;
  expect(saldos()).toEqual(['10,00', '20,00', '3,00']);

  for (const [status, body] of [
    [500, null],
    [403, { codigoError: 8, mensaje: 'Sin saldos' }],
  ] as const) {
    const refused = service.actualizarSaldos();
    backend.expectOne(() => true).flush(body, { status, statusText: 'x' });
    await refused;
    expect(saldos()).toEqual(['10,00', '20,00', '3,00']);
  }
});

it('keeps the balances of the latest payment when those of an earlier one come after them', async () => {
  const { backend } = testApp({ user: { tipo: '1', token: 'abc', cuentas: [cuenta('7', '3,00')] } });
  const service = TestBed.inject(CuentasService);
  const pedidos = [service.actualizarSaldos(), service.actualizarSaldos()];
  const [primero, segundo] = backend.match(() => true);
  segundo.flush([{ id: 7, saldo: '1,00' }]);
  primero.flush([{ id: 7, saldo: '2,00' }]);
  await Promise.all(pedidos);
  expect(service.get(7)!.saldo).toBe('1,00');
});

it('asks for the accounts instead of their balances from when they were linked until they have come', async () => {
  const { backend } = testApp({ user: { tipo: '1', token: 'abc', cuentas: [cuenta('7', '1,00')] } });
  const service = TestBed.inject(CuentasService);
  const asked = async (answer: object | null) => {
    const told = service.ponerAlDia().catch(() => undefined);
    const request = backend.expectOne(() => true);
    request.flush(answer);
    await told;
    return [request.request.url.split('/').at(-1), service.getAll()!.map(({ id }) => id)];
  };
  service.cambiaron = true;
  expect(await asked(null)).toEqual(['saldosConsolidados', ['7']]);
  expect(await asked({ cuentas: [cuenta('7', '1,00'), cuenta('8', '2,00')] })).toEqual(['saldosConsolidados', ['7', '8']]);
  expect(await asked([])).toEqual(['saldos', ['7', '8']]);
});
