/*
 * Builds the request bodies for the operations on a certificate out of its data and the customer's
 * choices, without sending anything. Two bases, comun and deTransmision, share the identifying
 * fields of certificado, and each exported function spreads one of them and then sets its own
 * fields. The spread must stay first, since later properties replace earlier ones.
 */
import { sinGuiones } from '../../shared/textos';
import { Beneficiario, Cedip, CuentaAcreditacion, esFraccionado, unirCuit } from './cedip';

/** What the customer has chosen on an operation's sheet. */
export interface Eleccion {
  /**
   * Each body reads just the choices it needs, so a reason left over from a rejection does not
   * reach a deposit.
   */
  cuentaActual?: CuentaAcreditacion;
  tipoAcreditacion?: string;
  motivo?: string;
}

const certificado = (cedip: Cedip) => ({
  cedipId: cedip.id,
  tipoCertificado: cedip.tipoCertificado,
  tenedorDocumento: cedip.tenedorDocumento,
  tenedorTipoDocumento: cedip.tenedorTipoDocumento,
});

/**
 * The body of the requests for "Depositar", "Modificar Acreditación", "Admitir" and "Repudiar". Each request changes some of
 * its fields.
 */
const comun = (cedip: Cedip) => ({
  ...certificado(cedip),
  nroCertificado: cedip.numeroCertificado,
  codBanco: cedip.codigoBanco,
  fechaEmision: cedip.fechaEmision?.date,
  lugarEmision: cedip.lugarEmision,
  tipoMoneda: cedip.tipoMoneda,
  plazo: cedip.plazo,
  fechaVencimiento: cedip.fechaVencimiento?.date,
  esFraccionado: cedip.fraccionado,
  fraccionNumero: cedip.fraccionNumero,
  montoDepositado: cedip.montoDepositado,
  montoDepLetras: cedip.montoDepositadoLetras,
  montoIntereses: cedip.montoIntereses,
  montoRetencion: cedip.montoRetencion,
  tenedorCuit: cedip.tenedorDocumento as string | null | undefined,
  cbuAcreditar: cedip.cbuAcreditar,
  tipoAcreditacion: cedip.tipoAcreditacion,
  fechaAcreditacion: cedip.fechaAcreditacion,
  motivoRepudio: null as string | null | undefined,
  codigoRuta: cedip.codigoRuta,
});

/**
 * Derived from comun, so a field added there belongs to all four bodies. The casts in comun widen
 * two fields: without them null could not replace the holder's CUIT, nor a text the null reason.
 */
export type CuerpoOperacion = ReturnType<typeof comun>;

/**
 * Needs an account with a CBU, because String turns a missing one into the text "undefined". The
 * replacement removes the first hyphen only.
 */
export const cuerpoDeposito = (cedip: Cedip, { cuentaActual }: Eleccion): CuerpoOperacion => ({
  ...comun(cedip),
  esFraccionado: esFraccionado(cedip),
  cbuAcreditar: String(cuentaActual?.cbu).replace('-', ''),
});

/**
 * The holder's CUIT goes out as null here, but the same number still travels in tenedorDocumento.
 */
export const cuerpoModificacion = (cedip: Cedip, { cuentaActual, tipoAcreditacion }: Eleccion): CuerpoOperacion => ({
  ...comun(cedip),
  esFraccionado: esFraccionado(cedip),
  tenedorCuit: null,
  cbuAcreditar: cuentaActual?.cbu,
  tipoAcreditacion,
});

/**
 * The holder's document is put together from its parts: 20, 1234567 and 3 give "20012345673". The
 * fraction flag stays as received, so a missing one is not turned into true.
 */
export const cuerpoAdmision = (cedip: Cedip, { cuentaActual, tipoAcreditacion }: Eleccion): CuerpoOperacion => ({
  ...comun(cedip),
  cbuAcreditar: sinGuiones(cuentaActual?.cbu),
  tipoAcreditacion,
  tenedorDocumento: unirCuit(cedip.tenedorCuit),
});

/**
 * The account and the kind of crediting remain those of the certificate.
 */
export const cuerpoRepudio = (cedip: Cedip, { motivo }: Eleccion): CuerpoOperacion => ({ ...comun(cedip), motivoRepudio: motivo });

/**
 * The due date is sent in its text format here, whereas comun sends the date value.
 */
const deTransmision = (cedip: Cedip) => ({
  ...certificado(cedip),
  fraccionId: cedip.fraccionNumero,
  fechaVencimiento: cedip.fechaVencimiento?.string,
  moneda: cedip.tipoMoneda,
});

/**
 * The certificate's number is called numeroCertificado in this body but nroCertificado in
 * cuerpoTransmision, so the two cannot share that field.
 */
export const cuerpoAnulacion = (cedip: Cedip) => ({
  ...deTransmision(cedip),
  numeroCertificado: cedip.numeroCertificado,
  montoDepositado: cedip.montoDepositado,
  tenedorCuit: cedip.tenedorDocumento,
});

export const cuerpoTransmision = (cedip: Cedip, beneficiario: Beneficiario) => ({
  ...deTransmision(cedip),
  esFraccionado: esFraccionado(cedip),
  nroCertificado: cedip.numeroCertificado,
  tipoTransmision: 'NOM',
  monto: cedip.montoDepositado,
  beneficiarioDocumento: beneficiario.cuitCuil,
  beneficiarioTipoDocumento: beneficiario.cuitCuilTipo,
  beneficiarioNombre: beneficiario.razonSocial,
});
