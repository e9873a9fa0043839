/*
 * Tests the steps of the account opening, for individuals and for companies, with a faked device,
 * backend and navigation. `paso` creates one step within the flow it is given and returns helpers
 * to drive it. A test prepares the device's answers, starts an action without awaiting it, answers
 * its requests in order with `responder` and reads the last navigation from `destino`. Steps that
 * both flows share are tested with either flow class; the plain rules are called directly.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { TestApp, settled, testApp, typeInto } from '../../testing/app';
import { CONST_OBCC } from '../shared/onboarding/const-obcc';
import { DatosLaboralesCcCtrl } from './comercial/actividad.ctrl';
import { CapturaDniCcCtrl } from './comercial/captura-dni.ctrl';
import { revisarFecha } from './comercial/fecha-de-inicio';
import { FlujoComercial } from './comercial/flujo-comercial';
import { VerificaCuilCcCtrl } from './comercial/seguimiento.ctrl';
import { Flujo } from './flujo';
import { CuentasExistentesCtrl } from './individual/cuentas-existentes.ctrl';
import { FlujoIndividual } from './individual/flujo-individual';
import { CapturaDniCtrl } from './individual/identidad.ctrl';
import { IngresosComponent } from './piezas/campos';
import { ValidacionCelularCodCtrl } from './pasos/validacion-celular-cod.ctrl';
import { DatosContactoCtrl } from './pasos/datos-contacto.ctrl';
import { direccionDe, esNumero } from './pasos/direccion';
import { DomicilioCtrl } from './pasos/domicilio.ctrl';
import { SeleccionFilialCtrl } from './pasos/filial.ctrl';
import { PruebaVidaCtrl } from './pasos/prueba-vida.ctrl';
import { TerminosYCondicionesCtrl } from './pasos/terminos.ctrl';

/**
 * Carries a correct check digit: the weights 5, 4, 3, 2, 7, 6, 5, 4, 3, 2 give 148, 148 modulo 11
 * is 5, and 11 - 5 is the final 6. "20000000001" below is correct too: its sum is 10, and 11 - 10
 * is 1. Keep that in any replacement.
 */
const CUIT = '20123456786';

/**
 * `antes` runs when the app exists but the screen doesn't, for state that must be in place when
 * the screen is created: a product in the session, a native platform, a device without a position.
 */
async function paso<T>(flujo: Type<Flujo>, controller: Type<T>, params: object = {}, antes?: (app: TestApp) => unknown) {
  // `useExisting` makes `Flujo` another name for the same instance. With `useClass` a step that
  // injects `Flujo` would get a second flow, and data that a test sets on the concrete class
  // wouldn't reach it.
  const app = testApp({ params, providers: [flujo, { provide: Flujo, useExisting: flujo }] });
  antes?.(app);
  // Don't use `show` here: it waits until the screen is stable, which never happens during a countdown.
  const screen = TestBed.createComponent(controller);
  screen.detectChanges();
  // `match` also takes the requests it finds off the open list, so a second call for the same path
  // returns only later ones. An empty result proves that nothing new was sent there.
  const pedidos = async (path: string) => {
    await settled();
    return app.backend.match(({ url }) => url.endsWith(path));
  };
  const responder = async (path: string, body: object | null = {}, status = 200) => {
    // Answers the first open request. If there is none, `pedido` is undefined and the next line
    // throws, so a missing request fails the test.
    const [pedido] = await pedidos(path);
    pedido.flush(body, { status, statusText: 'x' });
    await settled();
    return pedido.request;
  };
  return { ...app, ctrl: screen.componentInstance, pedidos, responder, destino: () => app.navigation.go.mock.lastCall };
}

