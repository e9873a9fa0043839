/*
 * Drives the mobile key screens inside a fake application: a test opens it with screen parameters,
 * creates a controller, answers the HTTP requests that it sends, and then compares navigation,
 * popups and visible fields. The cases follow the user from the entry screen through identity
 * checks, captures and the certification of the phone to the activation of a key. Tokens, the
 * first login and the seed live in injected services shared by the controllers of one test, so
 * `open` has to run before a controller or service is obtained.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { settled, show, testApp } from '../../testing/app';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';
import { PrimerIngresoService } from '../core/session/primer-ingreso.service';
import { UserService } from '../core/user/user.service';
import { CertificacionConfirmadaCtrl } from './certificacion/confirmacion.ctrl';
import { IngresoCelularCtrl } from './certificacion/ingreso-celular.ctrl';
import { ValidacionSmsErrorCtrl } from './certificacion/validacion-sms-error.ctrl';
import { ValidacionSmsCtrl } from './certificacion/validacion-sms.ctrl';
import { BiometriaErrorController } from './identidad/biometria-error.ctrl';
import { CapturaCtrl } from './identidad/captura.ctrl';
import { CertificarBiometriaCtrl } from './identidad/certificar-biometria.ctrl';
import { TokensIdentidad } from './identidad/tokens-identidad';
import { MenuSeguridadMovilCtrl } from './menu-seguridad-movil.ctrl';
import { encryptSeed } from './seed-format';
import { ActivacionCodigoIdentificadorCtrl } from './solicitud/activacion-celular.ctrl';
import { ActivacionClaveMovilCtrl } from './solicitud/activacion.ctrl';
import { ClaveMovilCtrl } from './solicitud/clave-movil.ctrl';

/**
 * Written without `banca.clave-movil.`, because `went` strips that prefix before the comparison.
 */
const ERROR = 'certificacion-clavemovil-veritran-error';
const BYPASS = 'validarByPassBiometriaClaveMovil';

/**
 * Starts the application with a logged-in user. `params` is handed on as the same object, so a
 * test can change it between two controllers.
 */
function open(params: object = {}) {
  const app = testApp({ user: { tipo: '2', token: 'abc' }, params });
  /** Answers the request whose URL ends with `path`, and returns its body. */
  const answer = async (path: string, body: object | string | null, status = 200) => {
    // A controller may send its request only after some promises have resolved. `expectOne` throws
    // while there is no match, which makes `waitFor` try again; it also throws on two matches, so
    // a duplicate request fails the test.
    const request = await vi.waitFor(() => app.backend.expectOne(({ url }) => url.endsWith(path)));
    request.flush(body, { status, statusText: 'x' });
    await settled();
    return request.request.body;
  };
  // Shortens the states of this section only: `banca.clave-movil.info` becomes `info`, while
  // `banca.cuentas` stays whole. Parameters follow the state in the same array.
  const went = () => app.navigation.go.mock.calls.map(([state, ...params]) => [state.replace('banca.clave-movil.', ''), ...params]);
  return { ...app, answer, went };
}
const create = <T>(controller: Type<T>) => TestBed.createComponent(controller).componentInstance;
const tokens = () => TestBed.inject(TokensIdentidad);
const primerIngreso = (mas = {}) => TestBed.inject(PrimerIngresoService).setData({ tipo: 2, debeFirmarTyC: true, ...mas });

// Only the answer with two elements opens the information screen. One element or plain text raises
// the confirmation, and since `popups.answer` is false the user declines it and nothing opens.
it.each([
  ['respuesta([AHORA, 10])', false],
  ['respuesta([AHORA])', true],
  ['error', true],
])('a time answer of %s warns of the connection before a request: %s', async (respuesta, avisa) => {
  const { platform, popups, answer, went } = open();
  platform.isNative = true;
  popups.answer = false;
  // Freezes `Date` alone, so the time written into the answer equals the one the code reads, while
  // real timers go on running.
  vi.useFakeTimers({ toFake: ['Date'] });
  (await show(MenuSeguridadMovilCtrl)).nativeElement.querySelector('app-menu button').click();
  await answer('/a.php', respuesta.replace('AHORA', String(Date.now())));
  expect([popups.confirm.mock.calls.length, went()]).toEqual(avisa ? [1, []] : [0, [['info', undefined]]]);
});

