/*
 * Drives the form for transfers within the bank through its component instance, with the bank's
 * answers faked. `formulario` builds the app for one kind of transfer, optionally with `data` from
 * an earlier visit, and shows the screen. The tests then set a source account and read back what
 * the form offers or stores.
 */
import { expect, it } from 'vitest';
import { show, testApp } from '../../testing/app';
import type { Beneficiario } from './cuentas/beneficiario';
import { nuevaTransferencia } from './datos-transferencia';
import { limiteUsual } from './limite';
import { MismoBancoCtrl } from './mismo-banco.ctrl';
import type { TipoTransferencia } from './tipos-transferencia';

/**
 * The currency symbol is whatever follows the first two characters: 'CA$' gives '$' and 'CAU$S'
 * gives 'U$S'. The number is the id plus a zero, so account '1' has number '10'.
 */
const cuenta = (id: string, descripcionCorta: string) => ({
  id, descripcionCorta, sucursal: '001', numero: `${id}0`, tipoYcuentaFormateada: id, simboloMoneda: descripcionCorta.slice(2), moneda: '1',
}); // prettier-ignore
const pesos = cuenta('1', 'CA$');
const cuentas = [pesos, cuenta('2', 'CC$'), cuenta('3', 'CAU$S')];

const beneficiario = (idCuentaTercero: number, tipoCuenta: string, numero: string): Beneficiario => ({
  idCuentaTercero, tipoCuenta, numero, sucursal: '001', banco: '947', beneficiario: 'Félix', mail: 'uno@example.com;dos@example.com',
}); // prettier-ignore

async function formulario(tipoTransferencia: TipoTransferencia, data: object | null = null) {
  const app = testApp({ user: { tipo: 'persona', token: 'abc', cuentas: [] }, params: { tipoTransferencia, data } });
  const ctrl = (await show(MismoBancoCtrl)).componentInstance;
  return { ...app, ctrl };
}

it('an own account is paid from another one in the same currency', async () => {
  const { ctrl } = await formulario('cuentaPropia');
  ctrl.setCuentaOrigen(pesos);
  expect(cuentas.filter(ctrl.esDestino).map(({ id }) => id)).toEqual(['2']);
});

it('beneficiaries are offered in the currency of the source, but never the source itself', async () => {
  const { ctrl } = await formulario('terceroMismoBanco');
  // Number '10' is the source's own, and 'CAU$S' is in another currency, so only beneficiary 2 is
  // left.
  ctrl.datos.listas!.beneficiarios.items = [beneficiario(1, 'CA$', '10'), beneficiario(2, 'CA$', '99'), beneficiario(3, 'CAU$S', '98')];
  ctrl.setCuentaOrigen(pesos);
  expect(ctrl.destinos.map(({ idCuentaTercero }) => idCuentaTercero)).toEqual([2]);
});

it('another source clears the destination and whoever was to be told', async () => {
  const { ctrl } = await formulario('terceroMismoBanco');
  ctrl.setCuentaOrigen(pesos);
  ctrl.ponerBeneficiario(beneficiario(2, 'CA$', '99'));
  expect(ctrl.datos.mails).toEqual(['uno@example.com', 'dos@example.com']);
  ctrl.setCuentaOrigen(cuentas[1]);
  // One empty address remains, not an empty list.
  expect([ctrl.datos.cuentaDestino, ctrl.datos.mails]).toEqual([undefined, ['']]);
});

it('a transfer that comes back to be changed asks the bank for nothing', async () => {
  // With `limites` present in the returning data, not even the limits are requested.
  const { backend } = await formulario('cuentaPropia', { ...nuevaTransferencia(), limites: {} });
  backend.verify();
});

it('no ceiling holds while the limits are on their way', async () => {
  const { ctrl, backend } = await formulario('cuentaPropia');
  ctrl.setCuentaOrigen(pesos);
  expect(ctrl.datos.limite).toEqual({});
  backend.expectOne(({ url }) => url.includes('/limites/')).flush({}, { status: 500, statusText: 'x' });
  // Lets the promise handlers behind the failed answer run; only then does the usual limit replace
  // the empty one.
  await new Promise((done) => setTimeout(done));
  expect(ctrl.datos.limite).toEqual(limiteUsual);
});