describe('rules', () => {
  it('takes a door number, with or without a fraction', () => {
    // Refused are a leading zero, nine digits, five digits before a fraction, a fraction with a
    // zero on top and "S/N" in capitals.
    expect(['12345678', '1234 1/2', 's/n', '012', '123456789', '12345 1/2', '12 0/2', 'S/N'].filter(esNumero)).toEqual([
      '12345678',
      '1234 1/2',
      's/n',
    ]);
  });

  it('reads a place that has no number and no town of its own', () => {
    const parte = (long_name: string, ...types: string[]) => ({ long_name, short_name: long_name, types });
    const address_components = [
      parte('S/N', 'street_number'),
      parte('Pampa', 'locality'),
      parte('Once', 'sublocality'),
      parte('C1043AAB', 'postal_code'),
    ];
    // "S/N" becomes an empty number, the sublocality is taken as the town although a locality is
    // present, and only the digits of "C1043AAB" are left.
    expect(direccionDe({ address_components })).toMatchObject({ numero: '', ciudad: 'Once', codigoPostal: '1043' });
  });

  // A day or month of 00 is mended while the date is still incomplete. A year before 1950 is
  // raised to 1950 and also reported, whereas 31/02/2020 and a future date keep their text and
  // only get the error.
  it.each([
    ['00', { texto: '01' }],
    ['10/00', { texto: '10/12' }],
    ['31/12/1949', { texto: '31/12/1950', error: 'Debe ser superior a 01/01/1950' }],
    ['31/02/2020', { texto: '31/02/2020', error: 'Fecha no válida.' }],
    ['01/01/2999', { texto: '01/01/2999', error: 'Debe ser inferior a la fecha actual' }],
  ])('mends or refuses the start date %s', (texto, fecha) => expect(revisarFecha(texto)).toEqual(fecha));
});

it.each([
  ['', [...'15000'], '$ 15.000'],
  ['$ 0', ['1.500'], '$ 1.500'],
  ['$ 0', ['$ 1500'], '$ 1.500'],
  ['$ 12.500', ['00'], '$ 1.250.000'],
])('an income that reads "%s" gets %j, faster than the page is drawn, and reads "%s"', async (antes, entradas, despues) => {
  testApp();
  const screen = TestBed.createComponent(IngresosComponent);
  screen.componentRef.setInput('titulo', 'Ingresos');
  screen.componentRef.setInput('valor', antes);
  screen.detectChanges();
  await screen.whenStable();
  screen.detectChanges();
  const caja = (screen.nativeElement as HTMLElement).querySelector('input')!;
  // Each entry is added to what the box shows at that moment, with no change detection in between,
  // so the box has to be right after every single event. "$ 12.500" followed by "00" reads "$
  // 12.50000" and must become "$ 1.250.000".
  for (const entrada of entradas) typeInto(caja, caja.value + entrada);
  expect(caja.value).toBe(despues);
});

describe('the CUIT check', () => {
  it('confirms only the CUIT that it was asked for', async () => {
    const { ctrl, responder } = await paso(FlujoIndividual, DatosContactoCtrl);
    ctrl.cambiarCuit(CUIT);
    void ctrl.consultar();
    await responder('CUIT-CA', { jwt: 'nuevo' });
    expect(ctrl.confirmado).toBe(true);
    ctrl.cambiarCuit('20000000001');
    expect(ctrl.confirmado).toBe(false);
    void ctrl.consultar();
    // The number changes while the request for "20000000001" is still open. Its answer is good,
    // but it mustn't confirm the number now in the field.
    ctrl.cambiarCuit(CUIT);
    await responder('CUIT-CA');
    expect(ctrl.confirmado).toBe(false);
  });

  it('leaves no earlier token behind, and opens no commercial form without a new procedure', async () => {
    const { ctrl, responder, platform } = await paso(FlujoComercial, DatosContactoCtrl);
    // Stands for a token left by an earlier application. The answer brings no `jwt`, and the old
    // one must be gone rather than be used for this applicant.
    platform.session.set('onb_token', 'de otro');
    ctrl.cambiarCuit(CUIT);
    void ctrl.consultar();
    await responder('/v2/iniciar', { nuevoTramite: false });
    expect([ctrl.confirmado, platform.session.get('onb_token')]).toEqual([false, null]);
  });
});

