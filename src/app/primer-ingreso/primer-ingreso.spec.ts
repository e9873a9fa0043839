/*
 * Follows the signing of the terms at a first login, from choosing the first screen to the closing
 * text. Each test opens the app with a user, creates one controller, and plays the bank by
 * answering its requests in order. Two routes run side by side: a company's account, described by
 * `firmaPrimerIngreso`, and an account opened online, where that record is null. They use
 * different endpoints and treat refusals differently.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, it } from 'vitest';
import { settled, show, testApp } from '../../testing/app';
import { ENV } from '../core/config/env';
import { PrimerIngresoService } from '../core/session/primer-ingreso.service';
import type { FirmaPrimerIngreso } from '../core/user/user.model';
import { ClaveMovilService } from '../clave-movil';
import { TyCActivoPICtrl } from './tyc-activo.ctrl';
import { TyCFinalCtrl } from './tyc-final.ctrl';
import { TyCFirmaPICtrl } from './tyc-firma.ctrl';
import { TyCInactivoPICtrl } from './tyc-inactivo.ctrl';

const cuenta = { idCuenta: 111, nroCuentaFormateada: '947-001/0' };

/**
 * The tests call this before they create a component, so that the user, the route parameters and
 * the replaced `ClaveMovilService` are in place when the controller is built.
 */
function open(firmaPrimerIngreso: FirmaPrimerIngreso | null, params: object = {}, haySemilla = false) {
  const providers = [{ provide: ClaveMovilService, useValue: { haySemilla: async () => haySemilla } }];
  const app = testApp({ user: { tipo: '2', token: 'abc', firmaPrimerIngreso }, params, providers });
  // Fails unless exactly one open request matches the URL, query included. It answers that
  // request, lets the app settle, and returns the body that was sent, so a test can check both
  // directions in one line.
  const answer = async (path: string, body: object | null, status = 200) => {
    const request = app.backend.expectOne(`${ENV.endpoint.url}/privado/${path}`);
    request.flush(body, { status, statusText: '' });
    await settled();
    return request.request.body;
  };
  return { ...app, answer };
}

// In the second column, undefined means that no phones are requested, and null means that the
// request fails. An empty list, a failure and a missing `tieneCelularSeguro` all lead to the same
// certification screen.
it.each([
  [{ tieneCelularSeguro: true, tieneClaveMovil: true }, undefined, ['banca.primer-ingreso.tyc-activo']],
  [{ tieneCelularSeguro: true }, [{ id: 4 }], ['banca.primer-ingreso.tyc-cel-cert', { celular: { id: 4 } }]],
  [{ tieneCelularSeguro: true }, [], ['banca.clave-movil.certificar-biometria', { debeFirmarTyC: true }]],
  [{ tieneCelularSeguro: true }, null, ['banca.clave-movil.certificar-biometria', { debeFirmarTyC: true }]],
  [{}, undefined, ['banca.clave-movil.certificar-biometria', { debeFirmarTyC: true }]],
  [null, undefined, ['banca.clave-movil.info']],
])('an operator with %j and the phones %j starts at %j', async (firma, celularesHabilitados, screen) => {
  const { navigation, answer } = open(firma);
  void TestBed.createComponent(TyCInactivoPICtrl).componentInstance.comenzar();
  // An empty list is truthy, so it is answered here as a normal result; only null reaches the
  // failing branch.
  if (celularesHabilitados) await answer('claveMovil/habilitados', { celularesHabilitados });
  else if (celularesHabilitados === null) await answer('claveMovil/habilitados', { codigoError: -4 }, 400);
  // Compares the whole list of calls, so a second navigation would fail the test too.
  expect(navigation.go.mock.calls).toEqual([screen]);
});

