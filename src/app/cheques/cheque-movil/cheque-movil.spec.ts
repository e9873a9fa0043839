/*
 * Exercises the mobile cheque flow from the way in, through pictures and camera, to the deposit,
 * the pending decisions and the search. `start` builds an app with replaceable surroundings:
 * `answer` replies to a pending backend request, and `platform.answers` sets what a device call
 * returns. A request must therefore have been sent before its `answer`, and a device answer must
 * be in place before the screen that asks for it. Calls that wait for the backend are started with
 * `void`, since awaiting them before the answer would never end.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { settled, show, testApp } from '../../../testing/app';
import { EventService } from '../../core/events/event.service';
import { CameraService } from '../../shared/camera/camera.service';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { CameraPreviewCtrl } from './deposito/camara.ctrl';
import { CapturaCtrl } from './deposito/captura.ctrl';
import { ConfirmarDepositoCtrl } from './deposito/confirmacion.ctrl';
import { DepositoService, tiposOperacion } from './deposito/deposito.service';
import { reparoDe } from './deposito/importar';
import { EntradaChequeMovil } from './entrada';
import { OperadorService } from './operador.service';
import { FiltroChequesDigitalesCtrl } from './seguimiento/filtro.ctrl';
import { ListaChequesDigitalesCtrlPendientes } from './seguimiento/pendientes.ctrl';

const cuenta = { id: 7, shortDescription: 'CC$', bank: '947', sucursal: '001', number: '123456' };
/**
 * The null entry makes the flow prove that it copes with gaps in the list of accounts.
 */
const permisos = { cuentas: [{ cuenta }, null], esAdministrador: true };

function start(params: object = {}) {
  const app = testApp({ user: { tipo: '2', token: 'abc', cuentas: [] }, params });
  // These are the instances that the screens inject too, so a test can prepare the state before
  // showing a screen and inspect it afterwards.
  return { ...app, service: TestBed.inject(DepositoService), operador: TestBed.inject(OperadorService) };
}

describe('the way in', () => {
  // The terms are shown only if the answer has a `cuentas` object along with the request for them;
  // without that object the same flag leads to the pending cheques. An error code or an empty
  // answer leads back to the accounts.
  it.each([
    [{ errorMessage: 'OK', cuentasPorOperador: { cuentas: { permisos } } }, 'banca.cheques.pendientes'],
    [
      { errorMessage: 'OK', cuentasPorOperador: { cuentas: {}, solicitarTerminosYCondiciones: true } },
      'banca.cheques.terminosYcondiciones',
    ],
    [{ errorMessage: 'OK', cuentasPorOperador: { solicitarTerminosYCondiciones: true } }, 'banca.cheques.pendientes'],
    [{ errorCode: -1, errorMessage: 'Sin servicio' }, 'banca.cuentas'],
    [null, 'banca.cuentas'],
  ])('%j leads to %s', async (respuesta, state) => {
    const { answer, navigation, popups } = start();
    void TestBed.inject(EntradaChequeMovil).entrar('pendientes');
    await answer('getCuentasPorOperador', respuesta);
    // Comparing the whole list of calls also proves that there was exactly one navigation.
    expect(navigation.go.mock.calls.map(([to]) => to)).toEqual([state]);
    expect(popups.inform).toHaveBeenCalledTimes(state === 'banca.cuentas' ? 1 : 0);
  });

  it("the operator's accounts, rights and pictures end with the session", () => {
    const { operador, service } = start();
    operador.recordar({ cuentas: { permisos: { cuentas: [{ cuenta }], esAdministrador: true } } });
    service.deposito.fotos.frente = { color: 'data:' };
    // Shows that the data really was stored, since otherwise the empty state after the session
    // would prove nothing. The last digit of '123456' is set apart as '12345/6'.
    expect(operador.cuentas[0].tipoYcuentaFormateada).toBe('CC$ 947-001-12345/6');
    TestBed.inject(EventService).broadcast('session:closed');
    expect([operador.cuentas, operador.esAdministrador, service.deposito]).toEqual([[], false, { fotos: {} }]);
  });
});

// 5 MB is 5 × 1024 × 1024 = 5,242,880 bytes: that size still passes, and one byte more doesn't.
// Without a limit 9,000,000 bytes pass. The type is compared regardless of case, and a wrong type
// is refused however small the file is.
it.each([
  ['image/JPG', 5_242_880, 5, ''],
  ['image/png', 5_242_881, 5, 'menos de 5 MB'],
  ['image/png', 9_000_000, undefined, ''],
  ['image/gif', 10, 3, 'Solo se pueden'],
])('a file of %s with %i bytes, under a limit of %s MB: %j', (type, size, limite, reparo) => {
  // An empty `reparo` short-circuits, so the result must then be exactly an empty string;
  // otherwise it only has to contain the text.
  expect(reparoDe({ type, size }, limite)).toEqual(reparo && expect.stringContaining(reparo));
});

