import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../testing/app';
import { SaliendoComponent } from './saliendo.component';
import { SeguroAvisosCtrl } from './seguro-avisos.ctrl';
import { SegurosService } from './seguros.service';

it.each([
  ['OK', 1],
  ['Sin oferta', 0],
])('an answer "%s" opens %i offers', async (errorMessage, offers) => {
  const { backend, popups } = testApp();
  const shown = TestBed.inject(SegurosService).mostrarAvisosSeguro((answer) => answer);
  backend.expectOne((request) => request.url.endsWith('/seguros/popup')).flush({ errorMessage, idSeguro: 7, nombreImagen: 'a.png' });
  await shown;
  expect(popups.show).toHaveBeenCalledTimes(offers);
});

const isAction = ({ url }: { url: string }) => url.endsWith('/registrarAccionSocio');
const aceptada = { errorMessage: 'OK', linkAseguradora: 'https://seguros.example' };

function saliendo(accion: SaliendoComponent['accion']) {
  vi.useFakeTimers();
  const app = testApp();
  const popup = TestBed.createComponent(SaliendoComponent);
  const cerrar = vi.fn();
  Object.assign(popup.componentInstance, { idSeguro: 7, accion, cerrar });
  popup.detectChanges();
  return { ...app, popup, cerrar };
}

it('who wants a quote is taken to the insurer three seconds after the bank has noted it', async () => {
  const { backend, cerrar } = saliendo('COTIZAR_SEGURO_POPUP');
  const noted = backend.expectOne(isAction);
  expect(noted.request.body).toEqual({ accion: 'COTIZAR_SEGURO_POPUP', idSegAutogestion: 7 });
  noted.flush(aceptada);
  await vi.advanceTimersByTimeAsync(2900);
  expect(cerrar).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect(cerrar).toHaveBeenCalledExactlyOnceWith(undefined, aceptada.linkAseguradora);
});

it.each([
  [aceptada, [undefined, aceptada.linkAseguradora]],
  [{ errorMessage: 'Sin cupo' }, [{ errorMessage: 'Sin cupo' }]],
  [{ errorMessage: 'OK', linkAseguradora: null }, [{}]],
  [null, [{}]],
])('the insurance screen waits three seconds before it asks, and is answered %j', async (answer, closedWith) => {
  const { backend, cerrar } = saliendo('COTIZAR_SEGURO_COMPONENTE');
  await vi.advanceTimersByTimeAsync(2900);
  backend.expectNone(isAction);
  await vi.advanceTimersByTimeAsync(200);
  backend.expectOne(isAction).flush(answer);
  await vi.advanceTimersByTimeAsync(0);
  expect(cerrar.mock.calls).toEqual([closedWith]);
});

it('who closes the notice does not go to the insurer', async () => {
  const { backend, cerrar, popup } = saliendo('COTIZAR_SEGURO_POPUP');
  backend.expectOne(isAction).flush(aceptada);
  await vi.advanceTimersByTimeAsync(1000);
  popup.destroy();
  await vi.advanceTimersByTimeAsync(5000);
  expect(cerrar).not.toHaveBeenCalled();
});

it('an offer that is put off closes without waiting for the bank', () => {
  const { backend } = testApp();
  const popup = TestBed.createComponent(SeguroAvisosCtrl).componentInstance;
  const cerrar = vi.fn();
  Object.assign(popup, { idSeguro: 7, cerrar });
  popup.responder('POSPONER_SEGURO_POPUP');
  expect(backend.expectOne(isAction).request.body).toEqual({ accion: 'POSPONER_SEGURO_POPUP', idSegAutogestion: 7 });
  expect(cerrar).toHaveBeenCalledOnce();
});
