/*
 * Follows the help desk's chat from the call to the page that is opened. Without a session the
 * address is ready at once; with one, the service first asks the backend for a key, which the test
 * answers by hand.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { SETTINGS } from '../../../settings';
import { testApp } from '../../../testing/app';
import { ENV } from '../../core/config/env';
import { MesaAyudaService } from './mesa-de-ayuda.service';

const question = `${ENV.endpoint.url}/privado/mesaayuda/findJsonHash`;

it('opens the chat of the kind of banking, without a key before login', async () => {
  const { platform } = testApp();
  await TestBed.inject(MesaAyudaService).abrirChat('empresa');
  const chat = `${SETTINGS.helpDeskHost}/index.php/chat/startchat/(leaveamessage)/true`;
  expect(platform.called('pages.open')).toEqual([[`${chat}/(department)/2?URLReferer=url_bi`]]);
});

// The second row succeeds with status 200 but carries no key, and must end like the refused
// request: no page and one alert.
it.each([
  [{ jsonHash: 'k3y' }, 200, [[expect.stringContaining(`(department)/3?URLReferer=${SETTINGS.mobileSiteHost}&value_items_admin[bi]=k3y`)]]],
  [{}, 200, []],
  [{ mensaje: 'No' }, 400, []],
])('with a session asks for a key, and tells where there is none: %o', async (body, status, opened) => {
  const { platform, backend, popups } = testApp({ user: { tipo: '1', token: 'abc' } });
  const open = TestBed.inject(MesaAyudaService).abrirChat('persona');
  const asked = backend.expectOne(question);
  expect(asked.request.headers.get('Content-Type')).toBe('application/json');
  // The answer must come before `open` is awaited, since that promise waits for this request and
  // would otherwise never settle.
  asked.flush(body, { status, statusText: '' });
  await open;
  expect(platform.called('pages.open')).toEqual(opened);
  expect(popups.failure).toHaveBeenCalledTimes(opened.length ? 0 : 1);
});
