/*
 * Checks the password-change screen at two levels. The first test types into the rendered form and
 * watches whether the submit button is held back. The others call cambioClave directly, answer the
 * request with a refusal and look at what was sent and where the customer is led.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { isHeldBack, show, testApp, typeInto } from '../../testing/app';
import { ENV } from '../core/config/env';
import { CambioClaveCtrl } from './cambio-clave.ctrl';

/**
 * Stands for what the login hands over; the request must repeat most of these fields, but not
 * codigoError or tipo.
 */
const params = {
  codigoError: 1, idAdherente: 100, idOperador: 2, tipoDocumento: '01', numeroDocumento: '21000002', numeroAdherente: '100',
  tipo: 'empresa', usuario: '', customerSessionId: 's-1',
}; // prettier-ignore

it('can be saved only with the current password and a new one of letters and digits, typed twice', async () => {
  testApp({ params });
  const screen = await show(CambioClaveCtrl);
  const [vieja, nueva, repetida] = screen.nativeElement.querySelectorAll('input') as HTMLInputElement[];
  const type = async (input: HTMLInputElement, text: string) => {
    typeInto(input, text);
    await screen.whenStable();
  };
  const guardar = screen.nativeElement.querySelector('[type=submit]') as Element;
  // Types the new password into both fields unless a different repetition is given, then reports
  // whether the button is free.
  const valid = async (clave: string, otra = clave) => {
    await type(nueva, clave);
    await type(repetida, otra);
    return !isHeldBack(guardar);
  };
  // A good new password is not enough while the current one is still empty.
  expect(await valid('clave123')).toBe(false);
  await type(vieja, 'vencida1');
  for (const clave of ['clave123', 'ÑANDU123', 'ñandu123', '1234567a']) expect([clave, await valid(clave)]).toEqual([clave, true]);
  // Each breaks one part of the rule: no digit, no letter, a dot, an accented vowel, and seven
  // characters instead of eight.
  for (const clave of ['clavesss', '12345678', 'clave.12', 'clavé123', 'clave12'])
    expect([clave, await valid(clave)]).toEqual([clave, false]);
  expect(await valid('clave123', 'clave124')).toBe(false);
});

/**
 * Creates the component without rendering its form, so the form's checks do not stand in the way
 * of the call.
 */
async function refused(status: number, body: object) {
  const app = testApp({ params });
  const ctrl = TestBed.createComponent(CambioClaveCtrl).componentInstance;
  ctrl.vieja = 'vencida1';
  // The two values differ on purpose: the body can then show which one went out as claveNueva and
  // which as claveRep.
  const change = ctrl.cambioClave('clave123', 'clave124');
  // The request leaves after the collector's state has been awaited, hence the wait instead of an
  // immediate look.
  const request = await vi.waitFor(() => app.backend.expectOne(`${ENV.endpoint.url}/login/cambioclave`));
  request.flush(body, { status, statusText: 'refused' });
  await change;
  return { ...app, sent: request.request.body };
}

it('tells the bank whose password it is, and the customer why it was refused', async () => {
  const { sent, popups } = await refused(400, { mensaje: 'La clave actual es incorrecta.' });
  expect(sent).toEqual({
    idAdherente: 100, idOperador: 2, tipoDocumento: '01', numeroDocumento: '21000002', numeroAdherente: '100', usuario: '',
    customerSessionId: 's-1', claveVieja: 'vencida1', claveNueva: 'clave123', claveRep: 'clave124', version: '10.7',
    sdkVersionLink: '3.15.1.550', navegador: expect.any(String), sistemaOperativo: 'Linux/6', tecnologia: 'WEB', plataforma: undefined,
    conCrosswalk: false, semillaPresente: false, semillaMigrada: false, semillaMigracionErr: expect.any(Boolean),
    parametrosLink: 'Not Started', esVirtual: undefined,
  }); // prettier-ignore
  expect(popups.failure).toHaveBeenCalledWith(expect.anything(), undefined, 'ERROR');
});

it('leads a person who has moved to the newer application', async () => {
  // The status is the same 400 as above; code 11 in the body makes the difference.
  const { navigation } = await refused(400, { codigoError: 11, mensaje: 'Hola ANA' });
  expect(navigation.go).toHaveBeenCalledWith('migrado', { data: 'Hola ANA' });
});
