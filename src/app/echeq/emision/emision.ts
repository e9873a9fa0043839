/*
 * Holds the data side of issuing an eCheq, with no state of its own: the options to choose from,
 * the cheque being written, the request body and the rows for display. `nuevaEmision` starts a
 * cheque, the form fills it in, and then `cuerpoDeEmision` turns it into what the bank receives,
 * while `datosPorEmitir` and `datosEmitidos` describe it before and after the operation is
 * created.
 */
import { amountToSend, formatAmount } from '../../core/money';
import { formatDay } from '../../shared/calendar/dates';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { Fila } from '../../shared/dato/filas.component';
import type { Opcion } from '../../shared/selector/selector.component';
import { sinGuiones } from '../../shared/textos';
import type { Concepto } from '../../transferencias';
import type { ConBeneficiario } from '../campos/beneficiario.component';

/**
 * The values go to the bank as they are, and `setTipoCheque` compares with 'ECHD' to choose the
 * date, so change them together.
 */
export const tiposCheque = [
  { value: 'ECHC', title: 'Cheque Común' },
  { value: 'ECHD', title: 'Cheque Pago Diferido' },
];
export const caracteres = [{ value: 'A la orden', title: 'A la orden' }];
export const modos = [{ value: 'S', title: 'Cruzado' }];

/** The cheque that is being written. */
export interface Emision extends ConBeneficiario {
  cuenta?: CuentaPropia;
  importe?: number | null;
  concepto?: Concepto;
  tipoCheque?: string;
  fechaPago?: string;
  caracter: string;
  modo: string;
  motivoPago?: string;
  emailBeneficiario?: string;
}

/**
 * Returns a new object on each call, because the form writes into it. The first option of each
 * list is the default, so their order matters.
 */
export const nuevaEmision = (): Emision => ({ caracter: caracteres[0].value, modo: modos[0].value });

/**
 * An empty date or e-mail is sent as null, not as empty text. The document loses its hyphens:
 * 12-34567890-1 goes out as 12345678901.
 */
export const cuerpoDeEmision = (cheque: Emision) => ({
  cuenta: cheque.cuenta?.id,
  benefCuitCuilTipo: cheque.benefCuitCuilTipo,
  benefCuitCuil: sinGuiones(cheque.benefCuitCuil),
  benefRazonSocial: cheque.benefRazonSocial,
  importe: amountToSend(cheque.importe),
  concepto: cheque.concepto?.businessPK,
  tipoCheque: cheque.tipoCheque,
  fechaPago: formatDay(cheque.fechaPago) || null,
  caracter: cheque.caracter,
  modo: cheque.modo,
  motivoPago: cheque.motivoPago,
  emailBeneficiario: cheque.emailBeneficiario || null,
  nroOrden: '00001',
});

/**
 * Falls back to `$` when no account is chosen or it has no symbol, so the text doesn't begin with
 * "undefined".
 */
const importeDe = ({ cuenta, importe }: Emision) => `${cuenta?.simboloMoneda ?? '$'} ${formatAmount(importe)}`;
/**
 * Gives undefined, not an error, when nothing is chosen or the value isn't among the options.
 */
const tituloDe = (opciones: Opcion<string>[], elegida?: string) => opciones.find(({ value }) => value === elegida)?.title;

export const datosPorEmitir = (cheque: Emision): Fila[] => [
  ['Cuenta Origen', cheque.cuenta?.tipoYcuentaFormateada],
  ['Beneficiario', cheque.benefCuitCuil],
  ['Importe', importeDe(cheque), { monto: true }],
  ['Concepto', cheque.concepto?.description],
  ['Tipo de Cheque', tituloDe(tiposCheque, cheque.tipoCheque)],
  ['Fecha de Pago', formatDay(cheque.fechaPago)],
  ['Caracter', tituloDe(caracteres, cheque.caracter)],
  ['Modo', tituloDe(modos, cheque.modo)],
  ['Motivo de Pago', cheque.motivoPago],
  ['Correo Electrónico del Beneficiario', cheque.emailBeneficiario],
];

/**
 * Here the document is shown without hyphens, as it was sent, whereas `datosPorEmitir` shows it as
 * it was entered.
 */
export const datosEmitidos = (cheque: Emision): Fila[] => [
  ['Fecha de Pago', formatDay(cheque.fechaPago)],
  ['Importe', importeDe(cheque), { monto: true }],
  ['Razón Social Beneficiario', cheque.benefRazonSocial],
  ['Tipo Identificador', cheque.benefCuitCuilTipo],
  ['Número', sinGuiones(cheque.benefCuitCuil)],
];
