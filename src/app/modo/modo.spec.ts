import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { enviar, settled, show, testApp, typeInto } from '../../testing/app';
import { CONST_CORE } from '../core/config/const-core';
import { EventService } from '../core/events/event.service';
import { ModoTokenDBService } from '../core/modo/modo-token-db.service';
import type { Cuenta } from '../core/user/user.model';
import { ModoCancelacionService } from './cancelacion/cancelacion.service';
import { CodigoCtrl } from './codigo/codigo.ctrl';
import { ModoContactosService } from './contactos/contactos.service';
import { EnviarNuevoCelularCtrl } from './contactos/enviar-nuevo-celular.ctrl';
import { SeleccionarContactosCtrl } from './contactos/seleccionar-contactos.ctrl';
import { ConfirmarEnvioCtrl } from './envia/confirmar-envio.ctrl';
import { EnviarAContactoCtrl } from './envia/enviar-a-contacto.ctrl';
import { SolicitudFirma, leerDesafioModo } from './firma/desafio';
import { FirmaModoCtrl } from './firma/firma.ctrl';
import { ModoMediosPagoService } from './medios-pago/medios-pago.service';
import { RegistroCtrl } from './onboarding/registro.ctrl';
import { SeleccionarCuentaCtrl } from './onboarding/seleccionar-cuenta.ctrl';

const propia = (id: string, tipo: string, moneda: string) =>
  ({ id, tipo, moneda, cbu: `9470001-${id}`, tipoYcuentaFormateada: `CA$ ${id}` }) as Cuenta;
const cuentas = [propia('1', '1', '1'), propia('2', '0', '1'), propia('3', '1', '2'), propia('4', '7', '1')];

function start(state = '', params: object = {}) {
  const app = testApp({ params, user: { tipo: 'persona', token: 'abc', cuentas } });
  app.navigation.current = state;
  /** Answers the request whose address ends with `path`, and returns its body. */
  const answer = async (path: string, body: object | null, status = 200) => {
    const request = await vi.waitFor(() => app.backend.expectOne(({ url }) => url.endsWith(path)), 10_000);
    request.flush(body, { status, statusText: 'x' });
    await (vi.isFakeTimers() ? vi.advanceTimersByTimeAsync(0) : settled());
    return JSON.parse(JSON.stringify(request.request.body));
  };
  const build = <T>(controller: Type<T>) => TestBed.createComponent(controller).componentInstance;
  const error = (mensaje: string) =>
    vi.waitFor(() => expect(app.navigation.go.mock.calls).toMatchObject([['banca.modo.error.banca', { error: { mensaje } }]]));
  return { ...app, answer, build, error };
}

afterEach(() => vi.useRealTimers());

it('a purchase whose detail leaves fields empty keeps what the list knew, and is refunded by its number', async () => {
  const { answer } = start();
  const compras = TestBed.inject(ModoCancelacionService);
  const pago = { banckPaymentId: 'C1', merchantName: 'Sur', totalAmount: 9, status: 'IN_PROCESS' };
  const compra = compras.getDetallesPago(pago);
  const detalle = { banckPaymentId: null, merchantName: null, totalAmount: null, status: 'APPROVED' };
  await answer('/pagos/detalle', { paymentPCTReportResponse: detalle });
  expect((await compra).pago).toEqual({ ...pago, status: 'APPROVED' });
  void compras.getDetallesCancelacion((await compra).pago);
  expect(await answer('/cancelacion/detalle', {})).toMatchObject({ bankPaymentId: 'C1' });
});

