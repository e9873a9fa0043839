/*
 * Exercises the form for transfers to other banks, mostly the race between choosing a destination
 * and hearing who holds it. `formulario` answers the requests for the dates, then fills in source,
 * amount and concept, so that the destination alone decides whether the last button is held back.
 * The tests call `setCuentaDestino` without awaiting it, because its promise can settle only after
 * `answer` has delivered the faked response.
 */
import { describe, expect, it, vi } from 'vitest';
import { isHeldBack, show, testApp } from '../../testing/app';
import type { UserSource } from '../core/user/user.model';
import type { Beneficiario } from './cuentas/beneficiario';
import type { DetalleCBU } from './cuentas/terceros-externos.service';
import { OtrosBancosCtrl } from './otros-bancos.ctrl';
import type { TipoTransferencia } from './tipos-transferencia';

const origen = { id: '11', tipoYcuentaFormateada: 'CA$ 1', simboloMoneda: '$', moneda: '1', saldo: '9.000,00', opera: true };
const marta: Beneficiario = { idCuentaTercero: 1, beneficiario: 'Marta', cbu: '28500012-34567890123451', tipoCuit: 2, cuit: '27200000019' };
const pedro: Beneficiario = { idCuentaTercero: 2, beneficiario: 'Pedro', cbu: '01100456-00000098765432', tipoCuit: 0, cuit: '' };
const virtual: Beneficiario = { idCuentaTercero: 3, beneficiario: 'Sofía', cbu: '0000003100012345678901' };
const varios = { businessPK: 'VAR', description: 'Varios' };

const titular = (idTributario: number): DetalleCBU => ({ titulares: [{ idTributario }], descripcionBanco: 'Banco' });

/** The form of a person with the source, the amount and the concept filled in. */
async function formulario(tipoTransferencia: TipoTransferencia, user?: UserSource) {
  const app = testApp({ user: { tipo: 'persona', token: 'abc', cuentas: [], ...user }, params: { tipoTransferencia, data: null } });
  const screen = await show(OtrosBancosCtrl);
  const ctrl = screen.componentInstance;
  // The timer lets pending promise handlers finish before the view is refreshed; without it the
  // button would still show the earlier state.
  const settled = async () => {
    await new Promise((done) => setTimeout(done));
    screen.detectChanges();
    await screen.whenStable();
  };
  // `expectOne` fails unless exactly one open request matches, so each answer also proves that its
  // request was made once.
  const answer = async (path: string, body: object, status = 200) => {
    app.backend.expectOne(({ url }) => url.includes(path)).flush(body, { status, statusText: 'x' });
    await settled();
  };
  const continuar = () => [...screen.nativeElement.querySelectorAll('button')].at(-1) as HTMLButtonElement;
  await answer('/fechaPago', { fechaPago: Date.parse('2026-05-04T09:00:00-03:00') });
  // Only the deferred form asks for the disabled days. The path ends in the last day on offer: 4
  // May 2026 plus 90 days is 2 August.
  if (ctrl.esDiferida) await answer('/20260802', [{ fecha: Date.parse('2026-05-25T00:00:00-03:00') }]);
  // The source has to come before any destination, as the query about the destination takes the
  // currency from it.
  ctrl.setCuentaOrigen(origen);
  ctrl.datos.montoCompleto = 1500;
  ctrl.datos.concepto = varios;
  return { ...app, ctrl, answer, settled, continuar };
}

