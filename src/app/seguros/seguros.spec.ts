import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../testing/app';
import { SeguroAvisosCtrl } from './seguro-avisos.ctrl';
import { SeguroCtrl } from './seguro.ctrl';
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

function oferta() {
  const app = testApp();
  const popup = TestBed.createComponent(SeguroAvisosCtrl).componentInstance;
  const cerrar = vi.fn();
  Object.assign(popup, { idSeguro: 7, cerrar });
  const request = () => app.backend.expectOne((request) => request.url.endsWith('/registrarAccionSocio'));
  return { ...app, popup, cerrar, request };
}

it('who wants a quote is taken to the insurer three seconds after the bank has noted it', async () => {
  vi.useFakeTimers();
  const { platform, popup, request } = oferta();
  void popup.cotizar();
  const noted = request();
  expect(noted.request.body).toEqual({ accion: 'COTIZAR_SEGURO_POPUP', idSegAutogestion: 7 });
  noted.flush({ errorMessage: 'OK', linkAseguradora: 'https://seguros.example' });
  await vi.advanceTimersByTimeAsync(2900);
  expect(platform.called('pages.open')).toEqual([]);
  await vi.advanceTimersByTimeAsync(200);
  expect(platform.called('pages.open')).toEqual([['https://seguros.example']]);
});

it('an offer that is put off closes, whatever becomes of the answer', async () => {
  const { popup, cerrar, request } = oferta();
  const answered = popup.responder('POSPONER_SEGURO_POPUP');
  request().flush({}, { status: 500, statusText: '' });
  await answered;
  expect(cerrar).toHaveBeenCalledOnce();
});

it.each([
  [{ errorMessage: 'OK', linkAseguradora: 'https://seguros.example' }, [['https://seguros.example']], 0],
  [{ errorCode: 1, errorMessage: 'No' }, [], 1],
])('the insurance screen waits three seconds before it asks, and is answered %j', async (answer, pages, alerts) => {
  vi.useFakeTimers();
  const { backend, platform, popups } = testApp();
  const quoted = TestBed.createComponent(SeguroCtrl).componentInstance.cotizar(7);
  const isAction = ({ url }: { url: string }) => url.endsWith('/registrarAccionSocio');
  await vi.advanceTimersByTimeAsync(2900);
  backend.expectNone(isAction);
  await vi.advanceTimersByTimeAsync(200);
  const noted = backend.expectOne(isAction);
  expect(noted.request.body).toEqual({ accion: 'COTIZAR_SEGURO_COMPONENTE', idSegAutogestion: 7 });
  noted.flush(answer);
  await quoted;
  expect([platform.called('pages.open'), popups.failure.mock.calls.length]).toEqual([pages, alerts]);
});