it('a picture is held to the limit that the bank has told while it was chosen', async () => {
  const { answer, platform, navigation } = start();
  // Set before the screen is shown, because `CapturaCtrl` picks its variant from the current state
  // while it is being created.
  navigation.current = 'banca.cheques.importFront';
  let elegir: (archivo: Blob) => void = () => undefined;
  // The promise runs its function at once, so `elegir` is already the real resolver when the test
  // calls it. Until then the file chooser counts as open.
  platform.answers['camera.choosePicture'] = new Promise<Blob>((resolve) => (elegir = resolve));
  const ctrl = (await show(CapturaCtrl)).componentInstance;
  ctrl.abrirCaptura('frente');
  // The limit arrives while the chooser is still open, after the import was started.
  await answer('getParametrosDeposito', { tamanoMaxImagen: 1 });
  // 2,000,000 bytes are above 1 MB but below the 3 MB used without the bank's limit, so a
  // complaint proves that the new limit was read after the choice.
  elegir(new Blob([new Uint8Array(2_000_000)], { type: 'image/png' }));
  await settled();
  expect(ctrl.errorMessage).toContain('menos de 1 MB');
});

describe('the camera', () => {
  async function camara() {
    const app = start({ lado: 'dorso' });
    vi.spyOn(TestBed.inject(CameraService), 'b64CropToFrame').mockResolvedValue('data:image/jpeg;base64,NUEVA');
    // An earlier picture with its rendering, so that the tests can tell whether both are replaced
    // or removed.
    app.service.deposito.fotos.dorso = { color: 'vieja', blancoYNegro: 'vieja' };
    const screen = await show(CameraPreviewCtrl);
    // The preview counts as on while it has been started more often than stopped.
    const encendida = () => app.platform.called('camera.startPreview').length > app.platform.called('camera.stopPreview').length;
    // `settled` is needed after the picture because stopping the camera waits for a promise of its
    // own.
    const tomar = () => screen.componentInstance.tomarFoto(document.body).then(settled);
    return { ...app, screen, ctrl: screen.componentInstance, encendida, tomar };
  }

  it('runs only while a picture can be taken', async () => {
    const { ctrl, screen, encendida, tomar } = await camara();
    await tomar();
    expect(encendida()).toBe(false);
    ctrl.repetir();
    expect(encendida()).toBe(true);
    // After `repetir` there is no picture under review, so leaving the screen has to stop the
    // camera: two starts, two stops.
    screen.destroy();
    await settled();
    expect(encendida()).toBe(false);
  });

  it('that does not start says so, and can be tried again', async () => {
    const app = start({ lado: 'frente' });
    // In place before the screen is shown, since its constructor already starts the camera.
    app.platform.answers['camera.startPreview'] = Promise.reject(new Error('No permission'));
    const screen = await show(CameraPreviewCtrl);
    await settled();
    screen.detectChanges();
    expect(screen.nativeElement.textContent).toContain('No pudimos usar la cámara');
    // Removes the failure, so that the retry button finds a camera that starts.
    delete app.platform.answers['camera.startPreview'];
    screen.nativeElement.querySelector('[aria-label=Reintentar]').click();
    screen.detectChanges();
    expect(screen.nativeElement.querySelector('.marco')).not.toBeNull();
  });

  it('takes the picture that was asked for while it was starting', async () => {
    const app = start({ lado: 'frente' });
    vi.spyOn(TestBed.inject(CameraService), 'b64CropToFrame').mockResolvedValue('data:image/jpeg;base64,NUEVA');
    // Lets the test decide when the camera has started, which keeps `tomarFoto` waiting until
    // then.
    let started!: (value: unknown) => void;
    app.platform.answers['camera.startPreview'] = new Promise((resolve) => (started = resolve));
    const { componentInstance: ctrl } = await show(CameraPreviewCtrl);
    const tomada = ctrl.tomarFoto(document.body);
    await settled();
    // The picture was asked for, but nothing may be captured before the preview runs.
    expect(app.platform.called('camera.capturePreview')).toHaveLength(0);
    started(undefined);
    await tomada;
    expect(ctrl.foto).toBe('data:image/jpeg;base64,NUEVA');
  });

  // One stored side is enough to return to the screen of pictures, even if it isn't the side being
  // taken.
  it.each([
    [{}, 'banca.cheques.scanCheck'],
    [{ frente: { color: 'A' } }, 'banca.cheques.scanBackCheck'],
  ])('closed with the pictures %j leads to %s', async (fotos, destino) => {
    const app = start({ lado: 'dorso' });
    app.service.deposito.fotos = fotos;
    const screen = await show(CameraPreviewCtrl);
    screen.nativeElement.querySelector('[aria-label="Volver atrás"]').click();
    expect(app.navigation.go).toHaveBeenCalledWith(destino);
  });

  it('never leaves an earlier rendering beside a new picture', async () => {
    const { ctrl, tomar, answer, service, navigation, popups } = await camara();
    await tomar();
    void ctrl.aceptar();
    await answer('blancoynegro', {});
    // An answer without `cheque` counts as a failure. The new colour picture is stored, but the
    // old rendering must be gone, as it would belong to another picture.
    expect(service.deposito.fotos.dorso).toEqual({ color: 'data:image/jpeg;base64,NUEVA' });
    expect([popups.failure.mock.calls.length, navigation.go.mock.calls.length]).toEqual([1, 0]);

    // The capture is still under review after the failure, so accepting again repeats only the
    // conversion.
    void ctrl.aceptar();
    await answer('blancoynegro', { cheque: 'BYN' });
    expect(service.deposito.fotos.dorso?.blancoYNegro).toBe('data:image/jpeg;base64,BYN');
    expect(navigation.go).toHaveBeenCalledWith('banca.cheques.scanBackCheck');
  });

  it('a discarded side is gone', async () => {
    const { ctrl, tomar, service } = await camara();
    await tomar();
    ctrl.descartar();
    // Empty because the back was the only side stored.
    expect(service.deposito.fotos).toEqual({});
  });
});