describe('the entry screen', () => {
  const sinOmitir = { byPassBiometriaActivo: false, claveMovilConLecturaDNI: 1 };
  const externa = { isVeritranActivo: true, url: 'https://identidad.example', tokenJwt: 'J' };
  const cara = { modo: 'clavemovil', token: 'T', existeDni: true };

  // The flags arrive as booleans, numbers or numeric strings, and '0' has to count as off although
  // it is a truthy string. An active bypass wins even over the outside page. Otherwise the record
  // decides: a known person goes to the face, an unknown one to the document, or to the face with
  // `noExistePeroSalteaDNI` when reading the document is switched off.
  it.each([
    [
      { ...externa, byPassBiometriaActivo: true },
      undefined,
      'activacion-celular',
      { tokenJWT: 'J', tieneByPassActivo: true, biometriaOk: true },
    ],
    [
      { byPassBiometriaActivo: 1, tokenJwt: 'J' },
      undefined,
      'activacion-celular',
      { tokenJWT: 'J', tieneByPassActivo: 1, biometriaOk: false },
    ],
    [sinOmitir, true, 'certificacion-cel-prueba-vida', { ...cara, noExistePeroSalteaDNI: false }],
    [sinOmitir, 0, 'certificacion-cel-dni', { modo: 'clavemovil', token: 'T' }],
    [
      { byPassBiometriaActivo: 0, claveMovilConLecturaDNI: '0' },
      false,
      'certificacion-cel-prueba-vida',
      { ...cara, noExistePeroSalteaDNI: true },
    ],
  ])('after %j and a record %s leads to %s', async (camino, existe, ...destino) => {
    // The parameters say that a check was passed, but the token that proves it is gone.
    const { answer, went } = open({ biometriaOk: true });
    // Not awaited, since it waits for answers that are given only on the next lines; awaiting it
    // here would block the test.
    void create(ClaveMovilCtrl).continuar();
    await answer(BYPASS, camino);
    // Rows with an undefined record stop after the first answer, because the bypass alone decides
    // where they lead.
    if (existe !== undefined) await answer('/verificarExistencia', { existe, token: 'T' });
    expect(went()).toEqual([destino]);
  });

  // A refusal counts whether its code is a string in a 200 answer or a number in a 400. Code 154
  // opens the choice of authentication only together with `segundoDesafioHabilitado`; without it
  // the message is shown and the screen stays.
  it.each([
    [{ codigoError: '153' }, 200, ['clave-movil.migracion-nuevaBanca']],
    [{ codigoError: 154, segundoDesafioHabilitado: true }, 400, ['banca.autenticacion.tipos']],
    [{ codigoError: 154, mensaje: 'No' }, 400, []],
  ])('refused with %j leads to %j', async (rechazo, status, destinos) => {
    const { answer, went, popups } = open();
    void create(ClaveMovilCtrl).continuar();
    await answer(BYPASS, rechazo, status);
    expect(went().map(([state]) => state)).toEqual(destinos);
    // A row has one destination or none, so this expects no failure popup after a change of screen
    // and exactly one when nothing opened.
    expect(popups.failure).toHaveBeenCalledTimes(1 - destinos.length);
  });

  // The answer has neither `existe` nor `token`. Both screens must pass it whole to the failure
  // popup, once each: a third popup would break the comparison as well.
  it('an answer that names no way on tells why, as at the certification', async () => {
    const { answer, popups } = open();
    const respuesta = { mensaje: 'Sin registro' };
    void create(ClaveMovilCtrl).continuar();
    await answer(BYPASS, sinOmitir);
    await answer('/verificarExistencia', respuesta);
    const certificar = create(CertificarBiometriaCtrl);
    void certificar.ngOnInit();
    await answer('/verificarExistencia', respuesta);
    void certificar.continuar();
    expect(popups.failure.mock.calls).toMatchObject([[respuesta], [respuesta]]);
  });

  // Builds the expected visit to the error screen. `mensaje` may be a literal text or a matcher,
  // as in `generico`, which accepts a longer text around the given word.
  const error = (mensaje: unknown) => [[ERROR, { tramite: { mensaje, reintentar: 'clavemovil' } }]];
  const generico = error(expect.stringContaining('Momentáneamente'));
  // The first three rows end at the error screen, with a message of their own or the generic one.
  // A closed window and the code 043 cause no navigation, so the user stays at the entry.
  it.each([
    [
      'a refused camera',
      externa,
      { 'identity.cameraPermitted': false },
      error('Los permisos de cámara son obligatorios para esta funcionalidad.'),
    ],
    ['a blocked window', externa, { 'pages.watch': new Error() }, generico],
    ['an address that is no page', { ...externa, url: 'javascript:alert(1)' }, {}, generico],
    ['a closed window', externa, {}, []],
    ['the code 043', externa, { 'pages.watch': 'https://x.example/?code=043&terminalId=1&sec=2' }, []],
  ])('validates nothing after %s', async (_, camino, dispositivo, destinos) => {
    const { answer, went, platform, backend } = open();
    Object.assign(platform.answers, dispositivo);
    void create(ClaveMovilCtrl).continuar();
    await answer(BYPASS, camino);
    expect(went()).toEqual(destinos);
    // Fails if a request is still unanswered, which proves that the validation was never sent.
    backend.verify();
  });

  // Only an answer with a token leads on to the activation. Without one, the message of the answer
  // is shown if there is one, and the generic text otherwise.
  it.each([
    [{ token: 'B' }, [['activacion-celular', { tokenBiometria: 'B', biometriaOk: true }]]],
    [{}, generico],
    [{ mensaje: 'Vencido' }, error('Vencido')],
  ])("has the outside page's result validated, and with %j goes on", async (validacion, destinos) => {
    const { answer, went, platform } = open();
    platform.answers['pages.watch'] = 'https://x.example/fin?code=000&terminalId=7&sec=';
    void create(ClaveMovilCtrl).continuar();
    await answer(BYPASS, externa);
    // The second argument of the recorded call decides which address ends the visit. An address
    // without `sec` must not end it, whereas the one above has `sec` present but empty and is
    // validated with an empty `secuencia`. Text that is no URL has to give false instead of
    // throwing.
    const ends = platform.called('pages.watch')[0][1] as (address: string) => boolean;
    expect(['https://x.example/?code=000&terminalId=7', 'no address'].some(ends)).toBe(false);
    expect(await answer('procesoBiometria/validarTokenVeritran', validacion)).toEqual({
      token: 'J',
      codigo: '000',
      terminal: '7',
      secuencia: '',
    });
    expect(went()).toEqual(destinos);
  });
});

