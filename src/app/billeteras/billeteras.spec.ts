/*
 * Tests two screens against simulated answers of the bank: the form for bringing in money from
 * another institution, and the result of unlinking accounts. Each test opens a screen with its
 * parameters, answers the requests that it sends, and then checks the request body, the text shown
 * or the navigation.
 */
import { describe, expect, it } from 'vitest';
import { enviar } from '../../testing/app';
import { openScreen } from '../../testing/screen';
import { today } from '../shared/calendar/dates';
import type { Confirmacion } from '../transferencias';
import { BilleterasDesasociacionCuentaMultipleChoiceCtrl } from './consentimientos/desasociacion-resultado.ctrl';
import { BilleterasIngresoDineroCtrl } from './ingreso/ingreso-dinero.ctrl';

describe('money that is brought in', () => {
  const cuenta = { id: 31, cbu: '2850001' };
  // A complete form, so that a test varies just the amount or removes one field.
  const data = (montoCompleto: number) => ({
    origen: { consentimiento: { idConsentimiento: 9, nombre: 'Litoral', clienteId: 'litoral' }, cuenta },
    cuentaDestino: { id: '11', tipo: 1, sucursal: '012', numero: '345', simboloMoneda: '$' },
    montoCompleto,
    conceptoIngresado: 'Ahorros',
  });

  // `crear` is given `n`, yet the request still goes to the path ending in `/s`. The creation
  // function is taken from the parameters of the last navigation, as the confirmation screen would
  // receive it.
  it('goes without its date, and to be signed at once whatever is asked', async () => {
    const { ctrl, navigation, answer } = await openScreen(BilleterasIngresoDineroCtrl, { params: { data: data(1500.5) } });
    ctrl.continuar();
    void (navigation.go.mock.lastCall![1].confirmacion as Confirmacion).crear('n');
    // `cuentaDidivi` joins type 1, branch 012 and number 345 into `1012345`.
    expect(await answer('/ingreso/dinero/s', {})).toEqual({
      idConsCbuOrigen: 31, idCuentaDestino: '11', monto: 1500.5, observacion: 'Ahorros', nombreBancoOrigen: 'Litoral',
      nroCuentaOrigen: '2850001', cuentaDidivi: '1012345', idconsentimiento: 9,
    }); // prettier-ignore
  });

  it('names the origin that is missing', async () => {
    const { screen } = await openScreen(BilleterasIngresoDineroCtrl, { params: { data: { ...data(1500), origen: undefined } } });
    expect(await enviar(screen)).toBe('Completar “Cuenta Origen” para continuar.');
  });

  const limites = [{ monedaSimbolo: '$', monto: '1.000,00' }];
  // Columns are the amount, the bank's answer about limits, and the message expected. 0.5 is under
  // the minimum of 1, and 20,000 passes when no limit is given. 1001 exceeds the limit of 1,000,
  // but a temporary limit of 2,000 dated today lets it through.
  it.each([
    [0.5, {}, 'Ingresar un monto de $ 1,00 o más'],
    [20_000, {}, undefined],
    [1001, { limites }, 'El monto supera el límite de $ 1.000,00'],
    [1001, { limites, limiteTransitorio: { fechaDisponibilidad: today(), limitePesos: '2.000,00' } }, undefined],
  ])('of %d under the limits %o is held back with: %s', async (monto, body, motivo) => {
    const { answer, screen, navigation } = await openScreen(BilleterasIngresoDineroCtrl, { params: { data: data(monto) } });
    // The limits are answered before the form is sent, since the outcome depends on them.
    await answer('/limites/ingresarDinero', body);
    // A message goes with no navigation, and no message with exactly one.
    expect([await enviar(screen), navigation.go.mock.calls.length]).toEqual([motivo, motivo ? 0 : 1]);
  });
});

describe('the result of unlinking', () => {
  // Opening the screen is enough to send the request; no button is pressed before the first
  // answer.
  const abrir = (templateOrigen: string) =>
    openScreen(BilleterasDesasociacionCuentaMultipleChoiceCtrl, {
      params: { templateOrigen, listaCuentasDesasociar: [{ nombre: 'A', clienteId: 'a', imagenUrl: 'x' }] },
    });

  // Three shapes of failure: an error status with a message, an error inside a 200 answer, and an
  // overall icon of 0 whose single consent still failed. The last one shows that the overall icon
  // alone doesn't decide.
  it.each<[object | null, number, string]>([
    [{ codigoError: -1, mensaje: 'Fuera de servicio' }, 400, 'Fuera de servicio'],
    [{ errorCode: '-1', errorMessage: 'Fuera de servicio' }, 200, 'Fuera de servicio'],
    [{ iconoGeneral: '0', consentimientosRevocados: [{ icono: 1, mensaje: 'No respondió' }] }, 200, 'No respondió'],
  ])('a failure (%o, %d) tells why, and a second try replaces it', async (body, status, motivo) => {
    const { ctrl, answer, text } = await abrir('banca.billeteras.otorgados');
    // The picture's URL is left out of the body.
    expect(await answer('/otorgados/revocar', body, status)).toEqual([{ nombre: 'A', clienteId: 'a' }]);
    expect(text()).toContain(motivo);
    expect(text()).toContain('Volver a Intentar');
    void ctrl.reIntentar();
    // The second call comes while the first is still pending; one answer then settles the screen.
    void ctrl.reIntentar();
    await answer('/otorgados/revocar', { iconoGeneral: 0, consentimientosRevocados: [{ icono: 0, mensaje: 'Hecho' }] });
    // The pattern allows nothing but spaces between the parts, so an old reason or retry button in
    // between would fail it.
    expect(text()).toMatch(/¡Listo!\s*Hecho\s*Ir al Inicio/);
  });

  it('only what was withdrawn reads so, and names are no markup', async () => {
    const { answer, text } = await abrir('banca.billeteras.otorgados');
    // Icon 0 marks a success. B has another icon and C has none, so neither may be reported as
    // unlinked.
    const consentimientosRevocados = [
      { nombre: '<b>A</b>', icono: 0 },
      { nombre: 'B', icono: '2', mensaje: 'En trámite' },
      { nombre: 'C' },
    ];
    await answer('/otorgados/revocar', { iconoGeneral: '2', consentimientosRevocados });
    // The tags of the first name must appear literally in the text; parsed as markup, they would
    // be missing from it.
    expect(text().match(/Desasociaste tus cuentas de .*? con éxito/g)).toEqual(['Desasociaste tus cuentas de <b>A</b> con éxito']);
    expect(text()).toContain('BEn trámite');
  });
});
