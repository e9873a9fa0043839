import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { settled, testApp } from '../../../testing/app';
import type { PopupButton } from '../popup/popup.service';
import { AccesoModo } from './acceso-modo';
import { EstadoBilletera, ModoBilleteraService } from './modo-billetera.service';

type Accion = 'accederAModo' | 'enviarModo' | 'pedirModo' | 'qrModo';

it.each<[EstadoBilletera | undefined, Accion, string, string[]]>([
  ['activa', 'pedirModo', '', ['banca.modo.pedi.crear-pedido']],
  ['activa', 'qrModo', '', ['qr-scan']],
  ['inactiva', 'enviarModo', '', ['banca.modo.ob.educativa1']],
  ['activa-otro-dispositivo', 'qrModo', 'Si', ['regenerar', 'qr-scan']],
  ['activa-otro-dispositivo', 'enviarModo', 'Si', ['regenerar', 'banca.modo.home']],
  ['activa-otro-dispositivo', 'enviarModo', 'No', ['banca.cuentas']],
  ['confirmada-no-activa', 'accederAModo', 'No', ['eliminar', 'banca.modo.ob.educativa1']],
  ['confirmada-no-activa', 'accederAModo', 'the back button', []],
  [undefined, 'accederAModo', '', []],
])('a wallet that is %s, by %s and "%s"', async (estado, accion, boton, expected) => {
  const { navigation, popups, backend } = testApp({ user: { tipo: '1', token: 'abc' } });
  vi.spyOn(TestBed.inject(ModoBilleteraService), 'getEstadoBilletera').mockResolvedValue(estado);
  const ask = (_: string, __: string, buttons: PopupButton[]) => ({
    closed: Promise.resolve(buttons.find(({ text }) => text === boton)?.onTap?.()),
  });
  popups.ask.mockImplementation(ask as never);
  const done = TestBed.inject(AccesoModo)[accion]();
  await settled();
  const requests = backend.match(() => true);
  for (const request of requests) request.flush({});
  await done;
  expect([...requests.map(({ request }) => request.url.split('/').at(-1)), ...navigation.go.mock.calls.flat()]).toEqual(expected);
});
