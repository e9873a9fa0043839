/*
 * Defines the request that grows from screen to screen and turns it into what is displayed and
 * what is sent to the bank. TIPOS holds what differs between the kinds of request, such as codes,
 * search screen and wording. The interfaces extend one another in the order of the screens: choice
 * of cheques, account with rate, then statements. descuentoDe builds on negociacionDe, so a change
 * to the common fields affects both kinds of operation.
 */
import { Cheque, fechaDe } from '../../echeq';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { porciento } from '../../shared/dato/filas.component';
import { enPesos } from '../../shared/formats/importes';
import { sumar } from '../comun';
import type { Condiciones, Ddjj, Descuento, Negociacion, TasaDeReferencia } from '../descuentos.resource';

/**
 * Shared by the direct and custody texts, which add the quotation marks. The custody one puts its
 * own words in front, so this has to read well in mid-sentence.
 */
const endoso =
  'Endoso en propiedad a favor del BANCO los ECHEQ seleccionados en el cuadro precedente. La firma de los Términos y Condiciones del Descuento se considerará firma del presente endoso.';

/** The three ways of offering eCheqs to the bank. */
export const TIPOS = {
  directo: {
    codigos: { tipoDescOrNeg: 'TIPO_DESCUENTO', tipoDescuento: 'TIPO_DESC_DIRECTO' },
    busqueda: 'banca.echeq.descuento',
    mensajeEstado: `"${endoso}"`,
    operacion: 'de Descuento Directo',
  },
  custodia: {
    codigos: { tipoDescOrNeg: 'TIPO_DESCUENTO', tipoDescuento: 'TIPO_DESC_CUSTODIA' },
    busqueda: 'banca.echeq.descuento',
    mensajeEstado: `"Rescato de la Custodia y ${endoso}"`,
    operacion: 'de Descuento Pase desde Custodia',
  },
  negociado: {
    codigos: { tipoDescOrNeg: 'TIPO_NEGOCIACION', tipoDescuento: 'TIPO_DESC_NEGOCIACION' },
    busqueda: 'banca.echeq.negociado',
    mensajeEstado:
      'Los ECHEQ cuya solicitud de descuento no sea aceptada por el Banco ("repudio del ECHEQ") permanecerán en poder del asociado para su libre disponibilidad.',
    operacion: 'válida',
  },
} as const;

/**
 * Derived from the keys of TIPOS, so a new kind added there is accepted here without another
 * change.
 */
export type Tipo = keyof typeof TIPOS;

/** The request after the first screen. Each further screen adds fields to it. */
export interface Eleccion {
  tipo: Tipo;
  cheques: readonly Cheque[];
}

/** Has either the bank's reference rate or the conditions agreed at a branch, never both. */
export interface ConTasa extends Eleccion {
  cuenta: CuentaPropia;
  referencia?: TasaDeReferencia;
  acuerdo?: { cnNroOperacion?: string | number; condiciones: Condiciones };
}

/**
 * For a negotiation the list is empty and the answer undefined, since the legal screen asks for no
 * statement.
 */
export interface Declarada extends ConTasa {
  ddjjs: Ddjj[];
  aceptaDDJJ?: boolean;
}

export const totalDe = (cheques: readonly Cheque[]): string => sumar(cheques.map(({ monto }) => monto));

/** The whole part of a rate: the request for the conditions needs it without decimals. */
export function tasaEntera(tasa?: string | number): number | undefined {
  // parseInt stops at the first character that isn't a digit, so 45.75 and '45,75' both give 45. A
  // missing rate becomes the text 'undefined', which gives NaN and then undefined. A result of 0
  // is a real rate, so callers should compare with undefined.
  const entera = parseInt(String(tasa));
  return Number.isNaN(entera) ? undefined : entera;
}

/**
 * The order and the labels matter to the screens: the account screen at first shows only the first
 * two rows, and the detail screen tracks rows by label, so labels must stay unique.
 */
export function filasDe(condiciones: Condiciones, tipo: Tipo): [descripcion: string, valor?: string | number][] {
  // The last three rows are for custody only. Other kinds read them from an empty object, so those
  // values don't show even if the bank sends them.
  const enCustodia = tipo === 'custodia' ? condiciones : {};
  return [
    ['Tasa (T.N.A)', porciento(condiciones.tasa)],
    ['Nro de operación', condiciones.nroOperacion],
    ['Comisión Rechazo', enPesos(condiciones.comisionRechazo)],
    ['Comisión por Adm. CABA-GBA', enPesos(condiciones.comisionAdmCabaGba)],
    ['Comisión por Adm. interior', enPesos(condiciones.comisionAdmInterior)],
    ['Costo rescate socio', enPesos(condiciones.costoRescateSocio)],
    ['Comisión por gestión CABA-GBA', porciento(enCustodia.comisionGestionCabaGba)],
    ['Comisión por gestión interior', porciento(enCustodia.comisionGestionInterior)],
    ['Costo rescate automático', enPesos(enCustodia.costoRescateAutomatico)],
  ];
}

/**
 * Fields the cheque lacks are sent as empty texts, not left out. With agreed conditions there is
 * no reference rate, so idSubOperacion is empty as well.
 */
export const negociacionDe = ({ cheques, cuenta, referencia }: ConTasa): Negociacion => ({
  montoTotal: totalDe(cheques),
  cheques: cheques.map((cheque) => ({
    chequeId: cheque.chequeId ?? '',
    idOperCheque: cheque.idOperCheque ?? '',
    chequeNumero: cheque.chequeNumero ?? '',
    fechaPago: fechaDe(cheque.fechaPago),
    monto: cheque.monto ?? '',
    emisorRazonSocial: cheque.emisorRazonSocial ?? '',
    emisorCuitFormat: cheque.emisorCuitFormat ?? '',
    cmc7: cheque.cmc7 ?? '',
    chequeCaracter: cheque.chequeCaracter ?? '',
    beneficiarioFinalNombre: cheque.tenencia?.nombre ?? '',
    beneficiarioFinalDocumento: cheque.tenencia?.documento ?? '',
    beneficiarioFinalDocumentoTipo: cheque.tenencia?.documentoTipo ?? '',
  })),
  idCuentaOrigen: cuenta.id,
  idSubOperacion: referencia?.idSubOperacion ?? '',
});

/**
 * Custody is sent as 1 and the direct kind as 0. The customer gives one answer, which is repeated
 * on each statement: 'S' for yes, and 'N' for no or for no answer. A missing orden becomes 0
 * because it is a number, unlike the text fields around it.
 */
export const descuentoDe = (solicitud: Declarada): Descuento => ({
  ...negociacionDe(solicitud),
  tipoDescuento: solicitud.tipo === 'custodia' ? 1 : 0,
  cnNroOperacion: solicitud.acuerdo?.cnNroOperacion ?? '',
  echeqDescuentoDJOperacionlist: solicitud.ddjjs.map(({ id, texto, fechaDesde, fechaHasta, orden, titulo }) => ({
    cumpleCondicion: solicitud.aceptaDDJJ ? 'S' : 'N',
    ddjj: {
      id: id ?? '',
      texto: texto ?? '',
      fechaDesde: fechaDesde ?? '',
      fechaHasta: fechaHasta ?? '',
      orden: orden ?? 0,
      titulo: titulo ?? '',
    },
  })),
});
