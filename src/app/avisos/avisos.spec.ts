/*
 * Checks when notices open, how often, and when their popup closes. The service tests replace the
 * HTTP backend and the popup service, so they can count requests and openings without a network.
 * The component test drives `AvisosCtrl` directly with fake timers.
 */
import { HttpBackend, HttpRequest, HttpResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { settled, testApp } from '../../testing/app';
import { ENV } from '../core/config/env';
import type { UserSource } from '../core/user/user.model';
import { UserService } from '../core/user/user.service';
import { AvisosCtrl } from './avisos.ctrl';
import { AvisosService } from './avisos.service';

/**
 * The pictures are listed in the wrong order on purpose, so that a test can see them sorted by
 * `orden`.
 */
const aviso = (nombre: string) => ({ nombre, activo: true, imagenes: [{ orden: 2, url: 'b.png' }, { orden: 1, url: 'a.png' }] }); // prettier-ignore

/** Answers every picture request immediately. `asked` lists the requests. */
function app(user: UserSource) {
  const asked: HttpRequest<unknown>[] = [];
  const handle = (request: HttpRequest<unknown>) => {
    asked.push(request);
    return of(new HttpResponse({ body: new Blob(['x'], { type: 'image/png' }) }));
  };
  // The service builds its own client on `HttpBackend`, so this is the place to catch its picture
  // requests.
  const { popups } = testApp({ user, providers: [{ provide: HttpBackend, useValue: { handle } }] });
  return { asked, popups, service: TestBed.inject(AvisosService) };
}

it('shows a notice three times on a device, its pictures in order and without the session', async () => {
  const user: UserSource = { tipo: 2, token: 't', avisos: aviso('modo') };
  const { asked, popups, service } = app(user);
  // The first call stores a count of 1 and the next two raise it to 3. The fourth finds the
  // maximum and opens nothing.
  for (let times = 1; times <= 4; times++) await service.mostrarAvisos();
  expect(popups.show).toHaveBeenCalledTimes(3);
  // The first two requests belong to the first showing. Empty header lists prove that no session
  // token was added.
  expect(asked.slice(0, 2).map(({ url, headers }) => [url, headers.keys()])).toEqual([
    [`${ENV.urlBMAvisos.url}a.png`, []],
    [`${ENV.urlBMAvisos.url}b.png`, []],
  ]);

  // Another name clears the stored count, so this notice opens once more, the fourth opening in
  // total.
  user.avisos!.nombre = 'verano';
  await service.mostrarAvisos();
  expect(popups.show).toHaveBeenCalledTimes(4);
});

it("a person does not see the wallet's notices, which are for companies", async () => {
  // The capitals and the extra word check that the name is searched for `modo` anywhere and in any
  // case.
  const { popups, service } = app({ tipo: 1, avisos: aviso('Campaña MODO') });
  await service.mostrarAvisos();
  expect(popups.show).not.toHaveBeenCalled();
});

it('closes six seconds after the last picture shows', async () => {
  testApp();
  // Has to precede `detectChanges`, which runs `ngOnInit` and starts the first timer.
  vi.useFakeTimers();
  const { componentInstance: popup, ...screen } = TestBed.createComponent(AvisosCtrl);
  const cerrar = vi.fn();
  Object.assign(popup, { imagenes: aviso('x').imagenes, cerrar });
  screen.changeDetectorRef.detectChanges();
  const box = screen.nativeElement.querySelector('.imagenes') as HTMLElement;
  // The mock moves nothing, so the test reports the new position itself through `scrolled`.
  box.scrollTo = vi.fn();

  vi.advanceTimersByTime(6000);
  expect(box.scrollTo).toHaveBeenCalledOnce();
  // 300 / 300 gives slide 1, the last of two, and a fresh six seconds begin: 5999 ms keep the
  // popup open and one more closes it.
  popup.scrolled({ scrollLeft: 300, clientWidth: 300 } as HTMLElement);
  vi.advanceTimersByTime(5999);
  expect(cerrar).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(cerrar).toHaveBeenCalledOnce();
});

it('a notice whose picture comes after the session has ended is not shown', async () => {
  const { popups, service } = app({ tipo: 2, token: 't', avisos: aviso('verano') });
  // The readers never finish by themselves, which holds both pictures back until the test releases
  // them.
  const read = vi.spyOn(FileReader.prototype, 'readAsDataURL').mockImplementation(() => undefined);
  void service.mostrarAvisos();
  await vi.waitFor(() => expect(read).toHaveBeenCalledTimes(2));
  // The session must end before the `load` events below; in the opposite order the popup could
  // open.
  TestBed.inject(UserService).removeUserInformation();
  for (const reader of read.mock.contexts as FileReader[]) reader.dispatchEvent(new ProgressEvent('load'));
  await settled();
  expect(popups.show).not.toHaveBeenCalled();
});