describe('signing', () => {
  const clave = { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' } as const;
  const tarjeta = { tipoSegundoFactor: 'TARJETA_COORDENADAS', estadoSegunfoFactor: 'ACTIVO' } as const;
  const { sfNecesitaSF, sfMensajeCoordenadasInactiva } = CONST_CORE.constantesSF;

  it.each<[SolicitudFirma, object]>([
    [
      { errorCode: '0', firma: clave, tokenFirma: 'T' },
      { tokenFirma: 'T', entrega: { operacion: { idOperacion: 7, ...clave } } },
    ],
    [
      { solicitudFirma: { idOperacion: 8, segundoFactorInfo: { ...tarjeta, coordenadaA: 'A1', coordenadaB: 'B2' } } },
      { entrega: { operacion: { idOperacion: 8, coordenadas: ['A1', 'B2'] } } },
    ],
    [
      { errorCode: 0, errorKeyMessage: sfNecesitaSF, errorMessage: 'Sin factor', firma: clave },
      { entrega: { error: true, mensaje: 'Sin factor' } },
    ],
    [{ firma: { ...tarjeta, estadoSegunfoFactor: 'INACTIVO' } }, { entrega: { error: true, mensaje: sfMensajeCoordenadasInactiva } }],
    [{ idOperacion: 9, errorCode: 0, errorKeyMessage: 'operation.sendToSign.ok' }, { entrega: { error: false, icono: '0' } }],
    [{ idOperacion: 9, errorCode: 3, errorMessage: 'No' }, { entrega: { error: true, mensaje: 'No' } }],
    [{ errorCode: 3, errorMessage: 'Sin firma' }, { entrega: { error: true, mensaje: 'Sin firma', operacion: { idOperacion: 7 } } }],
    [{}, { entrega: { error: true, icono: '1', mensaje: expect.stringContaining('comunicación') } }],
  ])('reads %j', (respuesta, expected) => expect(leerDesafioModo(respuesta, { idOperacion: 7 })).toMatchObject(expected));

  async function firmar(state: string, params?: object) {
    const app = start(state, params);
    const tokens = TestBed.inject(ModoTokenDBService);
    await tokens.setToken('viejo');
    const { ajustes } = app.build(FirmaModoCtrl);
    await app.answer('/firmar/solicitar', { errorCode: 0, firma: clave, tokenFirma: 'T' });
    void ajustes.firmar!({ contrasena: 'secreta' }, 'SIN_SEGUNDO_FACTOR');
    return { ...app, tokens };
  }

  it('a challenge that is refused tells why, and leads back', async () => {
    const app = start('banca.modo.firmar-desvinculacion');
    const screen = await show(FirmaModoCtrl);
    await app.answer('/firmar/solicitar', { errorCode: 7, errorMessage: 'Ahora no' });
    screen.detectChanges();
    expect(screen.nativeElement.textContent).toMatch(/Ahora no\s*Volver/);
  });

  it.each([
    ['banca.modo.ob.firmar-billetera', '/billetera/firmar/', 200, 'en su billetera MODO'],
    ['banca.modo.firmar-desvinculacion', '/desvincular', 504, 'en su billetera MODO'],
    ['banca.modo.cancelacion.firmar-devolucion', '/pagos/cancelacion', 504, 'Actividad'],
    ['banca.modo.medios-pago.firmar-favorita', '/favorita', 504, 'Medios de Pago'],
  ])('%s, left without an answer, tells where to look and not that it failed', async (state, path, status, texto) => {
    const { answer, navigation } = await firmar(state, { pago: {}, cuenta: {} });
    const lost = vi.fn();
    TestBed.inject(EventService).on('operations:unanswered', lost);
    await answer(path, null, status);
    expect(lost).toHaveBeenCalledWith(expect.objectContaining({ texto }));
    expect(navigation.go).not.toHaveBeenCalled();
  });

  it('an unlinking that is refused with status 200 keeps the token', async () => {
    const { answer, error, tokens } = await firmar('banca.modo.firmar-desvinculacion');
    const body = await answer('/desvincular', { errorCode: '-1', errorMessage: 'Ahora no' });
    expect(body).toEqual({ tokenFirma: 'T', ...clave, claveIngreso: 'secreta', tokenBilletera: 'viejo' });
    await error('Ahora no');
    expect(await tokens.getToken()).toBe('viejo');
  });

  it('a registration sends its methods with the new token, and none of an attempt that was left', async () => {
    const { answer, build } = await firmar('banca.modo.ob.firmar-billetera');
    TestBed.inject(ModoMediosPagoService).cuentasOnboarding = [{ cbuHash: 'h', tipoYcuentaFormateada: '' }];
    build(SeleccionarCuentaCtrl);
    await answer('/billetera/firmar/', { token: 'nuevo' });
    expect(await answer('/medios_pago', null)).toMatchObject({
      tokenBilletera: 'nuevo',
      cuentas: [],
      tarjetas: [],
      fingerprint: { language: 'Spanish' },
    });
  });

  it('methods that were refused go again with the next signature, and then no more', async () => {
    const { answer } = start();
    const medios = TestBed.inject(ModoMediosPagoService);
    medios.tarjetasOnboarding = [{ cardId: '1' }];
    for (const status of [400, 200]) {
      medios.guardarCuentasYTarjetasVEXOMODO().catch(() => undefined);
      expect((await answer('/medios_pago', {}, status)).tarjetas).toEqual([{ cardId: '1' }]);
    }
    expect(medios.tarjetasOnboarding).toEqual([]);
  });
});

it('accounts come by balance with the bank’s names, and only the changed ones go back, without them', async () => {
  const { answer } = start();
  const medios = TestBed.inject(ModoMediosPagoService);
  const pedido = medios.getCuentasGestionMediosPago();
  const [roja, llena] = [
    { cbuHash: 'a', cbuNumber: '94700011', saldo: '(1500.50)', vinculada: true },
    { cbuHash: 'b', cbuNumber: '94700012', saldo: '1.500', vinculada: true },
  ];
  expect(await answer('/gestionar/cuentas', [{ cbuHash: 'c' }, roja, llena])).toEqual({
    tokenBilletera: '',
    cuentas: ['94700011', '94700012'],
    refreshToken: '',
  });
  const antes = await pedido;
  expect(antes).toMatchObject([{ id: '2', saldo: 1.5 }, { id: '1', saldo: -1500.5 }, { cbuHash: 'c' }]);
  void medios.vincularDesvincularCuentas(antes, [antes[0], { ...antes[1], vinculada: false }, antes[2]], {} as never);
  const { cuentasVincular, cuentasDesvincular } = await answer('/vincular_desvincular', null);
  expect([cuentasVincular, cuentasDesvincular]).toEqual([[], [{ ...roja, saldo: -1500.5, vinculada: false }]]);
});

it('a registration needs the phone of the field that shows', async () => {
  const { answer } = start();
  const screen = await show(RegistroCtrl);
  await answer('/celularesHabilitados', { celularesHabilitados: [{ codigoArea: '11 ', numero: ' 55550001' }] });
  const element = screen.nativeElement as HTMLElement;
  const alternar = async () => {
    element.querySelector<HTMLElement>('.sumate')!.click();
    await screen.whenStable();
  };
  typeInto(element.querySelector('[type=email]')!, 'a@b.com');
  element.querySelector<HTMLElement>('[type=checkbox]')!.click();
  await alternar();
  typeInto(element.querySelector('[type=tel]')!, '11 4000-1234');
  await alternar();
  expect(await enviar(screen)).toBe('El número de celular es obligatorio.');
  await alternar();
  expect(await enviar(screen)).toBeUndefined();
  await answer('/usuarios/datos', {});
  expect((await answer('/usuarios/registrar', {})).phoneNumber).toBe('+5491140001234');
});

describe('the code', () => {
  // The pause after a correct code must end: the test files share one page, where it would keep the loading overlay away.
  afterEach(() => void vi.runOnlyPendingTimers());

  function codigo() {
    vi.useFakeTimers();
    const verificacion = { dni: '1', phoneNumber: null, phoneNumer: '+5491', verificationId: 'v1', verificationExpiresIn: 60 };
    const app = start('banca.modo.adm-cuenta-otp', { modo: 'celular', otpParams: { verificacion } });
    return { ...app, ctrl: app.build(CodigoCtrl) };
  }

  it('has three tries, and a new one has its own id', async () => {
    const { ctrl, answer, backend, popups, navigation } = codigo();
    for (const expected of ['Incorrecto', 'Incorrecto', 'Superaste']) {
      ctrl.escrito('012345');
      await answer('/confirmar', { errorCode: 1, errorMessage: 'Incorrecto' });
      expect(ctrl.mensajeError).toContain(expected);
    }
    ctrl.escrito('012345');
    backend.verify();
    void ctrl.reenviarOTP();
    expect(await answer('/refresh', { verificationId: 'v2' })).toEqual({ dni: '1', phoneNumber: '+5491', verificationId: 'v1' });
    void ctrl.reenviarOTP();
    await answer('/refresh', { mensaje: 'Ahora no' }, 400);
    expect([popups.failure.mock.calls.length, navigation.go.mock.calls.length]).toEqual([1, 0]);
    ctrl.escrito('012345');
    expect(await answer('/confirmar', {})).toEqual({
      dni: '1',
      phoneNumber: '+5491',
      verificationId: 'v2',
      verificationCode: '012345',
      billeteraConfirmada: true,
    });
  });

  it('that the keyboard fills in before the answer to its request belongs to the new verification', async () => {
    const { ctrl, answer, backend } = codigo();
    void ctrl.reenviarOTP();
    ctrl.escrito('543210');
    backend.expectNone(({ url }) => url.endsWith('/confirmar'));
    await answer('/refresh', { verificationId: 'v2' });
    expect(await answer('/confirmar', {})).toMatchObject({ verificationId: 'v2', verificationCode: '543210' });
  });

  it('is not sent once it has expired', () => {
    const { ctrl, backend } = codigo();
    vi.advanceTimersByTime(60_000);
    ctrl.escrito('012345');
    expect(ctrl.mensajeError).toContain('expiró');
    backend.verify();
  });
});

describe('contacts', () => {
  it('are asked for by their first number and named by the address book; a stranger comes last', async () => {
    const { platform, answer } = start();
    platform.answers['contacts'] = [
      { displayName: 'ana', phoneNumbers: ['0054 9 11 1', '2'] },
      { displayName: 'Zoe', phoneNumbers: ['0341-15-555-0123'] },
      { displayName: 'Otra ana', phoneNumbers: ['111'] },
      { displayName: 'Nadie', phoneNumbers: [] },
    ];
    const pedido = TestBed.inject(ModoContactosService).getContactosMODO();
    const body = await answer(
      '/contactos',
      ['+5499', '+549111', '+5493415550123'].map((phoneNumber) => ({ modoUserPhoneNumber: { phoneNumber } })),
    );
    expect(body.phoneNumbers).toEqual(['+549111', '+5493415550123', '+549111'].map((phoneNumber) => ({ phoneNumber })));
    expect((await pedido).map(({ modoUserPhoneNumber }) => modoUserPhoneNumber.displayName)).toEqual(['Zoe', 'ana', undefined]);
  });

  it('are not read without the customer’s word; a device that refuses says so, and leaves the frequent ones', async () => {
    const { platform, popups, navigation, build, answer } = start();
    platform.answers['contacts'] = new Error('', { cause: 'denied' });
    popups.answer = false;
    build(SeleccionarContactosCtrl);
    await settled();
    expect([platform.called('contacts'), navigation.go.mock.calls]).toEqual([[], [['banca.modo.home']]]);
    navigation.go.mockClear();
    popups.answer = true;
    const ctrl = build(SeleccionarContactosCtrl);
    await answer('/contactosFrecuentes', [{ modoUserPhoneNumber: { phoneNumber: '+5491', firstName: 'Ana' } }]);
    expect([ctrl.contactos.motivo, ctrl.frecuentes.length]).toEqual(['No hay permisos para acceder a los contactos.', 1]);
    expect(navigation.go).not.toHaveBeenCalled();
  });

  it('are found by a number as it is written', async () => {
    const { build } = start();
    const ctrl = build(SeleccionarContactosCtrl);
    ctrl.contactos.items = [{ modoUserPhoneNumber: { phoneNumber: '+5493415550123' } }, { modoUserPhoneNumber: { phoneNumber: '' } }];
    ctrl.buscar('+54 9 341 555-0123');
    expect(ctrl.sinModo).toHaveLength(1);
  });

  it.each([
    ['refused', { codigoError: -1, mensaje: 'Ahora no' }, 400],
    ['empty', [], 200],
  ])('a typed number whose look-up is %s tells so', async (_how, body, status) => {
    const { build, answer, popups, navigation } = start();
    const ctrl = build(EnviarNuevoCelularCtrl);
    ctrl.numero = '1130333444';
    void ctrl.continuar();
    await answer('/envia/contactos', body, status);
    expect(popups.failure).toHaveBeenCalledOnce();
    expect(navigation.go).not.toHaveBeenCalled();
  });

  it.each([
    ['', 'El número de celular es obligatorio.'],
    ['1540001234', 'No incluir el 15.'],
    ['11 4000-123', 'El número debe tener 10 dígitos. No incluir 0.'],
    ['+54 9 11 4000-1234', undefined],
  ])('typed as "%s" are told: %s', async (numero, motivo) => {
    start();
    const screen = await show(EnviarNuevoCelularCtrl);
    typeInto(screen.nativeElement.querySelector('input'), numero);
    expect(await enviar(screen)).toBe(motivo);
  });

  it('that are frequent show without waiting for the address book, and get what is sent at the number that shows', async () => {
    const { platform, popups, build, answer } = start();
    platform.answers['contacts'] = new Promise(() => undefined);
    popups.answer = true;
    const ctrl = build(SeleccionarContactosCtrl);
    const ana = { phoneNumber: '+5491', normalizedPhoneNumber: '+5499', firstName: 'Ana', lastName: 'Paz' };
    await answer('/contactosFrecuentes', [{ modoUserPhoneNumber: ana }, { modoUserPhoneNumber: { ...ana, phoneNumber: null } }]);
    expect(ctrl.contactos.estado).toBe('cargando');
    expect(ctrl.frecuentes.map(({ modoUserPhoneNumber }) => modoUserPhoneNumber.normalizedPhoneNumber)).toEqual(['+5491', '+5499']);
  });
});

describe('sending', () => {
  const contacto = { modoUserPhoneNumber: { firstName: 'Ana', lastName: 'Paz', normalizedPhoneNumber: '+5491' } };
  const cuentaOrigen = { id: '1', cbuHash: 'h', currencyCode: 'ARS' };
  const concepto = { businessPK: 'ALQ', description: 'Alquileres' };
  const cupon = { id: 'c', amount: '1.234.567,80', note: 'Asado', user_name: 'Eva' };

  it.each([
    ['SAVINGS', '1500.50', 1500.5, undefined],
    ['SAVINGS', '1500.50', 1500.51, 'El monto supera el saldo de la cuenta.'],
    ['SAVINGS', '(1500.50)', 1, 'El monto supera el saldo de la cuenta.'],
    ['CURRENT', '(1500.50)', 1, undefined],
    ['CURRENT', '1500.50', 0, 'Ingresar un valor mayor que cero.'],
  ])('from %s with %s a person who sends %d is held back with: %s', async (accountType, saldo, monto, motivo) => {
    start('', { contacto, envioDinero: { cuentaOrigen: { accountType, saldo }, concepto, monto } });
    expect(await enviar(await show(EnviarAContactoCtrl))).toBe(motivo);
  });

  it.each([
    [
      '/envia/transferencia/',
      { contacto },
      { reasonCode: 'ALQ', reasonDescription: 'Alquileres', phoneNumber: '+5491', nota: 'Julio', importe: 10.5, beneficiario: 'Ana Paz' },
    ],
    [
      '/pedi/transferencia',
      { cupon },
      {
        cupon: 'c',
        reasonCode: 'VAR',
        reasonDescription: 'Varios',
        nota: 'Asado',
        importe: '1.234.567,80',
        beneficiario: 'Eva',
        tokenBilletera: '',
      },
    ],
  ])('creates once at %s, and tells a refusal', async (path, params, expected) => {
    const { build, answer, error } = start('', { ...params, envioDinero: { cuentaOrigen, concepto, observacion: 'Julio', monto: 10.5 } });
    const ctrl = build(ConfirmarEnvioCtrl);
    void ctrl.confirmar('n');
    void ctrl.confirmar('n');
    const body = await answer(path, { errorCode: -1, errorMessage: 'Supera el límite' });
    expect(body).toEqual({ currencyCode: 'ARS', sourceCbuHash: 'h', sourceAccountId: '1', conFirma: 'n', ...expected });
    await error('Supera el límite');
  });
});
