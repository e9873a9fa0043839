/*
 * Runs the confirmation screen against a fake backend, from the first tap to the final result.
 * `confirmacion` sets up the user and the transfer, shows the screen and returns helpers: `tap`
 * presses a button by its text, and `answer` replies to the POST that the tap has sent. Tests
 * alternate the two, because the screen waits until its request is answered. They check that one
 * operation is created, who may sign, which destination data appear, and what happens after a
 * signature or a refusal.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, it, vi } from 'vitest';
import { settled, show, testApp, typeInto } from '../../testing/app';
import type { TipoUsuario } from '../core/user/user.model';
import type { Confirmacion } from './confirmacion';
import { CreacionService } from './creacion.service';
import { nuevaTransferencia } from './datos-transferencia';
import { describirTransferencia } from './describir-transferencia';
import { DetalleTransferenciasCtrl } from './detalle-transferencias.ctrl';
import type { TipoTransferencia } from './tipos-transferencia';

const cuenta = { id: '11', tipoYcuentaFormateada: 'CA$ 1', simboloMoneda: '$', moneda: '1' };
/**
 * The destination carries the data of both routes, CBU as well as account number, tax number and
 * file number, so that a test can tell which of them the screen leaves out.
 */
const data = (tipo: TipoTransferencia) => ({
  ...nuevaTransferencia(),
  cuentaOrigen: cuenta,
  cuentaDestino: { id: '12', beneficiario: 'Marta', cbu: '2850001234567890123451', numero: '990', cuit: 27200000019, legajo: 77 },
  montoCompleto: 1500,
  concepto: ['cuentaPropia', 'terceroMismoBanco'].includes(tipo) ? undefined : { businessPK: 'VAR', description: 'Varios' },
});

async function confirmacion(
  tipoTransferencia: TipoTransferencia,
  tipo: TipoUsuario,
  funciones = ['firmar', 'enviarFirma'],
  propio?: Partial<Confirmacion>,
) {
  // Each function is granted on both components: the default two functions give four permissions,
  // and an empty list gives none.
  const permisos = ['trfOtrosBancos', 'creditoDebin'].flatMap((componente) => funciones.map((funcion) => ({ componente, funcion })));
  // Handed to `testApp` while still empty and filled afterwards: the description needs
  // `CreacionService`, which can be injected only once the test app is configured. It must be
  // complete before `show`, as the screen reads it on creation.
  const params: { confirmacion?: Confirmacion } = {};
  const app = testApp({ user: { tipo, token: 'abc', cuentas: [], permisos }, params });
  params.confirmacion = {
    ...describirTransferencia(tipoTransferencia, data(tipoTransferencia), TestBed.inject(CreacionService)),
    ...propio,
  };
  const screen = await show(DetalleTransferenciasCtrl);
  const element = screen.nativeElement as HTMLElement;
  const button = (text: string) => [...element.querySelectorAll('button')].find(({ textContent }) => textContent.trim() === text);
  const tap = async (text: string) => {
    button(text)!.click();
    await screen.whenStable();
  };
  // Replies to the one pending POST and returns the last segment of its URL, which for a creation
  // is the "s" or "n" of `conFirma`. `expectOne` throws unless exactly one request matches, so
  // this also proves that repeated taps sent no second one.
  const answer = async (body: object | null, status = 200) => {
    const sent = app.backend.expectOne(({ method }) => method === 'POST');
    sent.flush(body, { status, statusText: 'x' });
    await settled();
    await screen.whenStable();
    return sent.request.url.split('/').at(-1);
  };
  return { ...app, button, tap, answer, titulo: () => element.querySelector('h1')!.textContent, texto: () => element.textContent };
}

