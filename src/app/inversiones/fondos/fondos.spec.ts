/*
 * Tests the subscription and rescue forms through their controllers, against answers that each
 * test supplies. `pantalla` opens a screen, and `responder` answers the request whose address
 * matches and returns it, so that its body can be checked. Calls that wait for an answer are
 * therefore started with `void`: awaiting them before `responder` would block the test.
 */
import { describe, expect, it } from 'vitest';
import { enviar, isHeldBack } from '../../../testing/app';
import { cuenta, pantalla } from '../../../testing/inversiones';
import { datosOperacion } from './operacion-fondo';
import { RescatarFciCtrl } from './rescatar-fci.ctrl';
import { SuscribirFciCtrl } from './suscribir-fci.ctrl';

/**
 * Its balance is 1000, the limit that the subscription test tries from both sides.
 */
const pesos = cuenta('1', '$');
/**
 * What the requests must contain once `pesos`, account "10" and fund "A" are chosen.
 */
const elegidos = { idCuentaDebito: '1', cuentaComitente: '10', codigoEspecie: 'A' };

describe('a subscription', () => {
  it('lists "FCRD" second, and tells of each fund what the statement has for it', async () => {
    const { ctrl, responder } = await pantalla(SuscribirFciCtrl);
    // "Fcrd" arrives third and must move to second place, which pushes "B" down. The mixed case
    // shows that the code is matched regardless of case.
    await responder('/getFondosCI', { especies: ['A', 'B', 'Fcrd'].map((codigo) => ({ codigo })) });
    expect(ctrl.tiposFondo.items.map(({ value }) => value.codigo)).toEqual(['A', 'Fcrd', 'B']);
    ctrl.setTipoFondo({ codigo: 'Fcrd' });
    // The empty paragraph is skipped for having no text. Two others match "fcrd" once case is
    // ignored, and the last one wins.
    await responder('/fci/persona', [
      {},
      { codigo: 'FCRD', texto: 'Viejo' },
      { codigo: 'fcrD', texto: 'Nuevo' },
      { codigo: 'Otros', texto: 'Resto' },
    ]);
    expect(ctrl.infoCard).toBe('Nuevo');
    // Fund "A" has no paragraph of its own, so the text of "Otros" stands in.
    ctrl.setTipoFondo({ codigo: 'A' });
    expect(ctrl.infoCard).toBe('Resto');
  });

  it('shows a quote with its currency, which the bank may have written already', async () => {
    const { ctrl } = await pantalla(SuscribirFciCtrl);
    ctrl.fondo = { codigo: 'A', simboloMoneda: '$' };
    expect(['12,5', '$ 12,5', 'Sin cotización', undefined].map((valor) => ctrl.enSuMoneda(valor))).toEqual([
      '$ 12,5',
      '$ 12,5',
      'Sin cotización',
      '',
    ]);
  });

  it('never opens its form while the survey has lapsed', async () => {
    // `true` counts as 1, a signer, who is sent to the survey. The route brings them back to the
    // subscription afterwards.
    const { ctrl, responder, navigation } = await pantalla(SuscribirFciCtrl, {}, { operadorFirmante: true });
    await responder('/v2', { encuestaVigente: 'N', cuentasComitentes: [{ numero: '10' }] });
    // The custody accounts did arrive, but the survey check stops the loading before the list
    // receives them.
    expect(ctrl.cuentas.estado).toBe('sinPedir');
    expect(navigation.go).toHaveBeenCalledWith('banca.cuentaComitente.encuesta', { route: 'banca.cuentaComitente.suscribir' });
  });

  it('may take the whole balance but no more, and is not verified without a price', async () => {
    const { ctrl, responder, popups } = await pantalla(SuscribirFciCtrl);
    Object.assign(ctrl, { fondo: { codigo: 'A' }, cuentaVinculada: pesos, cuentaComitente: '10', monto: 1001 });
    await ctrl.validarSuscripcion();
    expect(popups.inform).toHaveBeenCalledWith('El importe a suscribir es mayor al saldo de la cuenta');
    ctrl.monto = 1000;
    void ctrl.validarSuscripcion();
    // An empty answer has no price, so it must lead to an alert and not to the confirmation.
    expect((await responder('/validarSuscripcion', null)).body).toEqual({ ...elegidos, importe: 1000 });
    expect(ctrl.verificacion).toBeUndefined();
    expect(popups.failure).toHaveBeenCalledOnce();
  });
});

