/*
 * Runs the operations that need no signature through their real controller, against a simulated
 * server. The first group pins the exact request body of each operation, built from a few shared
 * fragments. The others cover how an answer becomes a result, how a cheque is displayed, and which
 * reasons the form lets through. An operation is chosen by `tipo` in the params, not by the screen
 * alone, since some share a screen.
 */
import { expect, it } from 'vitest';
import { pantalla, unCheque } from '../../../testing/echeq';
import { enviar, typeInto } from '../../../testing/app';
import { CONST_CORE } from '../../core/config/const-core';
import { TipoDirecta, directas } from './directas';
import { EcheqDirectaCtrl } from './echeq-directa.ctrl';

const { generico } = CONST_CORE.mensajeError;

/**
 * The fields common to all bodies. The issuer's number has lost its hyphens: '30-70000000-8' is
 * sent as '30700000008'.
 */
const comun = {
  chequeId: 'ABC',
  emisorDocumentoTipo: 'CUIT',
  emisorRazonSocial: 'Aceros <b>SA</b>',
  emisorDocumento: '30700000008',
  emisorCuit: '30700000008',
  nroCheque: '77',
  fechaPago: '2026-05-10T00:00:00Z',
  monto: 1234.56,
  cmc7: '0720011043000',
};
const tenedor = { ...comun, tipoDocBeneficiario: 'CUIT', docBeneficiario: '30712345671', datosFirmantes: null };
/**
 * Without an endorsement these fields are sent as empty strings, not left out.
 */
const emisor = {
  ...comun,
  emisorUltimoEndosoDocTipo: '',
  emisorUltimoEnsodoRazSocial: '',
  emisorUltimoEndosoDoc: '',
  emisorUltimoEndosoCuit: '',
  benefUltimoEndosoDoc: '',
  benefUltimoEndosoDocTipo: '',
};
const aMarta = { emitididoADoc: '27200000019', emitididoADocTipo: 'CUIL' };
const ultimoEndoso = {
  emisorRazonSocial: 'Marta',
  emisorCuitFormat: '27-20000001-9',
  emisorDocumentoTipo: 'CUIL',
  beneficiario: { documento: '30712345671', documentoTipo: 'CUIT' },
};
/**
 * What `ultimoEndoso` becomes in the body. The document and the CUIT fields both hold the same
 * number without hyphens.
 */
const endosado = {
  emisorUltimoEndosoDocTipo: 'CUIL',
  emisorUltimoEnsodoRazSocial: 'Marta',
  emisorUltimoEndosoDoc: '27200000019',
  emisorUltimoEndosoCuit: '27200000019',
  benefUltimoEndosoDoc: '30712345671',
  benefUltimoEndosoDocTipo: 'CUIT',
};

// The expected bodies differ in small ways. Receiving a cheque that was only issued names its
// first beneficiary instead of a holder. A rescue ignores the account, cancellations ignore the
// reason, and cancelling an agreement also leaves out the beneficiary. Agreements use the same
// paths as returns.
it.each<[TipoDirecta, string, object, object]>([
  ['recibir', 'recibir', { estado: { descripcion: 'EMITIDO-PENDIENTE' } }, { ...tenedor, tipoDocBeneficiario: 'CUIL', docBeneficiario: '27200000019' }],
  ['repudiar', 'repudiar', { estado: { descripcion: 'ACTIVO-PENDIENTE' }, motivo: ' No ' }, { ...tenedor, chequeMotivoRepudio: ' No ' }],
  ['custodiar', 'custodiar', { cuenta: { id: '5' } }, { ...tenedor, idCuentaDeposito: '5' }],
  ['rescatar', 'rescatar', { cuenta: { id: '5' } }, tenedor],
  ['solicitarDevolucion', 'solicitarDevolucion', { motivo: 'M', ultimoEndoso }, { ...emisor, ...endosado, ...aMarta, motivoDevolucion: 'M' }],
  ['solicitarAcuerdo', 'solicitarDevolucion', { motivo: 'M' }, { ...emisor, ...aMarta, motivoDevolucion: 'M' }],
  ['anularDevolucion', 'anularDevolucion', { motivo: 'M' }, { ...emisor, ...aMarta }],
  ['anularAcuerdo', 'anularDevolucion', { motivo: 'M' }, emisor],
])('%s posts to %s, once', async (tipo, path, mas, body) => {
  const { ctrl, responder } = await pantalla(EcheqDirectaCtrl, directas[tipo].resultado, { tipo, cheque: unCheque(mas) });
  void ctrl.enviar();
  // A second call before the first is answered, like a double click, must not post again.
  void ctrl.enviar();
  expect((await responder(`/privado/echeq/${path}`, {})).body).toEqual(body);
}); // prettier-ignore

