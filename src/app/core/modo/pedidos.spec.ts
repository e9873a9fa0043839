import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { EventService } from '../events/event.service';
import { ModoDeepLinkService } from './modo-deep-link.service';
import { ModoPediService } from './modo-pedi.service';

it('a link that nobody hears waits for the accounts home, once', () => {
  testApp({ user: { tipo: '2', token: 'abc' } });
  const links = TestBed.inject(ModoDeepLinkService);
  links.ejecutarDeepLinkPedido('77');
  const heard = vi.fn();
  TestBed.inject(EventService).on('deep-link-pedido', heard);
  links.chequearPedidoDeepLink();
  links.chequearPedidoDeepLink();
  expect(heard.mock.calls).toMatchObject([[{ idCupon: '77' }]]);
});

it.each([null, { id: '77', user_name: 'Eva' }])('a request that comes as %j is not offered for payment', async (body) => {
  const { backend } = testApp({ user: { tipo: '2', token: 'abc' } });
  const pedido = TestBed.inject(ModoPediService).obtenerDatosPedido('77');
  (await vi.waitFor(() => backend.expectOne(({ url }) => url.endsWith('/cupon/datos')))).flush(body);
  await expect(pedido).rejects.toThrow('no amount');
});
