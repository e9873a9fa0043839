/*
 * Turns certificates into captioned rows, for the lists and for the result of an operation.
 * cabecera gives the rows common to both kinds of certificate, and detallePropio or
 * detalleRecibido adds the rest. For results, the resumen functions and transmisor first fill a
 * DetalleFinal, which filasDelResultado then turns into rows. A row with an empty text is hidden,
 * so the builders leave missing values in place instead of filtering them. The order in the arrays
 * is the order of the rows.
 */
import type { User } from '../../core/user/user.model';
import { formatDay } from '../../shared/calendar/dates';
import { Fila, porciento } from '../../shared/dato/filas.component';
import { formatCuit } from '../../shared/formats/cuentas';
import { sinGuiones } from '../../shared/textos';
import { Cedip, CuentaAcreditacion, esFraccionado, importe, textoCuenta, unirCuit } from './cedip';

/** Formats a CUIT. An unknown number comes as "-" and stays so. */
export const cuit = (numero?: string | null): string => (numero === '-' ? numero : formatCuit(sinGuiones(numero)));

export const emision = (cedip: Cedip): string => formatDay(cedip.fechaEmision?.string);

/**
 * If the currency is unknown, importe returns an empty text, so an amount does not appear without
 * its symbol.
 */
export const cabecera = (cedip: Cedip): Fila[] => [
  ['Número de certificado:', cedip.numeroCertificado],
  ['Tipo de Certificado:', cedip.tipoCertificado],
  ['Estado:', cedip.estado?.descripcion],
  ['Fecha de emisión:', emision(cedip)],
  ['Fecha de Vencimiento:', formatDay(cedip.fechaVencimiento?.string)],
  ['Monto depositado:', importe(cedip, cedip.montoDepositado)],
  ['Interés:', importe(cedip, cedip.montoIntereses)],
  ['Monto a Reembolsar:', importe(cedip, cedip.montoAcobrar)],
];

/**
 * The keys are texts because the flag is looked up through String. A missing flag becomes
 * "undefined", finds no entry and leaves the row without a value.
 */
const SI_NO: Record<string, string> = { true: 'Si', false: 'No' };
const AL_VENCIMIENTO = 'Acreditación al vencimiento';
const AL_COBRO = 'Presentación al cobro';

/**
 * Missing data has defaults here: no fraction flag reads "Si", and any kind of crediting other
 * than "AV" reads as presentation for collection.
 */
export const detallePropio = (cedip: Cedip): Fila[] => [
  ['ID CEDIP:', cedip.id],
  ['Tenedor:', cedip.tenedorNombre],
  ['CUIT / CUIL / CDI:', cuit(cedip.tenedorDocumento)],
  ['TNA:', porciento(cedip.tna)],
  ['TEA:', porciento(cedip.tea)],
  ['Código ruta:', cedip.codigoRuta],
  ['Fraccionado:', esFraccionado(cedip) ? 'Si' : 'No'],
  ['ID Fracción:', cedip.fraccionNumero],
  ['Tipo de acreditación:', cedip.tipoAcreditacion === 'AV' ? AL_VENCIMIENTO : AL_COBRO],
  ['Código Banco:', cedip.codigoBanco],
  ['Monto Retención:', importe(cedip, cedip.montoRetencion)],
  ['Cuenta Acreditar:', cedip.ctaAcreditarCorta],
  ['Transmitido a:', cedip.ultimaTransmision?.razonSocialBeneficiario],
];

/**
 * The defaults differ from those of detallePropio: only "PC" reads as presentation for collection,
 * and a missing fraction flag is not taken as "Si". The holder shown is whoever made the last
 * transfer, with the CUIT in parts such as "20-01234567-3".
 */
export const detalleRecibido = (cedip: Cedip): Fila[] => [
  ['ID CEDIP:', cedip.id],
  ['Tenedor:', cedip.ultimaTransmision?.razonSocialTransmisor],
  ['CUIT / CUIL / CDI:', unirCuit(cedip.ultimaTransmision?.cuitTransmisor, '-')],
  ['TNA:', porciento(cedip.tna)],
  ['TEA:', porciento(cedip.tea)],
  ['Código ruta:', cedip.codigoRuta],
  ['Fraccionado:', SI_NO[String(cedip.fraccionado)]],
  ['ID Fracción:', cedip.fraccionNumero],
  ['Tipo de Acreditación:', cedip.tipoAcreditacion === 'PC' ? AL_COBRO : AL_VENCIMIENTO],
  ['Código Banco:', cedip.codigoBanco],
  ['Monto Retención:', importe(cedip, cedip.montoRetencion)],
  ['Monto Depositado Letras:', cedip.montoDepositadoLetras],
  ['Lugar de Emisón:', cedip.lugarEmision],
];