it.each<[object | null, number, string, string, boolean]>([
  [{ errorCode: '0', errorMessage: 'Hecho' }, 200, '0', 'Hecho', false],
  [{ errorCode: 7, errorMessage: 'No' }, 200, '1', 'No', false],
  [{ errorMessage: 'No' }, 200, '1', 'No', false],
  [{ codigoError: 0, mensaje: 'No' }, 400, '1', 'No', true],
  [{ codigoError: -1 }, 400, '1', generico, true],
])('the answer %j (%i) ends on the mark %s', async (body, status, icono, mensaje, conservaLista) => {
  // The empty list is truthy, so `!!chequesRecibidos` below tells whether the list was passed on,
  // not whether it has items.
  const params = { tipo: 'rescatar', cheque: unCheque(), filterState: 'CUSTODIA', chequesRecibidos: [] };
  const { ctrl, responder, navigation, popups } = await pantalla(EcheqDirectaCtrl, 'banca.echeq.rescatar', params);
  void ctrl.continuar();
  await responder('/rescatar', body, status);
  // Takes the first navigation, as its screen name and its params.
  const [[state, { resultado, filterState, chequesRecibidos }]] = navigation.go.mock.calls;
  expect([state, resultado, filterState]).toEqual(['banca.echeq.rescatarDetalleResultado', { icono, mensaje }, 'CUSTODIA']);
  // The list is dropped after any answer with status 200, even one with error code 7, and kept
  // after a 400.
  expect(!!chequesRecibidos).toBe(conservaLista);
  // Failures are told on the result screen, so a popup would repeat them.
  expect(popups.failure).not.toHaveBeenCalled();
});

it('shows a dollar cheque in dollars, and its issuer as plain text', async () => {
  const { element } = await pantalla(EcheqDirectaCtrl, 'banca.echeq.solicitarAcuerdo', { tipo: 'solicitarAcuerdo', cheque: unCheque() });
  // Had the name been rendered as HTML, `textContent` would have lost its tags; finding `<b>` in
  // it proves that it stayed text.
  const valores = [...element.querySelectorAll('dd')].map(({ textContent }) => textContent);
  expect(valores).toEqual(['ABC', '77', 'U$S 1.234,56', 'Aceros <b>SA</b>', '01/05/2026', '10/05/2026']);
});

const ERRADO = 'Use hasta 150 letras';
// Covers both limits: an empty reason is missing but spaces alone are valid, and 150 characters
// pass while 151 don't. Accents, ñ and commas break the pattern.
it.each([
  ['', 'Completar “Motivo” para continuar.'],
  ['   ', undefined],
  ['F. 12', undefined],
  ['Año', ERRADO],
  ['a,b', ERRADO],
  ['x'.repeat(150), undefined],
  ['x'.repeat(151), ERRADO],
])('with the reason "%s" a repudiation is kept back by: %s', async (motivo, falta) => {
  const { screen, element, backend } = await pantalla(EcheqDirectaCtrl, 'banca.echeq.repudiarOAceptar', {
    tipo: 'repudiar',
    cheque: unCheque(),
  });
  typeInto(element.querySelector('input')!, motivo);
  screen.detectChanges();
  // Where nothing is missing `falta` is undefined, so this also demands that sending reports no
  // message.
  expect(await enviar(screen)).toEqual(falta && expect.stringContaining(falta));
  const enviados = backend.match(({ url }) => url.endsWith('/repudiar')).map(({ request }) => request.body.chequeMotivoRepudio);
  // The reason must arrive exactly as typed, with its spaces untrimmed, and a rejected one must
  // cause no request at all.
  expect(enviados).toEqual(falta ? [] : [motivo]);
});