describe('identity', () => {
  it('a face capture that was begun and failed leads to its error screen', async () => {
    const { ctrl, platform, destino } = await paso(FlujoIndividual, PruebaVidaCtrl);
    // The `status` marks a capture that was begun. An error without one, as in the camera test
    // below, gives a message and no navigation.
    platform.answers['identity.captureFace'] = Object.assign(new Error(), { status: 'CANCELLED' });
    await ctrl.siguiente();
    expect(destino()?.[0]).toBe('cuenta-gratuita-universal.prueba-vida-error');
  });

  it('a face that has passed is not asked for again when the next answer gets lost', async () => {
    const { ctrl, platform, responder, destino } = await paso(FlujoIndividual, PruebaVidaCtrl);
    void ctrl.siguiente();
    await responder('/pruebaVida');
    // The face has passed, but the answer to the next request is lost. The second `siguiente` has
    // to go on from there: `captureFace` is counted once at the end.
    await responder('/tramite/validar', {}, 504);
    void ctrl.siguiente();
    await responder('/tramite/validar', { productos: [] });
    expect([platform.called('identity.captureFace').length, destino()?.[0]]).toEqual([1, 'cuenta-gratuita-universal.elegir-producto']);
  });

  it.each([
    ['document', 'captureDocument', CapturaDniCtrl],
    ['face', 'captureFace', PruebaVidaCtrl],
  ] as const)('a %s can not be captured without a camera, which is told', async (_, captura, controller) => {
    const { ctrl, platform, popups, destino } = await paso<CapturaDniCtrl | PruebaVidaCtrl>(FlujoIndividual, controller);
    platform.answers[`identity.${captura}`] = new Error();
    await ctrl.siguiente();
    expect(popups.inform).toHaveBeenCalledWith(expect.stringContaining('cámara'));
    expect(destino()).toBeUndefined();
  });

  it('a failed liveness test validates no procedure', async () => {
    const { ctrl, responder, pedidos, destino } = await paso(FlujoIndividual, PruebaVidaCtrl, { tramite: { tramiteId: 7 } });
    void ctrl.siguiente();
    // The refusal comes with status 200 and shows only in `errorIdentidad`, so the body has to be
    // looked at before the procedure is validated.
    expect((await responder('/pruebaVida', { errorIdentidad: 1 })).body).toMatchObject({ tramiteId: 7, reintento: false });
    expect([destino()?.[0], await pedidos('/tramite/validar')]).toEqual(['cuenta-gratuita-universal.prueba-vida-error', []]);
  });

  it('a refused camera opens no outside page', async () => {
    const { ctrl, platform, pedidos, destino } = await paso(FlujoComercial, CapturaDniCcCtrl);
    // The commercial flow makes its check on an outside page, whose address comes from
    // `/datos/biometria`. Without the permission that address isn't even requested, and the next
    // screen is told the reason and where to try again.
    platform.answers['identity.cameraPermitted'] = false;
    await ctrl.siguiente();
    expect(destino()?.[1].tramite).toEqual({ mensaje: expect.stringContaining('permisos de cámara'), reintentar: 'cuentas-comerciales' });
    expect(await pedidos('/datos/biometria')).toEqual([]);
  });

  // An answer without a `url` gives a failure popup and leaves the applicant on the screen, even
  // with status 200. A refusal with a code opens the error screen instead, without a popup:
  // exactly one of the two happens.
  it.each([
    [200, null, undefined],
    [200, { url: null, token: 't' }, undefined],
    [504, null, undefined],
    [400, { codigoError: 7 }, 'banca.clave-movil.certificacion-clavemovil-veritran-error'],
  ])('a check that is answered %i %j, with no page to make it on, leads to %s', async (status, body, state) => {
    const { ctrl, responder, destino, popups } = await paso(FlujoComercial, CapturaDniCcCtrl);
    void ctrl.siguiente();
    await responder('/datos/biometria', body, status);
    expect([destino()?.[0], popups.failure.mock.calls.length]).toEqual([state, state ? 0 : 1]);
  });

  it('the status is asked for without an earlier token, also where the device can not tell of its camera', async () => {
    const { ctrl, platform, responder, destino } = await paso(FlujoComercial, VerificaCuilCcCtrl);
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    platform.answers['identity.cameraPermitted'] = new Error();
    platform.session.set('onb_token', 'de otro');
    void ctrl.continuar();
    // A camera query that throws doesn't stop the request. The session's old token mustn't go out
    // as its `authorization` header, and the bank's message is handed to the next screen as
    // `estado`.
    const { headers } = await responder('/vigente', { jwt: null, mensaje: { codigo: 'OBCC-57' } });
    expect([headers.has('authorization'), destino()?.[1]]).toEqual([false, { estado: { codigo: 'OBCC-57' } }]);
  });
});

