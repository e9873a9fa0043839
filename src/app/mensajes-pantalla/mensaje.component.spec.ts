import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { testApp } from '../../testing/app';
import { MensajeComponent } from './mensaje.component';

const notificacion = (id: number, codigoComponente: string, businessId: string, prioridad?: number) => ({
  id,
  codigoComponente,
  descripcion: `Aviso ${id}`,
  periodicidad: '1',
  tipoNotificacion: { businessId, prioridad },
});

const notificaciones = [
  notificacion(1, 'saldos', 'novedad'),
  notificacion(2, 'saldos', 'alerta', 2),
  notificacion(3, 'cheques', 'error', 1),
  notificacion(4, 'saldos', 'popup'),
];

async function entrar(app = testApp({ user: { tipo: 2, idSesion: '7', notificaciones } })) {
  vi.useFakeTimers();
  const { componentInstance: screen } = TestBed.createComponent(MensajeComponent);
  screen.lugar = 'saldos';
  screen.ngOnInit();
  vi.advanceTimersByTime(200);
  vi.useRealTimers();
  await vi.waitFor(() => expect(screen.avisos.map(({ id }) => id)).toEqual([2, 1]));
  return { ...app, screen };
}

it("shows the screen's own banners by their priority, on every visit of the session, and its picture once", async () => {
  const { backend, screen, ...app } = await entrar();
  const imagen = await vi.waitFor(() => backend.expectOne((request) => request.url.endsWith('/getImagenPopup/4')));
  imagen.flush({ imagen: { imagenB64: 'abc' } });
  await vi.waitFor(() => expect(screen.popup).toEqual({ titulo: 'Notificación', imagen: 'abc' }));

  await entrar({ ...app, backend });
  backend.verify();
});

it('no picture comes over an open popup', async () => {
  const app = testApp({ user: { tipo: 2, idSesion: '7', notificaciones } });
  app.popups.isAnyOpen.mockResolvedValue(true);
  await entrar(app);
  app.backend.verify();
});