describe('a destination that the interbank networks are asked about', () => {
  it('waits for its own answer: that for the one chosen before is dropped', async () => {
    const { ctrl, answer, continuar, settled } = await formulario('inmediata');
    void ctrl.setCuentaDestino(marta);
    ctrl.quitarDestino();
    void ctrl.setCuentaDestino(pedro);
    // Marta's answer arrives when Pedro is already chosen. The path holds her key without its
    // hyphen, 'null' for the missing alias and the encoded '$'.
    await answer('2850001234567890123451/null/%24', { detalleCBU: titular(30712345671) });
    await settled();
    // Had the late answer been taken, `cuentaPropia` would be 'N', since its holder is a company
    // and the customer a person.
    expect([ctrl.datos.detalleDestino, ctrl.datos.cuentaPropia, isHeldBack(continuar())]).toEqual([undefined, false, true]);
    await answer('0110045600000098765432/null/%24', { detalleCBU: titular(20300000003) });
    expect([ctrl.datos.cuentaDestino?.beneficiario, isHeldBack(continuar())]).toEqual(['Pedro', false]);
  });

  it('is dropped where they do not know it', async () => {
    const { ctrl, answer, popups } = await formulario('credin');
    void ctrl.setCuentaDestino(marta);
    await answer('/externas/2850', { codigoError: -1, mensaje: 'No existe' }, 400);
    expect(ctrl.datos.cuentaDestino).toBeUndefined();
    expect(popups.failure).toHaveBeenCalled();
  });

  it('keeps the key that they know, once the customer agrees, and saves it', async () => {
    const { ctrl, answer, popups, backend } = await formulario('inmediata');
    // Stands for a customer who taps "Continuar", whose handler returns `true`.
    popups.ask.mockReturnValue({ close: vi.fn(), closed: Promise.resolve(true as never) });
    void ctrl.setCuentaDestino(marta);
    await answer('/externas/2850', {
      detalleCBU: { alertaDifiereCBU: true, alertaMensaje: 'Cambió', cbuCoelsa: '28500099-00000000000024' },
    });
    expect(ctrl.datos.cuentaDestino?.cbu).toBe('28500099-00000000000024');
    // The hyphen of the new key becomes a slash, so its two halves are separate path segments.
    expect(backend.match(({ url }) => url.endsWith('/update/1/28500099/00000000000024'))).toHaveLength(1);
  });

  it('stands when the clearing house can not be reached, if the customer goes on', async () => {
    const { ctrl, answer, popups, continuar } = await formulario('inmediata');
    // Both alerts are set at once: the failed connection wins, and the differing key is not taken
    // over.
    const detalleCBU = { alertaErrConexionCoelsa: true, alertaDifiereCBU: true, alertaMensaje: null, cbuCoelsa: '28500099-00000000000024' };
    // Agrees only once. The second question, further down, gets no `true`, and the destination is
    // dropped.
    popups.ask.mockReturnValueOnce({ close: vi.fn(), closed: Promise.resolve(true as never) });
    void ctrl.setCuentaDestino(marta);
    await answer('/externas/2850', { detalleCBU });
    expect([ctrl.datos.cuentaDestino?.cbu, isHeldBack(continuar())]).toEqual([marta.cbu, false]);
    // The fallback question appears because `alertaMensaje` is null.
    expect(popups.ask).toHaveBeenCalledWith('¿Desea continuar?', 'Confirmar', expect.anything());
    void ctrl.setCuentaDestino(marta);
    await answer('/externas/2850', { detalleCBU });
    expect(ctrl.datos.cuentaDestino).toBeUndefined();
  });

  // The holder is 30712345671 in each row. The same number from the bank gives 'S', another gives
  // 'N', and a failed request leaves the question open with `false`.
  it.each([
    [{ cuit: '30712345671' }, 200, 'S'],
    [{ cuit: '30700000008' }, 200, 'N'],
    [{}, 500, false],
  ])('is a company’s own by the tax number that the bank tells, however late: %o (%i) makes it %s', async (body, status, propia) => {
    const { ctrl, answer } = await formulario('credin', { tipo: 'empresa', bupAdherenteTipoDocumento: '80' });
    void ctrl.setCuentaDestino(marta);
    await answer('/externas/2850', { detalleCBU: titular(30712345671) });
    // The tax number comes after the holder on purpose: the form must wait for both before it
    // decides.
    await answer('/getCUIT', body, status);
    expect([ctrl.datos.cuentaPropia, ctrl.datos.titularFijo]).toEqual([propia, !!propia]);
  });

  it('of a company is not the customer’s own, of a person the customer says', async () => {
    const { ctrl, answer, continuar } = await formulario('credin');
    void ctrl.setCuentaDestino(marta);
    await answer('/externas/2850', { detalleCBU: titular(30712345671) });
    expect([ctrl.datos.cuentaPropia, !!ctrl.datos.titularFijo, isHeldBack(continuar())]).toEqual(['N', true, false]);
    ctrl.quitarDestino();
    void ctrl.setCuentaDestino(pedro);
    await answer('/externas/0110', { detalleCBU: titular(20300000003) });
    // A person's account stays undecided, so a CREDIN is held back until the customer says whose
    // it is. The immediate transfer to Pedro above goes on without that.
    expect([ctrl.datos.cuentaPropia, !!ctrl.datos.titularFijo, isHeldBack(continuar())]).toEqual([false, false, true]);
  });
});

it.each<[TipoTransferencia, boolean]>([
  ['inmediata', false],
  ['diferida', false],
  ['credin', true],
])('a virtual account as the destination of a transfer "%s": %s', async (tipo, accepted) => {
  const { ctrl, popups } = await formulario(tipo);
  void ctrl.setCuentaDestino(virtual);
  // The destination is set or turned down before the first `await` of `setCuentaDestino`, so no
  // answer is needed here.
  expect(!!ctrl.datos.cuentaDestino).toBe(accepted);
  expect(popups.getAlert).toHaveBeenCalledTimes(accepted ? 0 : 1);
});

it('a deferred transfer asks for the identifier that was not saved, and checks it', async () => {
  const { ctrl, popups, navigation, settled, continuar } = await formulario('diferida');
  expect(ctrl.datos).toMatchObject({ diaPago: '2026-05-04', fechaHasta: '2026-08-02', diasDeshabilitados: ['2026-05-25'] });
  void ctrl.setCuentaDestino(pedro);
  // The string 'false' is the customer's answer "No"; the boolean `false` would mean that none was
  // given.
  ctrl.datos.cuentaPropia = 'false';
  await settled();
  // Pedro was saved with type 0 and an empty number, so the form still lacks his identifier.
  expect(isHeldBack(continuar())).toBe(true);
  ctrl.datos.tipoIdentificador = '2';
  // The last digit is wrong. The weights 5, 4, 3, 2, 7, 6, 5, 4, 3, 2 over 2030000000 add up to
  // 19, which leaves 8 when divided by 11, and 11 - 8 = 3. Hence the number ending in 3 passes
  // below.
  ctrl.datos.numIdentificador = '20300000009';
  await ctrl.continuar();
  expect(popups.inform).toHaveBeenCalledWith(expect.stringContaining('El número de CUIL'), 'CUIL inválido');
  expect(navigation.go).not.toHaveBeenCalled();
  ctrl.datos.numIdentificador = '20300000003';
  await ctrl.continuar();
  expect(navigation.go).toHaveBeenCalledWith('banca.transferencias.detalleOtrosBancos', {
    confirmacion: expect.objectContaining({
      formulario: { state: 'banca.transferencias.diferidas', params: { data: ctrl.datos, tipoTransferencia: 'diferida' } },
    }),
  });
});