// The chosen product is 60016000. With an active request, only the second row goes on to the
// terms: it is in date and the account held is of another product, 60016035. The third row differs
// only in holding the chosen product, and the fourth only in being out of date.
it.each([
  [false, false, '60016000', 'tyc'],
  [true, true, '60016035', 'tyc'],
  [true, true, '60016000', 'cuentas-existentes-adicional'],
  [true, false, '60016035', 'cuentas-existentes-adicional'],
])(
  'a request that is active %s and in date %s, of who holds %s, leads to %s',
  async (solicitudActiva, solicitudEnFecha, productoDeLaCuenta, state) => {
    const elegir = ({ platform }: TestApp) => platform.session.set('productoOB', { id: 4, codigo: 60016000 });
    const { ctrl, responder, destino } = await paso(
      FlujoIndividual,
      CuentasExistentesCtrl,
      { data: { cuentas: [{ productoDeLaCuenta }] } },
      elegir,
    );
    void ctrl.continuar();
    await responder('/validarSolicitudCA', { solicitudActiva, solicitudEnFecha });
    expect(destino()?.[0]).toBe(`cuenta-gratuita-universal.${state}`);
  },
);

it('a phone fetches the commercial terms ahead, and opens them without fetching again', async () => {
  const { docs } = CONST_OBCC.tycConfig[10053002]!;
  // The documents belong to a constant shared by the whole module, and the download marks them in
  // place. They are reset before the test, so that it really downloads, and afterwards, so that no
  // other test finds them marked.
  const olvidar = () => docs.forEach((doc) => Object.assign(doc, { descargado: false, path: undefined }));
  olvidar();
  const { ctrl, platform } = await paso(
    FlujoComercial,
    TerminosYCondicionesCtrl,
    { producto: { codigo: '10053002' } },
    (app) => (app.platform.isNative = true),
  );
  await settled();
  ctrl.terminos.abrir(docs[0]);
  await settled();
  olvidar();
  // Both downloads come from showing the screen; opening a document adds none.
  expect([platform.called('files.download').length, platform.called('files.open').length]).toEqual([2, 1]);
});

describe('an address typed by hand', () => {
  const escribir = (ctrl: DomicilioCtrl) => {
    Object.assign(ctrl.direccion, { calle: 'Mitre', numero: '12', piso: '1º', ciudad: 'Funes' });
    ctrl.cambiarCodigoPostal('2132');
    ctrl.cambiarProvincia('S');
  };

  it('goes with its postal code as a number, and stays where the bank refuses it with status 200', async () => {
    const { ctrl, responder, popups, destino } = await paso(FlujoIndividual, DomicilioCtrl, { manual: true });
    await responder('/provincias/AR', [{ idProvincia: 'S', nombre: 'Santa Fe' }]);
    escribir(ctrl);
    void ctrl.continuar();
    // The bank refuses with status 200 and a `codigoError`. This must count as a failure: the
    // message is shown and no navigation follows.
    const { body } = await responder('/alta/domicilio', { codigoError: '2000', mensaje: 'No existe.' });
    // The code typed as "2132" leaves as the number 2132, while the floor stays text, because it
    // can be "1º".
    expect(body).toMatchObject({ codPos: 2132, idProvincia: 'S', callePiso: '1º', domAutocompletado: false });
    expect(body).not.toHaveProperty('pciaCod');
    expect(popups.show).toHaveBeenCalledWith(expect.anything(), 'Aviso', expect.objectContaining({ mensaje: 'No existe.' }));
    expect(destino()).toBeUndefined();
  });

  it('is not passed by the verdict on an earlier postal code', async () => {
    const { ctrl, responder } = await paso(FlujoComercial, DomicilioCtrl, { manual: true });
    await responder('/provincias/AR', [{ idProvincia: 'S', nombre: 'Santa Fe' }]);
    escribir(ctrl);
    ctrl.cambiarCodigoPostal('9999');
    // This verdict belongs to the code typed before "9999". It is positive, yet the step has to go
    // on waiting.
    await responder('/validacion', { valido: true });
    expect(ctrl.motivo).toContain('Estamos verificando');
    // Asks about the current code at once instead of after the pause; only the answer to this
    // request clears `motivo`.
    ctrl.postal?.enseguida();
    await responder('/validacion', { valido: true });
    expect([ctrl.motivo, ctrl.errores.codigoPostal]).toEqual([false, false]);
  });
});

