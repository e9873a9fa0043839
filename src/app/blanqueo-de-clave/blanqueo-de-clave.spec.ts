/*
 * Drives the reset's screens against a simulated bank, from the first form to the new password.
 * Each test opens a controller with `open`, starts an action without waiting for it, and then uses
 * `answer` to supply the bank's reply. `answer` also gives back the body that was sent, which some
 * tests compare. The shared `BlanqueoService` carries data from one controller to the next within
 * a test.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { enviar, testApp } from '../../testing/app';
import { EventService } from '../core/events/event.service';
import { BlanqueoDeClaveIngresarClaveCtrl } from './blanqueo-de-clave-ingresar-clave.ctrl';
import { BlanqueoDeClavePinCtrl } from './blanqueo-de-clave-pin.ctrl';
import { BlanqueoDeClaveTarjetaCtrl } from './blanqueo-de-clave-tarjeta.ctrl';
import { BlanqueoDeClaveCtrl } from './blanqueo-de-clave.ctrl';
import { BlanqueoService } from './blanqueo.service';

/**
 * `empresa` is a field that the app's type for the answer doesn't have; the comparisons below show
 * that it isn't sent back.
 */
const celular = { id: 4, codigoPais: '54', codigoArea: '11', numero: '5555', empresa: 'X' };

/**
 * Provides `BlanqueoService` for the whole test app, because `BlanqueoComponent`, its usual
 * provider, isn't rendered here.
 */
function open<T>(controller: Type<T>) {
  const app = testApp({ providers: [BlanqueoService] });
  const screen = TestBed.createComponent(controller);
  const ctrl = screen.componentInstance;
  return { ...app, ctrl, screen };
}

// Each row spoils or changes one field of a valid form. The third column is part of the expected
// message; undefined means that the form is sent.
it.each([
  ['nroDocumento', '0123456', 'los 7 u 8 dígitos de tu documento'],
  ['nroDocumento', '123456', 'los 7 u 8 dígitos de tu documento'],
  ['nroDocumento', '1234567', undefined],
  ['fechaNacimiento', '32/01/1980', 'Verificá tu fecha de nacimiento'],
  ['nroTarjetaDebito', '012', 'Números de la tarjeta inválidos'],
  ['codigoSeguridadCvv', '12', 'Números del CVV inválidos'],
  ['codigoSeguridadCvv', '', 'Completar “Código de seguridad”'],
  ['fechaVencimientoTarjeta', '13/30', 'Formato de fecha incorrecto'],
] as const)('%s "%s" is sent, or told: %s', async (field, text, motivo) => {
  const { ctrl, screen } = open(BlanqueoDeClaveCtrl);
  // A complete, valid form, so that a message can only come from the field that the row replaces.
  // The leading zeros in "0012" and "012" must be accepted.
  Object.assign(ctrl.documento, {
    nroDocumento: '12345678',
    fechaNacimiento: '01/01/1980',
    nroTarjetaDebito: '0012',
    codigoSeguridadCvv: '012',
    fechaVencimientoTarjeta: '05/30',
  });
  ctrl.documento[field] = text;
  screen.detectChanges();
  const dicho = await enviar(screen);
  // For a row without a message, `motivo && …` is undefined, and `enviar` must then return
  // undefined too.
  expect(dicho).toEqual(motivo && expect.stringContaining(motivo));
});

it('puts an expiry of three digits in order when its field is left', () => {
  const { ctrl } = open(BlanqueoDeClaveCtrl);
  // The expiry must stay the last entry of `campos`, because the test takes it by position.
  const vencimiento = ctrl.campos.at(-1)!;
  // "53/0" has the digits 530, which can only start with month 5. "12/30" is complete, and "03/0"
  // already starts with a zero, so both stay as typed.
  for (const [typed, shown] of [
    ['53/0', '05/30'],
    ['12/30', '12/30'],
    ['03/0', '03/0'],
  ]) {
    ctrl.documento.fechaVencimientoTarjeta = typed;
    ctrl.ordenar(vencimiento);
    expect(ctrl.documento.fechaVencimientoTarjeta).toBe(shown);
  }
});