// Each exit runs twice in one application: first in an ordinary session, where it leads to its
// usual state, then after `primerIngreso`, where it must lead to the terms instead.
it.each([
  ['an identity error', () => create(BiometriaErrorController).salir(), 'banca.cuentas'],
  ['a check that could not begin', () => create(BiometriaErrorController).reintentar(), 'banca.seguridad-movil.menu'],
  [
    'an SMS error',
    async () => (await show(ValidacionSmsErrorCtrl)).nativeElement.querySelector('.boton').click(),
    'banca.seguridad-movil.menu',
  ],
])('the way out of %s does not lead past the terms of a first login', async (_, salir, habitual) => {
  const { went } = open({ alMenu: true });
  await salir();
  primerIngreso();
  await salir();
  expect(went()).toEqual([[habitual], ['banca.primer-ingreso.tyc-inactivo']]);
});

describe('a capture', () => {
  const fingerprint = { hardwareId: null, ip: null, language: null, timestamp: null, version: null };
  const rostro = { fotoRostro: 'rostro', uiTemplate: 'plantilla', token: 'T', fingerprint };
  const dni = { uiTemplate: 'documento', fingerprint };
  const componente = 'CERT_CEL';
  const sinRegistro = { existeDni: true, noExistePeroSalteaDNI: true };

  // Mode, kind of capture and parameters choose the endpoint. After a document, the token of the
  // answer replaces the old one: T is sent and N goes on. After a face, the certification keeps T
  // and ignores N, while the key flow passes N on as `tokenBiometria`. A null token is sent as an
  // empty string.
  it.each([
    ['certificacion', { captura: 'dni' }, 'certificarCelular/validarDniTemplate', dni, { token: 'N' }],
    ['certificacion', {}, 'certificarCelular/confirmarIdentidadTemplate', rostro, { token: 'T' }],
    ['certificacion', { existeDni: true }, 'certificarCelular/validarIdentidadTemplate', rostro, { token: 'T' }],
    ['certificacion', sinRegistro, 'certificarCelular/registrarSinLecturaDni', rostro, { token: 'T' }],
    [
      'certificacion',
      { existeDni: true, token: null },
      'certificarCelular/validarIdentidadTemplate',
      { ...rostro, token: '' },
      { token: '' },
    ],
    [
      'clavemovil',
      { captura: 'dni' },
      'procesoBiometria/validarDniUi',
      { ...dni, token: 'T', componente },
      { token: 'N', modo: 'clavemovil' },
    ],
    ['clavemovil', {}, 'procesoBiometria/validarPruebaDeVidaUi', { ...rostro, componente }, { tokenBiometria: 'N' }],
    ['clavemovil', sinRegistro, 'procesoBiometria/registrarSinLecturaDni', rostro, { tokenBiometria: 'N' }],
  ])('for %s with %j goes to %s', async (modo, params, path, body, siguiente) => {
    const { answer, went } = open({ captura: 'rostro', token: 'T', modo, ...params });
    void create(CapturaCtrl).siguiente();
    expect(await answer(path, { token: 'N' })).toEqual(body);
    expect(went()).toMatchObject([[expect.any(String), siguiente]]);
  });

  it("of a face goes under the token of the session's first, never of another session's", async () => {
    const params = { captura: 'rostro', modo: 'certificacion', token: '' };
    const { answer } = open(params);
    const enviar = async (token: string) => {
      // Changes the object already given to `open`, so that the next controller finds the new
      // token in its parameters.
      params.token = token;
      void create(CapturaCtrl).siguiente();
      return (await answer('confirmarIdentidadTemplate', { token: 'N' })).token;
    };
    // Array elements are evaluated in order, so 1 is sent first and remembered; the second capture
    // goes under 1 although its parameter says 2.
    expect([await enviar('1'), await enviar('2')]).toEqual(['1', '1']);
    TestBed.inject(UserService).removeUserInformation();
    // Without parameters the store can only answer from what the session left in it, so null shows
    // that removing the user emptied it.
    expect(tokens().deLaClave({})).toBeNull();
    expect(await enviar('3')).toBe('3');
  });
});

