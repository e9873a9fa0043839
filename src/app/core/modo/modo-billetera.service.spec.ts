import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { ENV } from '../config/env';
import { UserService } from '../user/user.service';
import { ModoBilleteraService } from './modo-billetera.service';
import { ModoSQLiteCore } from './modo-sqlite-core';

const path = `${ENV.endpoint.url}/privado/modo/billetera/activa`;

async function ask(token?: string) {
  const app = testApp({ user: { tipo: '2', token: 'abc' } });
  const database = TestBed.inject(ModoSQLiteCore);
  if (token) {
    await database.query('INSERT INTO tokens_billetera (token, fecha) VALUES (?, 2), (?, 1)', [token, 'anterior']);
  }
  const estado = TestBed.inject(ModoBilleteraService).getEstadoBilletera();
  const request = await vi.waitFor(() => app.backend.expectOne(path));
  return { ...app, estado, request };
}

it.each([
  [undefined, { billeteraActiva: true, billeteraConfirmada: true, tokenCelularActivo: true }, 'activa'],
  ['t', { billeteraActiva: true, billeteraConfirmada: true, tokenActivo: true }, 'no-pertenece-usuario'],
  [undefined, { billeteraActiva: true, billeteraConfirmada: true, tokenActivo: true }, 'activa-otro-dispositivo'],
  ['t', { billeteraActiva: true, tokenPropio: false }, 'no-pertenece-usuario'],
  ['t', { billeteraActiva: true, tokenPropio: true }, 'confirmada-no-activa'],
  ['t', { billeteraActiva: false, tokenPropio: false }, 'no-pertenece-usuario'],
  [undefined, { billeteraActiva: false }, 'inactiva'],
])('with the token %s and %o the wallet is %s', async (token, answer, expected) => {
  const { estado, request } = await ask(token);
  expect(request.request.body).toEqual({ tieneToken: !!token, tokenBilletera: token ?? null });
  request.flush({ ...answer, celular: '5491155550100' });
  expect(await estado).toBe(expected);
  expect(TestBed.inject(UserService).user.celularMODO).toBe('5491155550100');
});

it('without an answer shows the error screen of the wallet', async () => {
  const { estado, request, navigation } = await ask();
  request.flush({ mensaje: 'Sin servicio' }, { status: 400, statusText: 'refused' });
  expect(await estado).toBeUndefined();
  expect(navigation.go).toHaveBeenCalledWith('banca.modo.error.banca', expect.objectContaining({ error: { mensaje: 'Sin servicio' } }));
});
