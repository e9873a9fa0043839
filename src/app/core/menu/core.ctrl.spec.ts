/*
 * Checks the class behind the menu frame without rendering its template: which entries it offers,
 * which names it shows, and how it reacts to events. `start` logs a user in and creates the frame,
 * whose constructor registers the listeners. So a test must call `start` before it broadcasts an
 * event, and can then check the fake navigation and popups.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, it, vi } from 'vitest';
import { testApp } from '../../../testing/app';
import { EventService } from '../events/event.service';
import { ModoBilleteraService } from '../modo/modo-billetera.service';
import { ModoPediService, Pedido } from '../modo/modo-pedi.service';
import { Prefetch } from '../navigation/prefetch';
import type { UserSource } from '../user/user.model';
import { UserService } from '../user/user.service';
import { CoreCtrl } from './core.ctrl';

// `CoreCtrl` calls `matchMedia` while it is created, so a test environment without it gets a
// narrow screen that never changes. The `void` matters: Vitest would call a function returned from
// `beforeEach` as a cleanup.
beforeEach(() => void (window.matchMedia ??= () => Object.assign(new EventTarget(), { matches: false }) as MediaQueryList));

/**
 * `Prefetch` is replaced because the constructor passes it the states of the offered entries,
 * which these tests have no need to load. A user passed in replaces the default whole, so it must
 * bring its own `tipo` if the test depends on it.
 */
function start(user: UserSource = { tipo: '2' }) {
  const app = testApp({ user: { token: 'abc', ...user }, providers: [{ provide: Prefetch, useValue: { want: vi.fn() } }] });
  const frame = TestBed.runInInjectionContext(() => new CoreCtrl());
  return { ...app, frame, events: TestBed.inject(EventService) };
}

/**
 * The accounts differ in `moneda` alone, the field that decides about "Préstamos Automáticos".
 */
const cuenta = (moneda: string) => ({ id: '7', tipoYcuentaFormateada: 'CA 1', simboloMoneda: '$', moneda });

it.each<[string, boolean, UserSource]>([
  ['Seguros', false, { tipo: '1' }],
  ['Seguros', true, { tipo: '1', existeCampaniaVigente: true }],
  ['Seguros', false, { tipo: '2', existeCampaniaVigente: true }],
  ['Operaciones Preparadas', true, { tipo: '2' }],
  ['Préstamos Automáticos', false, { tipo: '1', cuentas: [cuenta('2')] }],
  ['Préstamos Automáticos', true, { tipo: '1', cuentas: [cuenta('2'), cuenta('1')] }],
  ['Beneficios', true, { tipo: '2' }],
])('the menu offers "%s": %s, to %o', (text, offered, user) => {
  const { frame } = start(user);
  const texts = frame.groups.flatMap(({ entries }) => entries.map((entry) => entry.text));
  expect(texts.includes(text)).toBe(offered);
});

// A person is named by the operator, even if `razonSocial` has more words. For a company the words
// are compared sorted and in lower case: "PAZ BRUNO" and "Bruno Paz" both give "bruno,paz", so one
// name remains. Without an operator, `razonSocial` is used.
it.each<[string[], UserSource]>([
  [['Elena Vidal'], { tipo: '1', razonSocial: 'VIDAL ELENA INÉS', nombreOperador: 'Elena', apellidoOperador: 'Vidal' }],
  [['Molinos S.A.', 'Bruno Paz'], { razonSocial: 'Molinos S.A.', nombreOperador: 'Bruno', apellidoOperador: 'Paz' }],
  [['Bruno Paz'], { razonSocial: 'PAZ BRUNO', nombreOperador: 'Bruno', apellidoOperador: 'Paz' }],
  [['VIDAL ELENA'], { tipo: '1', razonSocial: 'VIDAL ELENA' }],
])('the menu names %j once', (names, user) => expect(start({ tipo: '2', ...user }).frame.names).toEqual(names));

it.each([
  ['activa', ['banca.modo.envia.detalle-envio', { cupon: { id: '77' } }], []],
  ['inactiva', ['banca.modo.ob.educativa1'], ['inactiva']],
] as const)('a payment request with a wallet that is %s', async (estado, opened, told) => {
  const { events, navigation } = start();
  vi.spyOn(TestBed.inject(ModoBilleteraService), 'getEstadoBilletera').mockResolvedValue(estado);
  vi.spyOn(TestBed.inject(ModoPediService), 'obtenerDatosPedido').mockImplementation(async (id) => ({ id }) as Pedido);
  const home: unknown[] = [];
  // The frame hears this event too and hands it to `AccesoModo`, which opens the introduction. The
  // extra listener shows that an active wallet never sends it.
  events.on('manejar-billetera-modo', (estado) => home.push(estado));
  events.broadcast('deep-link-pedido', { idCupon: '77', fecha: new Date() });
  await vi.waitFor(() => expect(navigation.go).toHaveBeenCalledOnce());
  // `flat` turns the single call into a list of its arguments, the state and, if given, its
  // params.
  expect([navigation.go.mock.calls.flat(), home]).toEqual([opened, told]);
});

it('a payment request that is refused tells why', async () => {
  const { events, navigation, popups } = start();
  const refusal = { mensaje: 'El pedido venció' };
  vi.spyOn(TestBed.inject(ModoBilleteraService), 'getEstadoBilletera').mockResolvedValue('activa');
  vi.spyOn(TestBed.inject(ModoPediService), 'obtenerDatosPedido').mockRejectedValue(refusal);
  events.broadcast('deep-link-pedido', { idCupon: '77', fecha: new Date() });
  await vi.waitFor(() => expect(popups.failure).toHaveBeenCalledWith(refusal));
  // Checked after the popup has appeared, when the request has already failed and no later step
  // could navigate.
  expect(navigation.go).not.toHaveBeenCalled();
});

// An empty text counts as no text, so the frame falls back to its own message about the expired
// session.
it.each([
  ['Ingresó desde otro dispositivo', 'Ingresó desde otro dispositivo'],
  ['', expect.stringContaining('ha expirado')],
])('a session that the bank has ended with the text "%s" leads to the login, which says why', (text, message) => {
  const { events, navigation } = start();
  events.broadcast('session:sessionEnded', text);
  expect(navigation.go).toHaveBeenCalledWith('login', { message });
  expect(TestBed.inject(UserService).getUserToken()).toBeNull();
});