it('sends the code where the customer wants it: by e-mail without a telephone', async () => {
  const { ctrl, answer, navigation } = open(BlanqueoDeClaveCtrl);
  // Not awaited: the promise can't settle until `answer` below supplies the reply.
  void ctrl.checkForm();
  const celulares = [celular];
  await answer('solicitarBlanqueoClave', {
    identificardorBlanqueoClave: 9,
    celulares,
    correo: 'a@b.example',
    tieneCelular: true,
    tieneCorreo: true,
  });
  expect(navigation.go).toHaveBeenLastCalledWith('blanqueo-de-clave.tarjeta');

  // The second screen is created in the same test app, so it finds the destinations that the first
  // one stored in the service.
  const canales = TestBed.createComponent(BlanqueoDeClaveTarjetaCtrl).componentInstance;
  const { destinos } = canales.blanqueo;
  expect(destinos.mensaje![0].title).toBe('+54 11 5555');
  canales.elegir('mensaje');
  canales.blanqueo.destino = destinos.mensaje![0].value;
  void canales.goKeyDigits();
  // Id 4 comes from the chosen telephone and 9 from the bank's first answer.
  expect(await answer('generar-otp')).toEqual({ idCelularSeleccionado: 4, idBlanqueoClave: 9 });

  canales.elegir('correo');
  // A change of channel must clear the destination, or the telephone chosen before would still
  // receive the code.
  expect(canales.blanqueo.destino).toBeNull();
  canales.blanqueo.destino = destinos.correo![0].value;
  void canales.goKeyDigits();
  // An e-mail address has no telephone id, so null is sent. The 400 checks that the bank's own
  // message reaches the screen.
  expect(await answer('generar-otp', { mensaje: 'Sin servicio' }, 400)).toEqual({ idCelularSeleccionado: null, idBlanqueoClave: 9 });
  expect(canales.error).toBe('Sin servicio');
});

it('a code may be wrong four times; a new one gives four tries again', async () => {
  const { ctrl, answer } = open(BlanqueoDeClaveIngresarClaveCtrl);
  const fail = async () => {
    void ctrl.continuarPass();
    await answer('validar-otp', null, 400);
  };
  ctrl.codigo = '012345';
  await fail();
  await fail();
  // Two failures out of four leave two tries; the reply has no message, so the general text
  // appears.
  expect([ctrl.intentosRestantes, ctrl.mensajeError]).toEqual([2, 'Error al enviar los datos']);
  void ctrl.reenviarCodigo();
  await answer('generar-otp');
  // A new code restores the count and clears both the message and the old code.
  expect([ctrl.intentosRestantes, ctrl.mensajeError, ctrl.codigo]).toEqual([4, '', '']);
  for (let i = 0; i < 4; i++) await fail();
  expect(ctrl.intentosRestantes).toBe(0);
});

// The accepted passwords have eight characters with at least one digit. The refused ones have no
// digit, or only seven characters.
it.each([
  ['nueva123', true],
  ['12345678', true],
  ['clavenueva', false],
  ['nuevaclv', false],
  ['nueva12', false],
])('the new password %s will do: %s', (clave, valid) => {
  const { ctrl } = open(BlanqueoDeClavePinCtrl);
  expect(ctrl.isPasswordValid(clave)).toBe(valid);
});

it('a refused password can be changed, a broken bank ends the reset', async () => {
  const { ctrl, answer, popups, navigation } = open(BlanqueoDeClavePinCtrl);
  void ctrl.goKeySuccess();
  await answer('blanqueo-clave', { mensaje: 'Ya la usaste' }, 400);
  expect(popups.getAlert).toHaveBeenCalledWith('Ya la usaste');
  // After a 400 the customer stays on the screen and can type another password.
  expect(navigation.go).not.toHaveBeenCalled();
  void ctrl.goKeySuccess();
  await answer('blanqueo-clave', null, 500);
  expect(navigation.go).toHaveBeenCalledWith('blanqueo-de-clave.error', expect.anything());
  // The password may have changed: an event says where to check this, and the screen doesn't add a message.
  const lost = vi.fn();
  TestBed.inject(EventService).on('operations:unanswered', lost);
  void ctrl.goKeySuccess();
  await answer('blanqueo-clave', null, 504);
  // The event fires once. The other two counts are still 1 from the earlier steps, so the 504
  // added neither an alert nor a navigation.
  expect([lost, popups.getAlert, navigation.go].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
});