describe('accepted terms', () => {
  // Success is code 0, as a number or as text. With 7 the customer stays on the screen.
  it.each([
    [0, true],
    ['0', true],
    [7, false],
  ])('of a company go on to their signature when created with the code %j: %s', async (errorCode, creadas) => {
    const { navigation, answer } = open(cuenta);
    void TestBed.createComponent(TyCActivoPICtrl).componentInstance.firmar();
    const response = { errorCode };
    // The account goes out twice, in the query and in the body. The slash of its number is
    // expected unescaped in the URL.
    expect(await answer('firmaPrimerIngresoZWO/crearYSolicitarFirma?idCuenta=111&nroCuentaFormateada=947-001/0', response)).toEqual(cuenta);
    expect(navigation.go.mock.calls).toEqual(creadas ? [['banca.primer-ingreso.tyc-firma', { response }]] : []);
  });

  it('of an account opened online send its record back as it came', async () => {
    const { answer } = open(null);
    // `solicitud` plays no part in what the screen shows. It is here so that the comparison below
    // notices if a field of the record gets lost on the way back.
    const onboardingDigital = { codigoProducto: '1005.3002', producto: 'Cuenta Agro', solicitud: 5 };
    // Has to happen before the component is created, because the product is checked right after
    // that.
    TestBed.inject(PrimerIngresoService).setData({ tipo: 2, onboardingDigital });
    const ctrl = TestBed.createComponent(TyCActivoPICtrl).componentInstance;
    expect(ctrl.producto).toMatchObject({ descripcion: 'Cuenta Agro', logo: 'img/ob-cuenta-agro_empresa.svg' });
    void ctrl.firmar();
    expect(await answer('onboardingTyC/crearYSolicitarFirmaTyC', {})).toEqual(onboardingDigital);
  });
});

