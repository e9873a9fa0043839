/*
 * Runs `FileService` and `DocumentViewer` together on a test platform that records its calls. In
 * the browser half, a test answers the HTTP request itself and looks at what was saved. In the
 * phone half the download goes straight to the platform, so the tests look at the address, file
 * name and token it was given. The last table checks `safeFileName` alone.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, it } from 'vitest';
import { settled, testApp } from '../../../testing/app';
import { ENV } from '../../core/config/env';
import { UserService } from '../../core/user/user.service';
import { DocumentService } from './document.service';
import { DocumentViewer } from './document-viewer';
import { FileService, safeFileName } from './file.service';

/**
 * With the final slash before the query, which only the browser's address has.
 */
const comprobante = `${ENV.endpoint.url}/privado/documentos/generarPdf/?idOperacion=123&codOperacion=1`;

/**
 * Both services read `isNative` or the path at each call, so it is enough to set it before a test
 * uses them.
 */
function app(isNative = false) {
  const app = testApp({ user: { tipo: '2', token: 'abc', cuentas: [] } });
  app.platform.isNative = isNative;
  return { ...app, files: TestBed.inject(FileService), viewer: TestBed.inject(DocumentViewer) };
}

describe('in the browser', () => {
  it('a receipt is saved by the browser, and nothing is left to open', async () => {
    const { backend, platform, files, viewer } = app();
    // Not awaited here: the promise can't settle until the request below is answered.
    const shown = viewer.show(files.getComprobante(123, 1));
    backend.expectOne(comprobante).flush(new Blob(['%PDF']));
    await shown;
    expect(platform.called('files.save')).toEqual([['comprobante-operacion-123.pdf', expect.any(Blob)]]);
    // `guardar` gives null after the browser has saved, and `show` stops at a missing path.
    expect(platform.called('files.open')).toEqual([]);
  });

  it('a receipt without a kind is asked for without one', () => {
    const { backend, files } = app();
    void files.getComprobante(123);
    // The whole address is compared, so an empty or "undefined" `codOperacion` in the query would
    // fail here.
    backend.expectOne(`${ENV.endpoint.url}/privado/documentos/generarPdf/?idOperacion=123`);
  });

  it('a refusal tells the reason that the bank gives', async () => {
    const { backend, files, viewer, popups } = app();
    const shown = viewer.show(files.getComprobante(123, 1));
    // The refusal comes as a Blob, like the file would, so its JSON must be read out before the
    // alert can quote it.
    const reason = new Blob([JSON.stringify({ mensaje: 'Todavía no hay comprobante' })]);
    backend.expectOne(comprobante).flush(reason, { status: 400, statusText: 'refused' });
    await shown;
    expect(popups.inform).toHaveBeenCalledWith('Todavía no hay comprobante', 'Error en la descarga');
  });
});

// These answers arrive with a success status, so it is the check of the content in `guardar` that
// turns them into failures. Only the JSON with a `mensaje` supplies its own reason; the page, the
// plain text and the empty body fall back to the viewer's default text.
it.each([
  [{ mensaje: 'Todavía no hay comprobante' }, 'Todavía no hay comprobante'],
  ['<!doctype html><h1>Wi-Fi del hotel</h1>', expect.stringContaining('descarga del comprobante')],
  ['Servicio no disponible', expect.stringContaining('descarga del comprobante')],
  ['', expect.stringContaining('descarga del comprobante')],
])('what comes as a receipt and is none is told, not saved: %j', async (body, reason) => {
  const { backend, platform, files, viewer, popups } = app();
  const shown = viewer.show(files.getComprobante(123, 1));
  backend.expectOne(comprobante).flush(new Blob([typeof body === 'string' ? body : JSON.stringify(body)]));
  await shown;
  expect(popups.inform).toHaveBeenCalledWith(reason, 'Error en la descarga');
  expect(platform.called('files.save')).toEqual([]);
});

describe('on the phone', () => {
  it('a receipt is downloaded with the token, then shared or opened', async () => {
    const { platform, files, viewer } = app(true);
    await viewer.show(files.getComprobante(123, 1), { share: true });
    // Kind 0 takes the fixed file name, whatever the id. Without options the viewer opens the file
    // as a PDF instead of sharing it.
    await viewer.show(files.getComprobante(-1, 0));
    const address = expect.stringContaining('/documentos/generarPdf?idOperacion=123&codOperacion=1');
    expect(platform.called('files.download')).toEqual([
      [address, 'comprobante-operacion-123.pdf', { Authorization: 'abc' }],
      [expect.any(String), 'doc-tenencias-saldos.pdf', { Authorization: 'abc' }],
    ]);
    expect(platform.called('files.share')).toEqual([['file:///datos/archivo.pdf']]);
    expect(platform.called('files.open')).toEqual([['file:///datos/archivo.pdf', 'application/pdf']]);
  });

  it('a file that comes after its session is not opened', async () => {
    const { platform, files, viewer } = app(true);
    // Neither call is awaited, so the session ends below while both files are still on their way.
    // One goes through a download and the other through a write, and `whileInSession` wraps both.
    void viewer.show(files.getComprobante(123, 1));
    void viewer.show(files.guardar('Detalle.csv', new Blob()));
    TestBed.inject(UserService).removeUserInformation();
    await settled();
    expect(platform.called('files.open')).toEqual([]);
  });

  it("a fund's document is asked for without the token, and saved under a plain name", async () => {
    const { platform, files } = app(true);
    // The address is of another origin than the bank's, so the token is left out. `URL` encodes
    // the space as %20, and the name loses its accent, comma and plus before ".pdf" is added.
    await files.getEspecificacionFCI('https://fondos.example/a b.pdf', 'Fondo Acción, Plus+');
    expect(platform.called('files.download')).toEqual([
      ['https://fondos.example/a%20b.pdf', 'Fondo Accion Plus.pdf', { Authorization: '' }],
    ]);
  });

  // Code 1 selects the permission text before any reason is looked for. With another code the
  // failure's own `mensaje` comes first, and without one the `fallo` of `OF_DOCUMENT` is shown.
  // That object has no title, so the default title stays.
  it.each([
    [{ code: 1 }, /habilite los permisos/],
    [{ code: 3, mensaje: 'Sin espacio' }, /^Sin espacio$/],
    [{ code: 3 }, /descarga del documento/],
  ])('%o is told in its own words', async (failure, text) => {
    const { platform, popups, navigation } = app(true);
    // An Error set as the answer makes the platform's download fail with these fields.
    platform.answers['files.download'] = Object.assign(new Error(), failure);
    navigation.current = 'qr-terminos';
    await TestBed.inject(DocumentService).download('CondicionesTarjeta.pdf');
    expect(popups.inform).toHaveBeenCalledWith(expect.stringMatching(text), 'Error en la descarga');
  });
});

// Slashes go before leading points: "../../etc/passwd" first becomes "....etcpasswd" and then
// "etcpasswd". From ".." nothing is left, so the fallback name is used.
it.each([
  ['../../etc/passwd', 'etcpasswd'],
  ['<b>Condiciones</b>\u0000.pdf', 'Condiciones.pdf'],
  ['..', 'documento'],
])('a file is never named %j', (name, safe) => expect(safeFileName(name)).toBe(safe));