/** Data about an operation to show with its result. */
export interface DetalleFinal {
  transmitidoPor?: string;
  cuentaAcreditacion?: string;
  /** The caption of `transmisorCuit`. */
  tipoDocumento?: string;
  transmisorCuit?: string | null;
  transmitidoA?: string;
  /** With its currency symbol. */
  monto?: string;
  beneficiarioCuit?: string;
  fechaEmision?: string;
  transmisionTipo?: string;
}

/**
 * The caption of the CUIT row follows the document type: "CUIL" gives a row named "CUIL", while an
 * empty or missing type gives "CUIT Transmisor".
 */
export const filasDelResultado = (detalle: DetalleFinal): Fila[] => [
  ['Transmitido por', detalle.transmitidoPor],
  ['Cuenta de Acreditación', detalle.cuentaAcreditacion],
  // A space instead of an empty text, which would hide the row.
  [detalle.tipoDocumento || 'CUIT Transmisor', cuit(detalle.transmisorCuit) || ' '],
  ['Transmitido a', detalle.transmitidoA],
  ['Monto depositado', detalle.monto],
  ['CUIT Beneficiario', cuit(detalle.beneficiarioCuit)],
  ['Fecha de emision', detalle.fechaEmision],
  ['Tipo de Transmisión', detalle.transmisionTipo],
];

/**
 * join treats a missing name as empty and trim removes the space left over, so a lone first name
 * "Ana" gives "Ana" and not " Ana".
 */
export const transmisor = ({ apellidoOperador, nombreOperador, cuitEmpresa }: User): DetalleFinal => ({
  transmitidoPor: [apellidoOperador, nombreOperador].join(' ').trim(),
  transmisorCuit: cuitEmpresa,
});

/**
 * Nobody transfers anything here, so the transmitter's CUIT field carries the holder's document,
 * captioned with its type. Without an account the text is empty and its row is hidden.
 */
export const resumenAcreditacion = (cedip: Cedip, cuenta?: CuentaAcreditacion): DetalleFinal => ({
  cuentaAcreditacion: textoCuenta(cuenta, '-'),
  tipoDocumento: cedip.tenedorTipoDocumento,
  transmisorCuit: cedip.tenedorDocumento,
  monto: importe(cedip, cedip.montoDepositado),
  fechaEmision: emision(cedip),
});

/**
 * The signed-in user counts as the transmitter. A type other than "NOM" gives an empty text, which
 * hides the row, whereas resumenRecibido names it "Negociacion".
 */
export const resumenAnulacion = ({ ultimaTransmision: ultima }: Cedip, user: User): DetalleFinal => ({
  ...transmisor(user),
  transmitidoA: ultima?.razonSocialBeneficiario,
  beneficiarioCuit: ultima?.beneficiarioCuitString,
  transmisionTipo: ultima?.tipo === 'NOM' ? 'Nominal' : '',
});

export function resumenRecibido({ ultimaTransmision: ultima, tenedorCuit, tenedorTipoDocumento: tipoDocumento }: Cedip): DetalleFinal {
  // Dashes keep these rows visible when there is no transfer to describe, and cuit passes a "-"
  // through unformatted.
  if (!ultima)
    return { tipoDocumento, transmitidoPor: '-', transmisorCuit: '-', transmitidoA: '-', beneficiarioCuit: '-', transmisionTipo: '-' };
  return {
    tipoDocumento,
    transmitidoPor: ultima.razonSocialTransmisor,
    transmisorCuit: unirCuit(tenedorCuit),
    transmitidoA: ultima.razonSocialBeneficiario,
    beneficiarioCuit: ultima.beneficiarioCuitString,
    transmisionTipo: ultima.tipo === 'NOM' ? 'Nominal' : 'Negociacion',
  };
}
