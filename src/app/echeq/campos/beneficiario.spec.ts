/*
 * Tests the beneficiary field inside the endorsement screen, with the bank's answers given by
 * hand. Each test starts from `conMolinos`, which leaves Molinos on the cheque, and then checks
 * whether a later lookup, a save or closing the sheet keeps, replaces or removes that beneficiary.
 */
import { By } from '@angular/platform-browser';
import { expect, it } from 'vitest';
import { pantalla, unCheque } from '../../../testing/echeq';
import { EcheqEndosarCtrl } from '../endoso/echeq-endosar.ctrl';
import { BeneficiarioComponent } from './beneficiario.component';

/**
 * The lookup sends this as 30712345671 with type CUIT: the hyphens go, and code '1' becomes the
 * text.
 */
const molinos = { cuitCuil: '30-71234567-1', cuitCuilTipo: '1' };
const aceros = { cuitCuil: '30-70000000-8', cuitCuilTipo: '1' };

/**
 * `elegido` is a function so that each call reads the cheque as it is at that moment.
 */
async function conMolinos() {
  const app = await pantalla(EcheqEndosarCtrl, 'banca.echeq.endosar', { cheque: unCheque() });
  const campo: BeneficiarioComponent = app.screen.debugElement.query(By.directive(BeneficiarioComponent)).componentInstance;
  void campo.setBeneficiario(molinos);
  // A choice during the lookup counts as a second tap and is ignored.
  void campo.setBeneficiario(aceros);
  await app.responder('documento=30712345671&tipoDocumento=CUIT', { beneficiario: { nombre: 'Molinos', documentoTipo: 'CUIT' } });
  return { ...app, campo, elegido: () => [app.ctrl.cheque.benefRazonSocial, app.ctrl.cheque.benefCuitCuil] };
}

it('the screen waits until a choice has been looked up, and the earlier one stands so long', async () => {
  const { campo, responder, elegido } = await conMolinos();
  void campo.setBeneficiario(aceros);
  // The name changes only once the answer has come, so Molinos is still there while the field is
  // busy.
  expect([campo.setBeneficiario.busy, elegido()[0]]).toEqual([true, 'Molinos']);
  await responder('30700000008', { beneficiario: { nombre: 'Aceros' } });
  expect([campo.setBeneficiario.busy, elegido()[0]]).toEqual([false, 'Aceros']);
});

it('a saved number that is wrong, or an answer that names nobody, leaves the earlier one', async () => {
  const { campo, responder, popups, elegido } = await conMolinos();
  // This number fails the check before any request is made, so there is nothing to answer.
  await campo.setBeneficiario({ cuitCuil: '<i>', cuitCuilTipo: '3' });
  // The pattern wants an '&' and no '<': the typed '<i>' must appear escaped in the popup.
  expect(popups.inform).toHaveBeenCalledWith(expect.stringMatching(/^El CDI &[^<]+ ingresado es inválido/));
  void campo.setBeneficiario(aceros);
  // An answer without a name counts as a refusal, and its message reaches the failure popup.
  await responder('30700000008', { beneficiario: { nombre: null }, mensaje: 'No opera' });
  expect(elegido()).toEqual(['Molinos', molinos.cuitCuil]);
  expect(popups.failure.mock.calls).toMatchObject([[{ mensaje: 'No opera' }, expect.anything()]]);
});

it('a failed save keeps the sheet and the beneficiary; leaving the sheet drops it', async () => {
  const { campo, responder, elegido } = await conMolinos();
  campo.agregarBeneficiario();
  campo.agendarBeneficiario = true;
  void campo.ingresarBeneficiario();
  // The body carries the code '1', not the text 'CUIT'. The error code makes this a definite
  // failure, so the method returns before it closes the sheet.
  expect((await responder('/altaBeneficiario', { errorCode: 1 })).body).toEqual({ ...molinos, razonSocial: 'Molinos' });
  expect([campo.nuevoAbierto, elegido()[0]]).toEqual([true, 'Molinos']);
  // The sheet is still open, so closing it clears the beneficiary. On a closed sheet, `closeModal`
  // does nothing.
  campo.closeModal();
  expect(elegido()).toEqual([undefined, undefined]);
});

it('a save whose answer got lost is told, not offered again, and costs nothing else', async () => {
  const { campo, responder, elegido, popups } = await conMolinos();
  campo.agregarBeneficiario();
  campo.agendarBeneficiario = true;
  void campo.ingresarBeneficiario();
  // After a 504 nobody knows whether the beneficiary was saved, so the customer is told where to
  // check and the flow continues.
  await responder('/altaBeneficiario', null, 504);
  expect(popups.inform).toHaveBeenCalledWith(expect.stringContaining('Verifique en la lista de beneficiarios'));
  // Here `ingresarBeneficiario` closes the sheet itself, without the clearing that `closeModal`
  // does, and Molinos stays.
  expect([campo.nuevoAbierto, elegido()[0]]).toEqual([false, 'Molinos']);
});
