import type { Fila } from '../../shared/dato/filas.component';
import { Cheque, fechaDe, importeDe } from '../cheque';

const numeros = ({ chequeId, chequeNumero }: Cheque): Fila[] => [
  ['ID de Cheque', chequeId],
  ['Nro. de Cheque', chequeNumero],
];

export const datosDelCheque = (cheque: Cheque): Fila[] => [
  ...numeros(cheque),
  ['Importe', importeDe(cheque), { monto: true }],
  ['Emisor', cheque.emisorRazonSocial],
  ['Fecha de Emisión', fechaDe(cheque.fechaEmision)],
  ['Fecha de Pago', fechaDe(cheque.fechaPago)],
];

/** Rows for the holder, who answers a request of the issuer. */
export const datosConEmisor = (cheque: Cheque): Fila[] => [
  ...numeros(cheque),
  ['Monto', importeDe(cheque), { monto: true }],
  ['Fecha de Pago', fechaDe(cheque.fechaPago)],
  ['Emisor', cheque.emisorRazonSocial],
  ['CUIT/CUIL/CDI', cheque.emisorCuitFormat],
];

/** Rows for the issuer, who cancels the cheque or an earlier request. */
export const datosConBeneficiario = (cheque: Cheque, importe: 'Monto' | 'Importe' = 'Monto'): Fila[] => [
  ...numeros(cheque),
  [importe, importeDe(cheque), { monto: true }],
  ['Fecha de Pago', fechaDe(cheque.fechaPago)],
  ['Beneficiario', cheque.emitidoA?.nombre],
  ['CUIT/CUIL/CDI', cheque.emitidoA?.documento],
];
