/*
 * Builds the label and value pairs that a list shows for a cheque, with one builder for received
 * cheques and one for issued ones, and the labels for its flags. Both builders put their own lines
 * between the same head and foot. Values may be undefined, false or empty: the row component skips
 * those, so nothing is filtered here.
 */
import type { Fila } from '../../shared/dato/filas.component';
import { titleCaseFilter } from '../../shared/formats/textos';
import { Cheque, NO_A_LA_ORDEN, fechaDe } from '../cheque';

/** A cheque in a list. `mostrarAcciones` is true while its row is open. */
export interface ChequeListado extends Cheque {
  mostrarAcciones?: boolean;
}

const cabeza = (cheque: ChequeListado): Fila[] => [
  ['Nro. del Cheque', cheque.chequeNumero],
  ['Fecha de Pago', fechaDe(cheque.fechaPago)],
  ['Carácter', titleCaseFilter(cheque.chequeCaracter)],
];

/**
 * While the row is closed, `&&` turns a detail into false, which hides its line. The postal code
 * is characters 6 to 9 of the CMC7, counted from 0: "12345678901" gives "7890", and a missing CMC7
 * gives an empty text.
 */
const pie = (cheque: ChequeListado, fechaDeEmision: string): Fila[] => [
  ['ID Cheque', cheque.mostrarAcciones && cheque.chequeId],
  [fechaDeEmision, cheque.mostrarAcciones && fechaDe(cheque.fechaEmision)],
  ['CMC7', cheque.mostrarAcciones && cheque.cmc7],
  ['Código Postal', cheque.mostrarAcciones && String(cheque.cmc7 ?? '').slice(6, 10)],
  ['Banco Emisor', titleCaseFilter(cheque.bancoNombre)],
  ['Fecha de Última Modificación', fechaDe(cheque.fechaUltModificacion)],
];

export const lineasDeRecibido = (cheque: ChequeListado): Fila[] => [
  ...cabeza(cheque),
  ['Emisor', cheque.emisorRazonSocial],
  ['CUIT', cheque.emisorCuitFormat],
  ['Endosado por', cheque.ultimoEndoso?.emisorRazonSocial],
  ...pie(cheque, 'Fecha de emisión'),
];

export function lineasDeGenerado(cheque: ChequeListado): Fila[] {
  const { ultimoEndoso, emitidoA } = cheque;
  // Without an endorsement the total is the number 0, which the row still shows, whatever
  // `totalEndosos` holds.
  const total: Fila =
    cheque.chequeCaracter === NO_A_LA_ORDEN
      ? ['Total Cesiones', cheque.totalCesiones]
      : ['Total Endosos', ultimoEndoso ? cheque.totalEndosos : 0];
  const partes: Fila[] = ultimoEndoso
    ? [
        ['Emisor', cheque.emisorRazonSocial],
        ['CUIT Emisor', cheque.emisorCuitFormat],
        total,
        ['Endosado a', ultimoEndoso.beneficiario?.nombre],
      ]
    : [total, ['Beneficiario', emitidoA?.nombre], ['CUIT Beneficiario', emitidoA?.cuitFormat]];
  return [...cabeza(cheque), ...partes, ...pie(cheque, 'Fecha de Emisión')];
}

const marcas = [
  ['acuerdoRechazado', 'Acuerdo Rechazado'],
  ['certificadoEmitido', 'Certificado de Rechazo Emitido'],
  ['chequeAcordado', 'Cheque Acordado'],
  ['onp', 'Orden No Pagar'],
  ['rePresentar', 'Reprocesar por fecha inválida'],
  ['solicitandoAcuerdo', 'Solicitando Acuerdo'],
] as const;

/**
 * The labels come in the order of the table, not in that of the cheque's fields.
 */
export const marcasDe = (cheque: Cheque): string[] => marcas.filter(([marca]) => cheque[marca]).map(([, texto]) => texto);