describe('branches', () => {
  it('are all listed when there is no position at the second try, and go by their other id', async () => {
    const { ctrl, responder, platform } = await paso(FlujoIndividual, SeleccionFilialCtrl, {}, (app) => {
      // Set up in `antes`, because the screen asks for the position by itself as soon as it is
      // shown.
      vi.spyOn(app.platform, 'position').mockRejectedValue(new Error());
    });
    await responder('/sucursales', [{ _id: 'x7', description: 'Paraná' }]);
    expect(platform.position).toHaveBeenCalledTimes(2);
    // Without a position the first tab has nothing to list; the branches appear under "Ver todas".
    // This one has no `id`, so its `_id` is sent.
    expect(ctrl.lista).toEqual([]);
    ctrl.elegirTab('Ver todas');
    ctrl.elegida = ctrl.lista[0];
    void ctrl.continuar();
    expect((await responder('/alta/sucursal')).body).toMatchObject({ id: 'x7', descripcion: 'Paraná', idTramite: null });
  });

  it('that can not be listed end no procedure, and can be asked for again', async () => {
    const { ctrl, responder, pedidos, destino } = await paso(FlujoComercial, SeleccionFilialCtrl);
    await responder('/sucursales', {}, 504);
    // A lost answer is no verdict on the applicant: there is a message, but no navigation and no
    // request to `/rechazar`. The list can then be requested again from the same screen.
    expect([ctrl.sinLista, destino(), await pedidos('/rechazar')]).toEqual([expect.stringContaining('buscar filiales'), undefined, []]);
    ctrl.todas.pedirSiFalta();
    await responder('/sucursales', [{ description: 'Paraná' }]);
    expect(ctrl.todas.estado).toBe('cargado');
  });
});

it('sends the last code typed, once, and opens a member’s account with it', async () => {
  const { ctrl, responder, pedidos, destino } = await paso(FlujoIndividual, ValidacionCelularCodCtrl);
  const escribir = (...codigos: string[]) => {
    // The code is sent after a pause in typing, which the fake clock skips. "1234" is replaced
    // within the pause, so only "1235" goes out. Real timers return before the requests are
    // awaited.
    vi.useFakeTimers();
    codigos.forEach((codigo) => ctrl.escribir(codigo));
    vi.advanceTimersByTime(500);
    vi.useRealTimers();
  };
  escribir('1234', '1235');
  expect((await responder('/validar-otp')).body).toEqual({ otp: '1235' });
  // Typed after "1235" has been accepted, so it mustn't be sent: the last line finds no further
  // `/validar-otp`. The requests for cards, membership and account follow from the first code
  // alone.
  escribir('1236');
  await responder('/ObtenerTarjetasActivas');
  await responder('/existencia-adherente-CA', { existeAdherente: true });
  await responder('/usuario', { cbu: '1' });
  expect([destino()?.[1], await pedidos('/validar-otp')]).toEqual([{ infoCuenta: { cbu: '1' } }, []]);
});

// The bank knows the activity G471120, whose first letter is its sector. With no sector chosen
// both are filled in; with "A" chosen the sector stays and the code is left empty.
it.each([
  ['', { sector: 'G', codigoCIIU: 'G471120' }],
  ['A', { sector: 'A', codigoCIIU: '' }],
])('takes the known activity only within its own sector, with "%s" chosen', async (sector, datos) => {
  const { ctrl, responder } = await paso(
    FlujoComercial,
    DatosLaboralesCcCtrl,
    {},
    () => (TestBed.inject(FlujoComercial).datos.laborData.sector = sector),
  );
  await responder('/datos/ciiu', { ciiu: 'G471120' });
  expect(ctrl.datos).toMatchObject(datos);
});