describe('a signature', () => {
  // Imitates the answer to the creation request, in which the operation and the requested
  // signature are separate parts.
  const response = (firma: object) => ({ crearResponse: { idOperacion: 9 }, solicitarFirmaResponse: { errorCode: 0, firma } });
  const sinFactor = response({ tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' });

  it('of the company takes the mobile key, and leads to who else must sign', async () => {
    const { navigation, answer } = open({ ...cuenta, idOperacion: 9 }, { response: sinFactor });
    const ctrl = TestBed.createComponent(TyCFirmaPICtrl).componentInstance;
    // This first step resolves although the test answers no request. The bank's answer named no
    // second factor, yet the step returns a challenge for the mobile key.
    const desafio = await ctrl.ajustes.firmar!({ contrasena: 'clave123' }, 'SIN_SEGUNDO_FACTOR');
    expect(desafio).toMatchObject({ operacion: { idOperacion: 9, tipoSegundoFactor: 'CLAVE_MOVIL' } });

    // Not awaited, since it can finish only after the answer given below.
    void ctrl.ajustes.firmar!({ claveMovil: '012345' }, 'CLAVE_MOVIL');
    const operadoresPendienteDeFirma = [{ nombreApellido: 'ANA SOSA' }];
    // The operation number comes from the first login record or the creation answer, both 9 here.
    // The password typed in the first step must not appear in this body.
    expect(await answer('firmaPrimerIngresoZWO/firmarYActivar', { operadoresPendienteDeFirma })).toEqual({
      usuario: '',
      repitUsuario: '',
      idOperacion: 9,
      tipoSegundoFactor: 'CLAVE_MOVIL',
      claveMovil: '012345',
    });
    // The final screen gets the bare list of signers, not the answer around it. It expects the
    // same form in the tests of the end.
    expect(navigation.go).toHaveBeenCalledWith('banca.primer-ingreso.tyc-final', { response: operadoresPendienteDeFirma });
  });

  // Both refusals arrive with status 200, so the body alone decides: either an `errorCode` or an
  // `icono` other than success is enough.
  it.each([{ errorCode: '3' }, { icono: '1' }])('of the company that is answered with %j has failed', async (refusal) => {
    const { navigation, answer } = open({ ...cuenta, idOperacion: 9 }, { response: null });
    const signed = TestBed.createComponent(TyCFirmaPICtrl).componentInstance.ajustes.firmar!({ claveMovil: '012345' }, 'CLAVE_MOVIL');
    // The expectation is attached before the answer is sent. Otherwise the promise could reject
    // with no handler, and the runner would report an unhandled rejection.
    const failed = expect(signed).rejects.toMatchObject({ error: { mensaje: 'No' } });
    await answer('firmaPrimerIngresoZWO/firmarYActivar', { ...refusal, mensaje: 'No' });
    await failed;
    expect(navigation.go).not.toHaveBeenCalled();
  });

  it('of the company that gets an empty answer is neither done nor refused', async () => {
    const { navigation, answer } = open({ ...cuenta, idOperacion: 9 }, { response: null });
    const signed = TestBed.createComponent(TyCFirmaPICtrl).componentInstance.ajustes.firmar!({ claveMovil: '012345' }, 'CLAVE_MOVIL');
    await answer('firmaPrimerIngresoZWO/firmarYActivar', null);
    // The promise resolves instead of rejecting, because an empty answer doesn't tell whether the
    // signature was registered. The customer also stays on the screen.
    expect(await signed).toMatchObject({ sinRespuesta: true });
    expect(navigation.go).not.toHaveBeenCalled();
  });

  // The mark "0" continues to the accounts. With "2" the promise still resolves, but with an error
  // object, whereas a refused company signature rejects.
  it.each([
    ['0', 'continua', [['banca.cuentas']]],
    ['2', expect.objectContaining({ error: true, mensaje: 'No' }), []],
  ])('of the terms of an account, answered with the mark %s', async (icono, resultado, screens) => {
    const { navigation, answer } = open(null, { response: sinFactor });
    // For this kind of account, a signature without a second factor is sent at once; the company's
    // first asks for the mobile key.
    const signed = TestBed.createComponent(TyCFirmaPICtrl).componentInstance.ajustes.firmar!({ contrasena: 'x' }, 'SIN_SEGUNDO_FACTOR');
    await answer('onboardingTyC/firmarYActivarTyC', { icono, mensaje: 'No' });
    expect([await signed, navigation.go.mock.calls]).toEqual([resultado, screens]);
  });
});

describe('the end', () => {
  // The accented "ó" of the parameter name appears as its UTF-8 bytes, %C3%B3.
  const buscar = 'operaciones/findOperadoresPendienteDeFirma?idCuenta=111&idOperaci%C3%B3n=9';
  const activada = 'Tu banca se ha activado exitosamente.';
  const registrada = 'Su firma se ha registrado correctamente.';

  // A list in the parameters is used as it is, even when empty, and only null leads to a lookup. A
  // lookup that finds null signers means that the account is active. One that is refused or fails
  // still confirms the signature, but names nobody.
  it.each([
    [[{ nombreApellido: 'ANA SOSA' }], undefined, 200, `${registrada}.*también firmen estos documentos.*Ana Sosa`],
    [[], undefined, 200, `${registrada}\\s*Finalizar`],
    [null, { operadoresPendienteDeFirma: [{ nombreApellido: 'ANA SOSA' }] }, 200, `${registrada}.*Ana Sosa`],
    [null, { operadoresPendienteDeFirma: null }, 200, activada],
    [null, { errorCode: '4', errorMessage: 'Sin firmantes' }, 200, `${registrada}.*Finalizar`],
    [null, {}, 400, `${registrada}.*Finalizar`],
  ])('with the signers %j, looked up as %j with status %i, reads "%s"', async (response, found, status, text) => {
    const { answer } = open({ ...cuenta, idOperacion: 9 }, { response });
    const screen = await show(TyCFinalCtrl);
    // The body has the key without the accent, unlike the query.
    if (found) expect(await answer(buscar, found, status)).toEqual({ idCuenta: 111, idOperacion: 9 });
    // In these patterns `\s*` allows only white space before "Finalizar", which proves that no
    // signers are listed. The names are expected as "Ana Sosa" although the bank sends capitals.
    expect(screen.nativeElement.textContent).toMatch(new RegExp(text));
  });
});