const firma = { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' };
const conDesafio = { crearResponse: { idOperacion: 7 }, solicitarFirmaResponse: { errorCode: 0, firma } };

it.each<[TipoUsuario, string, string]>([
  ['persona', 'Continuar', 's'],
  ['empresa', 'Firmar', 's'],
  ['empresa', 'Enviar a la firma', 'n'],
])('%s taps "%s" more than once: one operation is created, with "%s"', async (tipo, boton, conFirma) => {
  // The second tap comes while the first creation is still unanswered, which is when a duplicate
  // could arise. After the answer, `verify` fails if another request is left open.
  const { tap, answer, backend, titulo } = await confirmacion('cuentaPropia', tipo);
  await tap(boton);
  await tap(boton);
  expect(await answer(conDesafio)).toBe(conFirma);
  backend.verify();
  expect(titulo()).toBe('Firmar');
});

it('an operator who may not sign can still leave the transfer to the signers', async () => {
  // With "enviarFirma" alone, tapping "Firmar" must send nothing, hence the `verify` before the
  // second tap. The answer then has an `idOperacion` but no signature request, and its message is
  // shown as the final result.
  const { tap, answer, backend, texto } = await confirmacion('inmediata', 'empresa', ['enviarFirma']);
  await tap('Firmar');
  backend.verify();
  await tap('Enviar a la firma');
  await answer({ idOperacion: 7, errorMessage: 'Enviada a la firma' });
  expect(texto()).toContain('Enviada a la firma');
});

// The first pattern must appear and the second must not: account number "990" is shown as "99/0"
// within the bank, while a transfer to another bank shows the CBU instead.
it.each<[TipoTransferencia, RegExp, RegExp]>([
  ['terceroMismoBanco', /99\/0.*Cuil27200000019Legajo77/, /CBU/],
  ['inmediata', /CBU: 2850001234567890123451/, /99\/0|Cuil|Legajo/],
])('"%s" shows the destination as it is sent', async (tipo, shown, hidden) => {
  const { texto } = await confirmacion(tipo, 'persona');
  expect(texto()).toMatch(shown);
  expect(texto()).not.toMatch(hidden);
});

it.each<[TipoTransferencia, string]>([
  ['inmediata', 'banca.transferencias.menu'],
  ['credin', 'banca.menuDebin'],
])('"%s", signed and not activated, offers another one in %s', async (tipo, menu) => {
  // Two POSTs are answered in turn: the creation, which asks for a signature, and the signature
  // itself, which reports that the operation can be activated. The button then comes from
  // `salidasActivacion`, whose target follows the menu of the confirmation.
  const { tap, answer, navigation } = await confirmacion(tipo, 'empresa');
  await tap('Firmar');
  await answer(conDesafio);
  // The password field may appear later than the screen settles, so the test polls for it.
  await vi.waitFor(() => expect(document.querySelector('[type=password]')).not.toBeNull());
  const clave = document.querySelector<HTMLInputElement>('[type=password]')!;
  typeInto(clave, 'clave123');
  await settled();
  await tap('Continuar');
  await answer({ mensaje: 'Firmada', aptoActivacion: true });
  await tap('Otra transferencia');
  expect(navigation.go).toHaveBeenCalledWith(menu, undefined);
});

describe('a refused transfer', () => {
  const rechazo = { codigoError: -1, mensaje: 'Supera el límite' };
  // A refusal counts whether it comes with an HTTP error, in the body of a 200, or only in the
  // nested `crearResponse`, where the outer `errorCode` of 0 would suggest success.
  it.each([
    [400, rechazo],
    [200, rechazo],
    [200, { errorCode: 0, crearResponse: { errorCode: 3 } }],
  ])('of a kind that asks for it stays on its confirmation, and tells why (status %d, %j)', async (status, body) => {
    const { tap, answer, popups, button } = await confirmacion('cuentaPropia', 'persona', [], { rechazo: 'aviso' });
    await tap('Continuar');
    await answer(body, status);
    expect(popups.failure).toHaveBeenCalledOnce();
    expect(button('Continuar')!.disabled).toBe(false);
  });

  // Only "credin" is described with `rechazo: 'editable'`, so it alone keeps the way back to its
  // form. In the `null` case the status is 200: an empty answer is no success either, and gives
  // the communication error.
  it.each<[TipoTransferencia, object | null, string, boolean]>([
    ['inmediata', { codigoError: -1, mensaje: 'Supera el límite' }, 'Supera el límite', false],
    ['inmediata', { codigoError: 104, mensaje: 'Ya no está disponible' }, 'Ya no está disponible', false],
    ['inmediata', null, 'error en la comunicación con el servidor', false],
    ['credin', { codigoError: -1, mensaje: 'Supera el límite' }, 'Supera el límite', true],
  ])('"%s" with %o says "%s"; it can be changed: %s', async (tipo, body, mensaje, editable) => {
    const { tap, answer, texto, navigation, button } = await confirmacion(tipo, 'persona');
    await tap('Continuar');
    await answer(body, body ? 400 : 200);
    expect(texto()).toContain(mensaje);
    const volver = document.querySelector<HTMLButtonElement>('[aria-label="Volver atrás"]');
    expect(!!volver).toBe(editable);
    expect(button('Editar')).toBeUndefined();
    volver?.click();
    if (editable) expect(navigation.go).toHaveBeenCalledWith('banca.transferencias.credin', expect.anything());
  });
});