describe('a deposit', () => {
  async function depositar(respuesta: object, status = 200) {
    const app = start();
    const { service, operador } = app;
    operador.recordar({ cuentas: { permisos: { cuentas: [{ cuenta }] } } });
    // What has to survive a refusal; amount, cheque number and pictures must not.
    const queda = { cuenta: operador.cuentas[0], tipoOperacion: tiposOperacion[0] };
    const fotos = { frente: { color: 'base64,A' }, dorso: { color: 'base64,B' } };
    service.deposito = { ...queda, monto: 10, nroCheque: '00000001', fotos };
    void (await show(ConfirmarDepositoCtrl)).componentInstance.constituirDeposito();
    await app.answer('constituirDeposito', respuesta, status);
    return { ...app, queda };
  }

  // A code of '-1' is a refusal even with status 200 and a filled `estado`. A 400 with a reason
  // shows it without a title; one without a reason shows the general message under the title.
  it.each([
    [200, { errorCode: '-1', errorMessage: 'Repetido', estado: [{ mensaje: 'Listo' }] }, 'Repetido', 'No se pudo constituir el deposito'],
    [400, { mensaje: 'Fuera de horario' }, 'Fuera de horario', ''],
    [400, {}, 'Momentáneamente', 'No se pudo constituir el deposito'],
  ])('answered %i %j is told as refused, and the next cheque keeps the account', async (status, respuesta, motivo, titulo) => {
    const { popups, navigation, service, queda } = await depositar(respuesta, status);
    expect(popups.getAlert).toHaveBeenCalledExactlyOnceWith(expect.stringContaining(motivo), titulo, expect.anything());
    expect(navigation.go.mock.calls).toEqual([['banca.cheques.constituirdeposito']]);
    expect(service.deposito).toEqual({ ...queda, fotos: {} });
  });

  // With an empty `estado` there is no message from the bank, so the standard text on the final
  // state is passed on instead.
  it('that the bank took without a word is not offered again', async () => {
    const { popups, navigation } = await depositar({ errorCode: 0, estado: [] });
    expect(popups.getAlert).not.toHaveBeenCalled();
    expect(navigation.go.mock.calls).toEqual([
      ['banca.cheques.chequeDepositado', { mensajeEstado: expect.stringContaining('estado final') }],
    ]);
  });
});

it('a decision without results is told, and opens no screen of results', async () => {
  const { answer, popups, navigation } = start();
  const ctrl = (await show(ListaChequesDigitalesCtrlPendientes)).componentInstance;
  // Fills the list first, since the decision below is made on its items.
  await answer('getDepositos', { chequeMovilDepositosDTO: [{ id: 1 }] });
  void ctrl.decidir(true, ctrl.listado.items);
  // The answer carries a message but no results per cheque, so the message is told and the
  // customer stays on the list.
  await answer('autorizarDeposito', { errorMessage: 'No es administrador' });
  expect(popups.inform).toHaveBeenCalledWith('No es administrador');
  expect(navigation.go).not.toHaveBeenCalled();
});

it('a search whose states did not come asks for them again, and tells when they still fail', async () => {
  const { answer, popups, backend } = start();
  const ctrl = (await show(FiltroChequesDigitalesCtrl)).componentInstance;
  ctrl.cuenta = { id: '7' } as CuentaPropia;
  await answer('findEstadosGUV', {}, 400);
  void ctrl.consultar();
  await answer('findEstadosGUV', {}, 400);
  // Two requests have failed but only one message appeared: the failure on opening is silent, and
  // the one during the search is told.
  expect(popups.inform).toHaveBeenCalledOnce();
  // When the picker of cheque states opens, it makes this call, which repeats the failed request.
  ctrl.catalogo.pedirSiFalta();
  await answer('findEstadosGUV', { estadosGUV: [{ businessID: 'A' }, { businessID: 'T' }] });
  expect(ctrl.estados).toHaveLength(2);
  ctrl.hasta = '2040-01-02';
  void ctrl.consultar();
  // No state was chosen in the test, and the search is expected to go out with 'T'.
  // `toMatchObject` allows further fields in the body.
  const filtro = { idCuenta: '7', estadoCheque: 'T', fechaHasta: '2040-01-02' };
  expect(backend.expectOne(({ url }) => url.endsWith('findDepositosGUV')).request.body).toMatchObject(filtro);
});
