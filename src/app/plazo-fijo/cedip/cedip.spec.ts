/*
 * Tests the operations on certificates, from the bodies they send to the screens that show their
 * outcome. One sample certificate feeds the body builders, the summary and the list. The screen
 * cases open a controller with `openScreen`, answer its requests by hand and then read the text,
 * the popups and the next request.
 */
import { expect, it } from 'vitest';
import { openScreen } from '../../../testing/screen';
import type { Cedip } from './cedip';
import { CedipSfCtrl } from './cedip-sf.ctrl';
import { cuerpoAdmision, cuerpoAnulacion, cuerpoDeposito, cuerpoModificacion, cuerpoRepudio, cuerpoTransmision } from './cuerpos';
import { filasDelResultado, resumenRecibido } from './filas';
import { MisCedipCtrl } from './mis-cedip.ctrl';

/**
 * The holder's document and tax number differ on purpose, to show which of them a body uses. The
 * tax number is joined from its parts with the middle one padded to eight digits: 20, 07654321 and
 * 0 give "20076543210".
 */
const cedip: Cedip = {
  id: 'A',
  numeroCertificado: 4,
  tenedorDocumento: '301',
  tenedorCuit: { tipoPersona: 20, nroDocumento: 7654321, digitoVerificador: 0 },
  cbuAcreditar: '55',
  tipoAcreditacion: 'AV',
  fechaVencimiento: { date: 1, string: '2027-01-05' },
};
/**
 * Passes the body through JSON so that the comparison sees what would be sent: undefined fields
 * vanish, while null stays.
 */
const enviado = (cuerpo: object) => JSON.parse(JSON.stringify(cuerpo));

// `propios` is spread over `comunes`, so a row lists just what differs. A modification sends the
// account number as given, "1-2-3", an admission strips it to "123", and a repudiation keeps the
// certificate's own "55" and is alone in sending the reason.
it.each([
  [cuerpoDeposito, { esFraccionado: true, cbuAcreditar: '12-3', tipoAcreditacion: 'AV' }],
  [cuerpoModificacion, { esFraccionado: true, cbuAcreditar: '1-2-3', tenedorCuit: null }],
  [cuerpoAdmision, { cbuAcreditar: '123', tenedorDocumento: '20076543210' }],
  [cuerpoRepudio, { cbuAcreditar: '55', tipoAcreditacion: 'AV', motivoRepudio: 'No' }],
])('each operation of a sheet has its own fields (%#)', (cuerpo, propios) => {
  const comunes = {
    cedipId: 'A',
    nroCertificado: 4,
    fechaVencimiento: 1,
    tenedorCuit: '301',
    tenedorDocumento: '301',
    tipoAcreditacion: 'PC',
    motivoRepudio: null,
  };
  expect(enviado(cuerpo(cedip, { cuentaActual: { cbu: '1-2-3' }, tipoAcreditacion: 'PC', motivo: 'No' }))).toEqual({
    ...comunes,
    ...propios,
  });
});

// The operations above send the maturity as the number 1, these two as "2027-01-05". The
// certificate's number also changes its key: `numeroCertificado` to cancel, `nroCertificado` to
// transmit.
it('a transmission and its cancellation send the maturity as text', () => {
  const comunes = { cedipId: 'A', fechaVencimiento: '2027-01-05', tenedorDocumento: '301' };
  expect(enviado(cuerpoAnulacion(cedip))).toEqual({ ...comunes, numeroCertificado: 4, tenedorCuit: '301' });
  expect(enviado(cuerpoTransmision(cedip, { cuitCuil: '20' }))).toEqual({
    ...comunes,
    nroCertificado: 4,
    esFraccionado: true,
    tipoTransmision: 'NOM',
    beneficiarioDocumento: '20',
  });
});

it('a received certificate without its transmission shows dashes', () => {
  expect(
    filasDelResultado(resumenRecibido(cedip))
      .map(([, valor]) => valor)
      .join(''),
  ).toBe('-----');
});

