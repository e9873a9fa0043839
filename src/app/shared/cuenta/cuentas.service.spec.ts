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
