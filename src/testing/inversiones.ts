/*
 * Makes sample accounts and opens an investments screen over the fake application, with a user
 * already saved. The screen's requests stay open until a test answers them with `responder`, which
 * also draws the result.
 */
import type { Type } from '@angular/core';
import type { UserSource } from '../app/core/user/user.model';
import { settled, show, testApp } from './app';

/**
 * `cuenta('5', '$')` gets `moneda` '1', `numero` '50' and `cuentaFormateada` '947-5'; with 'U$S'
 * `moneda` is '2'.
 */
export const cuenta = (id: string, simboloMoneda: '$' | 'U$S', saldo = '1.000,00') => ({
  id, simboloMoneda, saldo, moneda: simboloMoneda === '$' ? '1' : '2', tipo: '1', sucursal: '001', numero: `${id}0`,
  cuentaFormateada: `947-${id}`, tipoYcuentaFormateada: `CA ${id}`, opera: true,
}); // prettier-ignore

/** Opens a screen of the investments. `responder` answers a request by the end of its path. */
export async function pantalla<T>(controller: Type<T>, params: object = {}, user: UserSource = {}) {
  const app = testApp({ user: { tipo: 'persona', token: 'abc', cuentas: [], bupAdherenteTipoDocumento: '01', ...user }, params });
  const screen = await show(controller);
  const pedido = (path: string) => app.backend.expectOne(({ url }) => url.endsWith(path));
  const responder = async (path: string | ReturnType<typeof pedido>, body: object | null = {}, status = 200) => {
    // `expectOne` takes the request off the open list, so one already fetched with `pedido` has to
    // be passed itself: a second search for its path would throw.
    const sent = typeof path === 'string' ? pedido(path) : path;
    sent.flush(body, { status, statusText: 'x' });
    await settled();
    screen.detectChanges();
    return sent.request;
  };
  return { ...app, screen, ctrl: screen.componentInstance, element: screen.nativeElement as HTMLElement, pedido, responder };
}
