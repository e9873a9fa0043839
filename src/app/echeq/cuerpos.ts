/** Request bodies that several actions share. The bank defines their spelling, date formats and hyphens. */
import { sinGuiones } from '../shared/textos';
import { Cheque, fechaDe, montoDe } from './cheque';

/** Body for the holder's answer to a request for a return or an agreement. */
export const cuerpoDeDecision = (cheque: Cheque) => ({
  chequeId: cheque.chequeId,
  beneficiarioDocumentoTipo: cheque.tenencia?.documentoTipo,
  beneficiarioDocumento: cheque.tenencia?.documento,
  numeroCheque: cheque.chequeNumero,
  fechaPago: fechaDe(cheque.fechaPago),
  amount: montoDe(cheque),
  solicitante: cheque.emisorRazonSocial,
  cuitCuilCdi: cheque.emisorCuitFormat,
});

const emisor = (cheque: Cheque) => ({
  chequeId: cheque.chequeId,
  emisorDocumentoTipo: 'CUIT',
  emisorRazonSocial: cheque.emisorRazonSocial,
  emisorDocumento: sinGuiones(cheque.emisorCuitFormat),
  emisorCuit: sinGuiones(cheque.emisorCuitFormat),
});

const valor = (cheque: Cheque) => ({
  nroCheque: cheque.chequeNumero,
  fechaPago: cheque.fechaPago?.string,
  monto: montoDe(cheque),
  cmc7: cheque.cmc7,
});

/** Body for the holder's own actions. A cheque that was only issued has no holder yet, so its first beneficiary is sent. */
export function cuerpoDeTenencia(cheque: Cheque) {
  const beneficiario = cheque.estado?.descripcion === 'EMITIDO-PENDIENTE' ? cheque.emitidoA : cheque.tenencia;
  return {
    ...emisor(cheque),
    tipoDocBeneficiario: beneficiario?.documentoTipo,
    docBeneficiario: beneficiario?.documento,
    datosFirmantes: null,
    ...valor(cheque),
  };
}

/** Body for the issuer's requests, and for cancelling them. */
export function cuerpoDeEmisor(cheque: Cheque) {
  const endoso = cheque.ultimoEndoso;
  return {
    ...emisor(cheque),
    ...valor(cheque),
    emisorUltimoEndosoDocTipo: endoso?.emisorDocumentoTipo ?? '',
    emisorUltimoEnsodoRazSocial: endoso?.emisorRazonSocial ?? '',
    emisorUltimoEndosoDoc: sinGuiones(endoso?.emisorCuitFormat),
    emisorUltimoEndosoCuit: sinGuiones(endoso?.emisorCuitFormat),
    benefUltimoEndosoDoc: endoso?.beneficiario?.documento ?? '',
    benefUltimoEndosoDocTipo: endoso?.beneficiario?.documentoTipo ?? '',
  };
}

/** Added to the issuer's body, except when an agreement is cancelled. */
export const primerBeneficiario = ({ emitidoA }: Cheque) => ({
  emitididoADoc: emitidoA?.documento,
  emitididoADocTipo: emitidoA?.documentoTipo,
});
