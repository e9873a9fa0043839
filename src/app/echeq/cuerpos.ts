/** The bodies that several actions share. Their spelling, date forms and hyphens are the bank's. */
import { sinGuiones } from '../shared/textos';
import { Cheque, fechaDe, montoDe } from './cheque';

/** What the holder answers to a request for a return or an agreement. */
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

/** What the holder does with a cheque. Nobody holds one yet that has only been issued. */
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

/** What the issuer asks for, or takes back. */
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

/** Goes with the issuer's body, but where an agreement is cancelled. */
export const primerBeneficiario = ({ emitidoA }: Cheque) => ({
  emitididoADoc: emitidoA?.documento,
  emitididoADocTipo: emitidoA?.documentoTipo,
});
