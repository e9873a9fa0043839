import { titleCaseFilter } from '../../shared/filters/textos';
import type { Datos } from '../campos/datos';
import { Cheque, NO_A_LA_ORDEN, fechaDe } from '../cheque';

/** A cheque in a list. It comes back from an operation as open or as closed as it left. */
export interface Fila extends Cheque {
  mostrarAcciones?: boolean;
  motivoRepudio?: string;
}

const cabeza = (cheque: Fila): Datos => ({
  'Nro. del Cheque': cheque.chequeNumero,
  'Fecha de Pago': fechaDe(cheque.fechaPago),
  Carácter: titleCaseFilter(cheque.chequeCaracter),
});

const pie = (cheque: Fila, fechaDeEmision: string): Datos => ({
  ...(cheque.mostrarAcciones && {
    'ID Cheque': cheque.chequeId,
    [fechaDeEmision]: fechaDe(cheque.fechaEmision),
    CMC7: cheque.cmc7,
    'Código Postal': String(cheque.cmc7 ?? '').slice(6, 10),
  }),
  'Banco Emisor': titleCaseFilter(cheque.bancoNombre),
  'Fecha de Última Modificación': fechaDe(cheque.fechaUltModificacion),
});

export const lineasDeRecibido = (cheque: Fila): Datos => ({
  ...cabeza(cheque),
  Emisor: cheque.emisorRazonSocial,
  CUIT: cheque.emisorCuitFormat,
  'Endosado por': cheque.ultimoEndoso?.emisorRazonSocial,
  ...pie(cheque, 'Fecha de emisión'),
});

export function lineasDeGenerado(cheque: Fila): Datos {
  const { ultimoEndoso, emitidoA } = cheque;
  const total =
    cheque.chequeCaracter === NO_A_LA_ORDEN
      ? { 'Total Cesiones': cheque.totalCesiones }
      : { 'Total Endosos': ultimoEndoso ? cheque.totalEndosos : 0 };
  const partes = ultimoEndoso
    ? {
        Emisor: cheque.emisorRazonSocial,
        'CUIT Emisor': cheque.emisorCuitFormat,
        ...total,
        'Endosado a': ultimoEndoso.beneficiario?.nombre,
      }
    : { ...total, Beneficiario: emitidoA?.nombre, 'CUIT Beneficiario': emitidoA?.cuitFormat };
  return { ...cabeza(cheque), ...partes, ...pie(cheque, 'Fecha de Emisión') };
}

const marcas = [
  ['acuerdoRechazado', 'Acuerdo Rechazado'],
  ['certificadoEmitido', 'Certificado de Rechazo Emitido'],
  ['chequeAcordado', 'Cheque Acordado'],
  ['onp', 'Orden No Pagar'],
  ['rePresentar', 'Reprocesar por fecha inválida'],
  ['solicitandoAcuerdo', 'Solicitando Acuerdo'],
] as const;

export const marcasDe = (cheque: Cheque): string[] => marcas.filter(([marca]) => cheque[marca]).map(([, texto]) => texto);