describe('the certification', () => {
  // The steps share one controller and their order matters. Area 11 plus nine digits makes 11,
  // over the 10 expected, and raises the message. Deleting down to seven digits keeps it, and only
  // eight, which make exactly 10, clear it. The country may be a string, a number or null, and
  // null demands nothing.
  it('keeps the message of a number that was too long until it is right', () => {
    open();
    const ctrl = create(IngresoCelularCtrl);
    const pasos = [
      ['54', '4700987', '10', false],
      ['54', '470098765', '10', true],
      ['54', '4700987', '10', true],
      [54, '47009876', '', false],
      ['598', '47009876543', '12', true],
      [null, '4', '', false],
    ] as const;
    for (const [codPais, numero, falta, seDice] of pasos) {
      Object.assign(ctrl.telefono, { codPais, area: '11', numero });
      ctrl.validarTelefono();
      // `numero` is compared with itself so that a failing step can be recognised in the output.
      expect([numero, ctrl.falta.replace(/\D/g, ''), ctrl.demasiado]).toEqual([numero, falta, seDice]);
    }
  });

  it.each([
    [200, {}, ['certificacion-cel-confirmacion'], '1007'],
    [200, { errorCode: '7' }, [], ''],
    [500, { mensaje: 'Caído' }, ['certificacion-cel-validacion-sms-error'], ''],
    [504, null, [], ''],
  ])('sends a whole code once, and after %i %j goes to %j', async (status, respuesta, destinos, queda) => {
    const { answer, went } = open({ codPais: '54', codigoAreaCelular: '11', numeroCel: '4700', token: 'T', timerSettings: {} });
    const ctrl = create(ValidacionSmsCtrl);
    // Three characters are too few to be sent, and the repeated 1007 must be ignored while the
    // first is pending; a second request would make `answer` fail.
    for (const codigo of ['100', '1007', '1007']) Object.assign(ctrl, { codigo }).checkSmsCode();
    expect(await answer('procesarSolicitud', respuesta, status)).toEqual({
      codigoPaisCelular: '54', codigoAreaCelular: '11', numeroCelular: '4700', token: 'T',
      resultadoBiometria: null, descripcionResultadoBiometria: null, smsIngresado: '1007',
    }); // prettier-ignore
    expect([went().map(([state]) => state), ctrl.codigo]).toEqual([destinos, queda]);
  });

  // The comparison covers the whole list of visits, so a second change of screen would fail. An
  // unlisted error code such as -1 leads back to the entry, with the approved token kept.
  it.each([
    [200, {}, ['activacion-celular', { tokenBiometria: 'B', biometriaOk: true }]],
    [
      400,
      { codigoError: 154, segundoDesafioHabilitado: true },
      ['banca.autenticacion.tipos', { globalBioToken: 'B', primerIngreso: true }],
    ],
    [400, { codigoError: -1 }, ['info', { tokenBiometria: 'B', biometriaOk: true }]],
  ])('of a first login changes screen once after %i %j', async (status, respuesta, destino) => {
    const { answer, went } = open();
    primerIngreso();
    tokens().aprobada('B');
    void create(CertificacionConfirmadaCtrl).goSolicitudClaveMovilGlobalToken();
    await answer(BYPASS, respuesta, status);
    expect(went()).toMatchObject([destino]);
  });
});

