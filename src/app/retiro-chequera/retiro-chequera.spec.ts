/*
 * Checks the two cheque book screens against a fake backend: which accounts are offered and whose
 * collectors are listed, which typed data let a person be added, and what a removal sends and
 * where its answer leads. The tests answer the requests by hand, so they decide the order in which
 * answers arrive.
 */
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { enviar, settled, show, testApp } from '../../testing/app';
import { CONST_CORE } from '../core/config/const-core';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import { AutorizacionChequeraCtrl } from './autorizacion-chequera.ctrl';
import { ConfirmarAutorizadoCtrl } from './confirmar-autorizado.ctrl';

/**
 * This `tipo` is not "persona", so the removal test replaces it with its own.
 */
const user = { tipo: '2', token: 'abc' };
/**
 * Has only the fields that these tests use; the cast hides the missing ones from the type check.
 */
const cuenta = (id: string) => ({ id, tipoYcuentaFormateada: `CC$ ${id}` }) as CuentaPropia;
const autorizado = { apellidoNombre: 'Ana Sosa', idTipoDoc: '01', tipoDoc: 'DNI', nroDoc: '1234567' };

it('offers the checking accounts, last first, and drops the collectors of one that is no longer chosen', async () => {
  const { backend } = testApp({ user });
  const ctrl = TestBed.createComponent(AutorizacionChequeraCtrl).componentInstance;
  // Only "1" and "2" remain: "5" has another `tipo`, the third account has no id, and the number 0
  // counts like the text "0". Reversed, the ids are "2" and "1".
  const cuentas = [{ id: '1', tipo: '0' }, { id: '5', tipo: '1' }, { tipo: '0' }, { id: '2', tipo: 0 }]; // prettier-ignore
  backend.expectOne(({ url }) => url.endsWith('/cuentas/pesos/solicitudes')).flush({ cuentas });
  ctrl.setCuenta(cuenta('1'));
  ctrl.setCuenta(cuenta('2'));
  // Both requests are still open. The second is answered first, so the late answer for account "1"
  // must not fill the list of account "2", which stays empty because `{}` has no `autorizados`.
  const [primera, segunda] = backend.match(({ url }) => url.endsWith('/findChequesAutorizados'));
  segunda.flush({});
  primera.flush({ autorizados: [autorizado] });
  await settled();
  expect([ctrl.cuentas.items.map(({ id }) => id), ctrl.autorizados.items]).toEqual([['2', '1'], []]);
});

// Only the first row may be added. The others have a name with "ñ", a blank name, a document of
// six digits and one of nine.
it.each([
  ['Ana Sosa', '1234567', true],
  ['Ana Muñoz', '1234567', false],
  ['  ', '1234567', false],
  ['Ana Sosa', '123456', false],
  ['Ana Sosa', '123456789', false],
])('"%s" with the document %s can be added: %s', async (apellidoNombre, nroDoc, seAgrega) => {
  const { backend, navigation } = testApp({ user, params: { datos: { apellidoNombre, nroDoc } } });
  const screen = await show(AutorizacionChequeraCtrl);
  screen.componentInstance.setCuenta(cuenta('1'));
  screen.componentInstance.tipoDocumento = { businessPK: '01', shortDescription: 'DNI', description: '' };
  // An answer without people leaves the list empty, which is when the form shows.
  backend.expectOne(({ url }) => url.endsWith('/findChequesAutorizados')).flush({});
  await settled();
  // The account and the kind of document were set directly, not through an event of the template,
  // so the view is marked to be checked again.
  screen.changeDetectorRef.markForCheck();
  await enviar(screen);
  // `Number` turns true into 1 and false into 0, the expected count of navigations.
  expect(navigation.go.mock.calls.length).toBe(Number(seAgrega));
});

const inactiva = { errorCode: 0, firma: { tipoSegundoFactor: 'TARJETA_COORDENADAS', estadoSegunfoFactor: 'INACTIVO' } };

// Each row has the challenge, the last part of the expected state, the expected alerts and the
// kind of user, "persona" by default. The first two rows send the same refusal: a person gets an
// alert and returns to the form, while a company goes on to the signing screen without one.
it.each<[object, string, string[][], string?]>([
  [{ errorCode: '1', errorMessage: 'Sin factor' }, 'autorizacion', [['Sin factor', 'ERROR']]],
  [{ errorCode: '1', errorMessage: 'Sin factor' }, 'segundo-factor', [], 'empresa'],
  [{ errorCode: 0, errorKeyMessage: CONST_CORE.constantesSF.sfNecesitaSF, errorMessage: 'Falta' }, 'autorizacion', [['Falta', 'ERROR']]],
  [inactiva, 'segundo-factor', []],
])(
  'a removal goes in the body and the query; the challenge %j leads to %s',
  async (solicitarFirmaResponse, screen, alerts, tipo = 'persona') => {
    const { backend, navigation, popups } = testApp({
      user: { ...user, tipo },
      params: { accion: 'BAJA', cuenta: cuenta('1'), autorizado },
    });
    // Not awaited yet: the operation can't finish before the request below is answered.
    const sent = TestBed.createComponent(ConfirmarAutorizadoCtrl).componentInstance.guardarOperacion('s');
    const creacion = backend.expectOne(({ url }) => url.endsWith('/generarAutorizado'));
    const campos = {
    apellidoNombre: 'Ana Sosa', tipoDoc: '01', shortDescription: 'DNI', nroDoc: '1234567', accountId: '1', nrocuenta: 'CC$ 1', accion: 'BAJA',
  }; // prettier-ignore
    expect(creacion.request.body).toEqual({ ...campos, conFirma: true });
    // Query values are texts, so `conFirma` is "true" here but the boolean true in the body.
    expect(Object.fromEntries(new URLSearchParams(creacion.request.params.toString()))).toEqual({ ...campos, conFirma: 'true' });
    creacion.flush({ crearResponse: { idOperacion: 5 }, solicitarFirmaResponse });
    await sent;
    expect([navigation.go.mock.lastCall![0], popups.inform.mock.calls]).toEqual([`banca.retiroChequera.${screen}`, alerts]);
  },
);