// An immediate success gets mark 0 and an immediate refusal mark 1. An answer with an operation
// number gets no mark but keeps the summary. In the last row the signature request itself was
// refused, which also hides the summary.
it.each([
  [{ errorCode: '0', errorMessage: 'Hecho' }, '0', true],
  [{ errorCode: 3, errorMessage: 'No' }, '1', false],
  [{ idOperacion: 8, errorMessage: 'Enviada' }, undefined, true],
  [{ solicitarFirmaResponse: { errorCode: 1, errorMessage: 'Sin factor' } }, '1', false],
])('the answer %j has the mark %s, and the summary: %s', async (operacion, icono, conResumen) => {
  const data = { nombre: 'depositarCedip', detalleFinal: { transmitidoA: 'Vivero' } };
  const { element, screen, text } = await openScreen(CedipSfCtrl, { params: { data, operacion } });
  // The result appears some time after the screen opens, so each try runs change detection again
  // before it looks.
  await expect.poll(() => (screen.detectChanges(), element.querySelector('app-result'))).toBeTruthy();
  expect([element.querySelector<HTMLElement>('[data-icono]')?.dataset['icono'], text().includes('Vivero')]).toEqual([icono, conResumen]);
});

it('a refused look leaves the list, its own buttons and the filter in force, until "Quitar"', async () => {
  const { ctrl, answer, text, popups, backend } = await openScreen(MisCedipCtrl);
  // The comma runs `setEstado` first, which sends the request, and then returns the promise of the
  // answer to it.
  const cargar = (estado: string, cuerpo: object, status?: number) => (
    ctrl.setEstado(estado),
    answer('CedipsTransmitidos', cuerpo, status)
  );
  await cargar('ACTIVO', { cedips: [{ ...cedip, isAptoDeposito: true, tipoMoneda: '840', montoAcobrar: '5,00', montoRetencion: '1,00' }] });
  await cargar('ACTIVO-PENDIENTE', { mensaje: 'Fuera de horario' }, 400);
  expect(popups.failure).toHaveBeenCalledOnce();
  // Code "840" is shown as U$S. "Depositar" belongs to the active certificate still listed;
  // "Anular" would mean that the buttons had followed the refused state.
  expect(text()).toMatch(/U\$S 5,00.*U\$S 1,00.*Depositar/);
  expect(text()).not.toContain('Anular');
  expect(ctrl.filtro.aplicado).toBe(false);

  ctrl.filtro.abrir();
  Object.assign(ctrl.filtro.copia, { numIdentificador: '30111111118', vencimiento: { desde: '2027-01-01', hasta: '2027-02-01' } });
  ctrl.ejecutarFiltro();
  await answer('CedipsTransmitidos', { cedips: [] });
  expect(text()).toContain('No tenés CEDIP en estado ACTIVO disponibles ahora.');
  expect(ctrl.filtro.aplicado).toBe(true);
  ctrl.filtro.abrir();
  // The copy is taken from the filter in force, so it has "ACTIVO" and not the state that was
  // refused.
  expect(ctrl.filtro.copia).toMatchObject({ estado: 'ACTIVO', vencimiento: { desde: '2027-01-01' } });
  ctrl.quitar();
  const { request } = backend.expectOne(({ url }) => url.endsWith('CedipsTransmitidos'));
  // Removing the filter sends its fields as empty text; they are not left out of the request.
  expect([request.params.get('cuitTenedor'), request.params.get('fechaVencimientoDesde')]).toEqual(['', '']);
});

// With `hasta` missing, the filter stops at a message. That no request is found also shows that
// opening the screen does not ask for this list by itself.
it('half a range of days asks for no list', async () => {
  const { ctrl, popups, backend } = await openScreen(MisCedipCtrl);
  ctrl.filtro.copia.vencimiento.desde = '2027-01-01';
  ctrl.ejecutarFiltro();
  expect(popups.inform).toHaveBeenCalledWith('Completar la "Fecha de vencimiento"');
  backend.expectNone(({ url }) => url.endsWith('CedipsTransmitidos'));
});