describe('a key', () => {
  // The rows fix the order of precedence: the token of an active bypass, from the parameters or
  // the first login, comes before `tokenBiometria`, and the last approved token is used when
  // neither is there.
  it.each([
    [{ tieneByPassActivo: 1, tokenJWT: 'J', tokenBiometria: 'B' }, undefined, 'J'],
    [{ tokenJWT: 'J', tokenBiometria: 'B' }, undefined, 'B'],
    [{ tokenBiometria: 'B' }, { tieneByPassActivo: true, tokenJwtByPass: 'P' }, 'P'],
    [{}, {}, 'ULTIMO'],
  ])('with %j and the first login %j is requested under %s, and the old seed goes', async (params, registro, tokenJWT) => {
    const { answer, went } = open(params);
    const database = TestBed.inject(SqliteWrapService);
    // Stores an old seed, so that the empty table at the end proves its removal.
    await database.saveSeed(true, 'vieja', 0);
    if (registro) primerIngreso(registro);
    tokens().aprobada('ULTIMO');
    const ctrl = Object.assign(create(ActivacionCodigoIdentificadorCtrl), { clave: '0123', celularHabilitado: { id: 4 } });
    void ctrl.solicitar();
    expect(await answer('solicitarToken', null)).toEqual({ idOperador: 4, tokenPin: '0123', tokenJWT });
    expect(went()).toMatchObject([['activacion', { passcode: '0123' }]]);
    expect((await database.getSeed()).rows).toEqual([]);
  });

  it('is asked for only once its seed has been stored; the one coupon outlives a failed clock and storage, told as such', async () => {
    const { answer } = open({ passcode: '0123' });
    // The first attempt to store fails and the later ones succeed, which lets a retry be observed.
    vi.spyOn(TestBed.inject(SqliteWrapService), 'saveSeed').mockRejectedValueOnce(new Error('Full')).mockResolvedValue();
    const ctrl = Object.assign(create(ActivacionClaveMovilCtrl), { codigoIdentificador: ' ab12 CD34 ' });
    void ctrl.obtenerSemilla();
    // Has to be ignored while the first call runs: the coupon may be spent only once.
    void ctrl.obtenerSemilla();
    await answer('/a.php', 'respuesta(["cifrada"])');
    // The seed and the time come from addresses with the same ending, so order tells them apart:
    // the seed was answered first, and from here on each answer is a time. The first holds no time
    // and the second does, but then storing fails. Each retry asks for the time alone, because the
    // seed already received is kept.
    for (const [hora, dicho] of [
      ['respuesta([])', 'zona horaria'],
      ['respuesta([1])', 'No pudimos guardar'],
    ]) {
      await answer('/a.php', hora);
      expect([ctrl.haySemilla, ctrl.codigoIncorrectoMensaje]).toEqual([false, expect.stringContaining(dicho)]);
      void ctrl.obtenerSemilla();
    }
    await answer('/a.php', 'respuesta([1])');
    expect([ctrl.haySemilla, ctrl.codigoIncorrecto]).toEqual([true, false]);
  });

  // A row names the key that encrypted the stored seed, the expected text, and the status and body
  // of the bank's answer. An undefined status becomes 200 through the default of `answer`. An
  // undefined body becomes the standard refusal, unlike null, which is sent as an empty body.
  it.each<[string | undefined, string, number?, (object | null)?]>([
    ['0123', 'Clave Móvil incorrecta.<br>Vencida'],
    ['0123', 'Clave Móvil incorrecta.<br>Vencida', 500],
    ['0123', 'Clave Móvil incorrecta.', 500, { errorCode: 7 }],
    ['0123', 'un error en la comunicaci', 504, null],
    ['9999', 'Clave Móvil incorrecta.'],
    [undefined, 'No pudimos leer la Clave Móvil'],
  ])('whose seed is under %s is not active when the bank or the seed refuses it: %s', async (cifradaCon, dicho, status, body) => {
    const { answer, went, backend } = open({ passcode: '0123' });
    if (cifradaCon) await TestBed.inject(SqliteWrapService).saveSeed(true, encryptSeed('SEMILLA', cifradaCon), 0);
    const ctrl = Object.assign(create(ActivacionClaveMovilCtrl), { clave: '0123' });
    const activando = ctrl.activar();
    // Only a seed that opens with the typed key 0123 reaches the bank. With 9999 or no seed the
    // activation ends on the device, and `verify` below confirms that nothing was sent.
    if (cifradaCon === '0123') await answer('/activar', body === undefined ? { errorCode: 7, mensaje: 'Vencida' } : body, status);
    await activando;
    expect([ctrl.errorActivacion, went()]).toEqual([expect.stringContaining(dicho), []]);
    backend.verify();
  });
});
