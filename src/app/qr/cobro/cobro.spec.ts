/*
 * Tests the payment steps after the amount: the wait for the cashier, the signed payment and the
 * summary. The wait runs on fake timers with a stub service, so 90 seconds pass at once and polls
 * can be counted. The payment test answers the HTTP requests of the real screen by hand, and the
 * summary is rendered alone with its inputs set. Together they guard the rules that a doubtful
 * payment cannot be repeated and that the cashier's figures win.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { testApp, typeInto } from '../../../testing/app';
import { cuenta, pagoDe, plan, tarjeta } from '../../../testing/qr';
import { openScreen } from '../../../testing/screen';
import type { Poll } from '../modo-wallet.resource';
import { WalletMODOService } from '../wallet-modo.service';
import { ModoQRPaymentPollingCtrl } from './polling.ctrl';
import { ResumenComponent } from './resumen.component';
import { ModoQRSecondFactorPaymentCtrl } from './second-factor.ctrl';

describe('the wait for the cashier', () => {
  // Fake timers would otherwise stay on for the tests that follow.
  afterEach(() => vi.useRealTimers());
  const pago = { ...pagoDe(), tipeado: { centavos: 500 }, medio: tarjeta('a') };

  // Builds the screen with a payment by card and a service whose polls give the chosen answer. The
  // timers are faked before the component exists, because detectChanges runs ngOnInit, which
  // starts the wait.
  function wait(answer: () => Promise<Poll | undefined>) {
    vi.useFakeTimers();
    const service = { crear: vi.fn(async () => ({ id: 'i' })), polling: vi.fn(answer) };
    const { navigation } = testApp({ params: { pago }, providers: [{ provide: WalletMODOService, useValue: service }] });
    const screen = TestBed.createComponent(ModoQRPaymentPollingCtrl);
    screen.detectChanges();
    return { ...service, navigation, screen, ctrl: screen.componentInstance };
  }

  // None of these answers has an empty due list: one still lists a step, one has an amount but no
  // list, and one is missing. The screen has to keep polling on all three.
  it.each<Poll | undefined>([{ due: ['human_interaction'] }, { montoTotal: 5 }, undefined])('gives up after 90 s of %o', async (poll) => {
    const { ctrl, polling, navigation } = wait(async () => poll);
    await vi.advanceTimersByTimeAsync(89_000);
    expect(ctrl.pollingError).toBe(false);
    await vi.advanceTimersByTimeAsync(60_000);
    // Polls go out every 3.5 s, so the 25th is at 87.5 s. The next pause ends at 91 s, past the
    // limit, and sends nothing.
    expect([ctrl.pollingError, polling.mock.calls.length, navigation.go.mock.calls]).toEqual([true, 25, []]);
  });

  // Both stop at the first poll, at 3.5 s: the rejection leaves the loop, and the empty due list
  // ends the wait but brings no amount to pay.
  it.each([
    ['a failed poll', () => Promise.reject(new Error())],
    ['an end without an amount', async () => ({ due: [] })],
  ])('ends on %s', async (_, answer) => {
    const { ctrl, polling } = wait(answer);
    await vi.advanceTimersByTimeAsync(20_000);
    expect([ctrl.pollingError, polling.mock.calls.length]).toEqual([true, 1]);
  });

  // The first poll goes out at 3.5 s and the screen is destroyed at 5 s. The pause that ends at 7
  // s must find the wait cancelled.
  it('sends no poll once the screen is left', async () => {
    const { screen, polling } = wait(async () => ({ due: ['human_interaction'] }));
    await vi.advanceTimersByTimeAsync(5000);
    screen.destroy();
    await vi.advanceTimersByTimeAsync(20_000);
    expect(polling).toHaveBeenCalledTimes(1);
  });

  // The poll leaves at 3.5 s and is answered at 5.5 s, after the step back at 4 s. The answer has
  // a valid amount, so just the cancelled flag keeps it from opening the detail screen.
  it("goes back with the typed amount and without the choice, whatever the cashier's late answer", async () => {
    const { ctrl, navigation } = wait(() => new Promise((done) => setTimeout(done, 2000, { due: [], montoTotal: 9 })));
    await vi.advanceTimersByTimeAsync(4000);
    ctrl.goBack();
    await vi.advanceTimersByTimeAsync(4000);
    expect(navigation.go.mock.calls).toEqual([['modo-qr-amount', { pago: { ...pagoDe(), tipeado: { centavos: 500 } } }]]);
  });
});

// Each row has the status, the body, the text to expect and the icon, which is '1' if left out. An
// answer with errorCode 0 but no icono is not taken as success either: with a message it gets icon
// '2', without one the customer is told to check the activity.
it.each([
  [200, { icono: 1, mensaje: 'Rechazado' }, 'Rechazado'],
  [200, { icono: '2', mensaje: 'En revisión' }, 'En revisión', '2'],
  [200, { errorCode: 0, mensaje: 'Recibido' }, 'Recibido', '2'],
  [200, { errorCode: 0 }, 'Verifique en “Actividad”'],
  [200, null, 'Verifique en “Actividad”'],
  [504, null, 'Verifique en “Actividad”'],
  [400, { codigoError: 152, mensaje: 'Clave incorrecta' }, 'Clave incorrecta'],
])('a payment answered with %i %o is no success, and cannot be sent again', async (status, body, text, icono = '1') => {
  const screen = await openScreen(ModoQRSecondFactorPaymentCtrl, { params: { pago: { ...pagoDe(), medio: cuenta } } });
  const { element, navigation } = screen;
  const solicitudFirma = { tokenFirma: 'f', segundoFactorInfo: { tipoSegundoFactor: 'SIN_SEGUNDO_FACTOR' } };
  // The requests go out asynchronously, so waitFor repeats the answer until there is one to take
  // it.
  await vi.waitFor(() => screen.answer('/firma/solicitar', { errorCode: '0', solicitudFirma }));
  const input = await vi.waitUntil(() => element.querySelector('input'));
  typeInto(input, 'secreta');
  element.querySelector('form')!.dispatchEvent(new Event('submit'));
  await vi.waitFor(() => screen.answer('/pagar/pagar', body, status));

  expect(screen.text()).toContain(text);
  expect(element.querySelector(`[data-icono="${icono}"]`)).not.toBeNull();
  // Without the form the customer has no means to send the same payment twice.
  expect(element.querySelector('form')).toBeNull();
  expect(navigation.go).not.toHaveBeenCalled();
});

// The second value is the label joined to the amount, because textContent puts no space between
// elements. It changes from "Monto Total" with "U$s" to "Monto" with "u$d" after the payment.
it.each([
  [false, 'Monto TotalU$s 90,50'],
  [true, 'Montou$d 90,50'],
])("the summary has the cashier's amount and costs over the chosen plan's, and strangers' words as text (paid: %s)", (pagado, monto) => {
  testApp();
  // The cashier's 3 instalments compete with the 6 of the chosen plan, and the expected text has
  // the 3. Numbers come both as strings and as numbers, as in '12.5' and 9.
  const cajero = {
    montoTotal: '90.5',
    cuotas: { realQuantity: '3', label: '<i>ya</i>', totalFinancialCost: '12.5', annualNominalRate: 9 },
  };
  const codigo = pagoDe({ currency: 'USD', merchantName: '<b>Sur</b>', installmentsFinancingEnable: true });
  const summary = TestBed.createComponent(ResumenComponent);
  summary.componentRef.setInput('pago', { ...codigo, medio: tarjeta('a', { emisor: '<u>x</u>' }), plan: plan('a', 6, 120), cajero });
  summary.componentRef.setInput('pagado', pagado);
  summary.detectChanges();
  // The tags must appear as literal text, which shows that the names and the label were not
  // rendered as HTML.
  for (const text of [monto, '<b>Sur</b>', '<u>x</u> 2004', 'Cuotas3 - (<i>ya</i>)', 'CFT12,50%', 'TNA9,00%']) {
    expect(summary.nativeElement.textContent).toContain(text);
  }
});
