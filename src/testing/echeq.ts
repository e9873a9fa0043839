/*
 * Builds a sample eCheq and opens an eCheq screen over the fake application. `pantalla` registers
 * the services and saves the user, names the current state, and only then creates the controller.
 * A test then answers the screen's requests with `responder` and looks at the result through
 * `element` or `botones`.
 */
import type { Type } from '@angular/core';
import type { UserSource } from '../app/core/user/user.model';
import type { Cheque } from '../app/echeq';
import { settled, show, testApp } from './app';

/** An active eCheq in dollars that was issued to one person and is now held by a company. */
export const unCheque = (mas: Partial<Cheque> = {}): Cheque => ({
  chequeId: 'ABC',
  chequeNumero: '77',
  cmc7: '0720011043000',
  estado: { descripcion: 'ACTIVO' },
  monto: '1.234,56',
  moneda: '840',
  fechaEmision: { string: '2026-05-01T00:00:00' },
  fechaPago: { string: '2026-05-10T00:00:00Z' },
  emisorRazonSocial: 'Aceros <b>SA</b>',
  emisorCuitFormat: '30-70000000-8',
  emisorCbu: '07200345-00000001234567',
  emitidoA: { nombre: 'Marta', documento: '27200000019', documentoTipo: 'CUIL' },
  tenencia: { nombre: 'Molinos', documento: '30712345671', documentoTipo: 'CUIT', cuitFormat: '30-71234567-1' },
  accionesHabilitadas: true,
  ...mas,
});

/** Opens an eCheq screen as the given state, with functions that answer its requests. */
export async function pantalla<T>(controller: Type<T>, state: string, params: object = {}, user: UserSource = {}) {
  const app = testApp({ user: { tipo: 'persona', token: 'abc', cuentas: [], ...user }, params });
  // Must come before `show`, so that code which reads the state on entry finds it.
  app.navigation.current = state;
  const screen = await show(controller);
  const element = screen.nativeElement as HTMLElement;
  // Looks in the whole address, query included, and throws unless exactly one open request
  // matches.
  const pedido = (path: string) => app.backend.expectOne(({ urlWithParams }) => urlWithParams.includes(path));
  const responder = async (path: string, body: object | null, status = 200) => {
    const respondido = pedido(path);
    respondido.flush(body, { status, statusText: 'x' });
    // Code that awaits the response continues only after the flush, so drawing at once could miss
    // its changes.
    await settled();
    screen.detectChanges();
    return respondido.request;
  };
  const botones = (dentro: string) => {
    // Draws first, so that a change made directly on `ctrl` shows in the list.
    screen.detectChanges();
    return [...element.querySelectorAll<HTMLButtonElement>(`${dentro} .boton`)];
  };
  return { ...app, screen, element, ctrl: screen.componentInstance, pedido, responder, botones };
}
