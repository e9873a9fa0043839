import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { EventService } from '../events/event.service';
import { ModoBilleteraService } from '../modo/modo-billetera.service';
import { ModoPediService, Pedido } from '../modo/modo-pedi.service';
import { UserService } from '../user/user.service';
import { CoreCtrl } from './core.ctrl';

beforeEach(() => void (window.matchMedia ??= vi.fn(() => ({ matches: false }) as MediaQueryList)));

function start() {
  const app = testApp({ user: { tipo: '2', token: 'abc' } });
  TestBed.runInInjectionContext(() => new CoreCtrl());
  return { ...app, events: TestBed.inject(EventService) };
}

it.each([
  ['activa', ['banca.modo.envia.detalle-envio', { cupon: { id: '77' } }], []],
  ['inactiva', [], ['inactiva']],
] as const)('a payment request with a wallet that is %s', async (estado, opened, told) => {
  const { events, navigation } = start();
  vi.spyOn(TestBed.inject(ModoBilleteraService), 'getEstadoBilletera').mockResolvedValue(estado);
  vi.spyOn(TestBed.inject(ModoPediService), 'obtenerDatosPedido').mockImplementation(async (id) => ({ id }) as Pedido);
  const home: unknown[] = [];
  events.on('manejar-billetera-modo', (estado) => home.push(estado));
  events.broadcast('deep-link-pedido', { idCupon: '77', fecha: new Date() });
  await vi.waitFor(() => expect(navigation.go.mock.calls.length + home.length).toBe(1));
  expect([navigation.go.mock.calls.flat(), home]).toEqual([opened, told]);
});

it('a session that the bank has ended leads to the login, which says why', () => {
  const { events, navigation } = start();
  events.broadcast('session:sessionEnded', 'Ingresó desde otro dispositivo');
  expect(navigation.go).toHaveBeenCalledWith('login', { message: 'Ingresó desde otro dispositivo' });
  expect(TestBed.inject(UserService).getUserToken()).toBeNull();
});