describe('a rescue', () => {
  // Opens a rescue with everything chosen but the way to rescue. The survey has expired and the
  // operator is no signer, which would turn a subscription away.
  async function rescate() {
    const app = await pantalla(RescatarFciCtrl, {}, { operadorFirmante: false });
    await app.responder('/v2', { encuestaVigente: 'N' });
    app.ctrl.setCuentaComitente('10');
    app.ctrl.setTipoFondo({ codigo: 'A' });
    // Set after the fund, because choosing a different fund clears the linked account.
    app.ctrl.cuentaVinculada = pesos;
    // The fields were changed from outside the template, so the view has to be marked for a new
    // check.
    app.screen.changeDetectorRef.markForCheck();
    return app;
  }

  it.each([
    ['monto', { importe: '', rescatePorMonto: 25, isRescatePorMonto: true }],
    ['cuotaparte', { importe: 25, rescatePorMonto: '', isRescatePorMonto: false }],
    ['total', { importe: '10.5', rescatePorMonto: '', isRescatePorMonto: false }],
  ] as const)('by %s is validated so, whatever the survey', async (modo, valor) => {
    const { ctrl, responder, navigation } = await rescate();
    await responder('/findCotizacionTenencia', { saldo: { cuotasPartes: '10.5' } });
    ctrl.clickInput(modo);
    // A total takes its units from the quote, here "10.5", so nothing is typed.
    if (modo !== 'total') ctrl.escrito = 25;
    void ctrl.validarRescate();
    expect((await responder('/validarRescate', { resultado: { cantidadCuotasPartes: 3 } })).body).toEqual({ ...elegidos, ...valor });
    // The creation leaves `importe` empty in all three ways and gives the units of the validation,
    // 3, as `cuotaPartes`.
    expect(datosOperacion(ctrl.verificacion!)).toEqual({ ...elegidos, ...valor, importe: '', cuotaPartes: 3 });
    expect(navigation.go).not.toHaveBeenCalled();
  });

  it('in total waits for the quote of what is chosen now, and drops one that comes late', async () => {
    const { ctrl, screen, element, pedido, responder } = await rescate();
    // Fund A's request is held here unanswered, so that its answer can arrive after the customer
    // has moved on to B.
    const deA = pedido('/findCotizacionTenencia');
    ctrl.clickInput('total');
    ctrl.setTipoFondo({ codigo: 'B' });
    ctrl.cuentaVinculada = pesos;
    const deB = pedido('/findCotizacionTenencia');
    // The 111 units belong to A. If they were accepted, the form would offer to sell that number
    // of B.
    await responder(deA, { saldo: { cuotasPartes: 111 } });
    expect(await enviar(screen)).toContain('No se conoce su tenencia de este fondo.');
    await responder(deB, { saldo: { cuotasPartes: 222 } });
    expect(isHeldBack(element.querySelector('[type=submit]')!)).toBe(false);
    ctrl.setCuentaComitente('20');
    // Chosen again so that the unknown holding is what stops the form, not an empty account.
    ctrl.cuentaVinculada = pesos;
    screen.changeDetectorRef.markForCheck();
    expect(await enviar(screen)).toContain('No se conoce su tenencia de este fondo.');
  });

  it('asks for one of its three ways, and for the amount of that one alone', async () => {
    const { ctrl, screen } = await rescate();
    expect(await enviar(screen)).toBe('Completar “Valor a rescatar” para continuar.');
    // With a way chosen, the message must name that way's own amount.
    ctrl.clickInput('cuotaparte');
    screen.changeDetectorRef.markForCheck();
    expect(await enviar(screen)).toBe('Completar “Por cuotapartes” para continuar.');
  });

  it('of a holding that cannot be quoted is a free one', async () => {
    const { ctrl, responder } = await pantalla(RescatarFciCtrl, { tenencia: { fondo: 'A' }, cuenta: '10' });
    // After this failure the rescue no longer counts as started from a holding, and the custody
    // account that came with it is cleared.
    await responder('/findCotizacionTenencia', { codigoError: -1 }, 400);
    expect([ctrl.rescatarDesdeDetalle, ctrl.cuentaComitente]).toEqual([false, undefined]);
  });
});
