import { formatCents, toCents } from '../core/money';
import type { FechaServidor } from '../core/user/user.model';
import { formatDay } from '../shared/calendar/dates';
import { currencySymbolEcheq } from '../shared/formats/importes';

export interface Persona {
  nombre?: string;
  documento?: string;
  documentoTipo?: string;
  cuitFormat?: string;
}

/** An electronic cheque, as the bank's lists return it. Other banks' customers typed its names, so they are untrusted text. */
export interface Cheque {
  chequeId: string;
  chequeNumero: string;
  /** Its machine-readable line. */
  cmc7?: string;
  estado?: { descripcion?: string };
  /** As shown: "1.234,56". */
  monto: string;
  /** "032" pesos, "840" dollars. */
  moneda?: string;
  fechaEmision?: FechaServidor;
  fechaPago?: FechaServidor;
  fechaUltModificacion?: FechaServidor;
  chequeCaracter?: string;
  emisorRazonSocial?: string;
  emisorCuitFormat?: string;
  emisorCbu?: string;
  bancoNombre?: string;
  /** The first beneficiary. */
  emitidoA?: Persona;
  /** The present holder. */
  tenencia?: Persona;
  ultimoEndoso?: { emisorRazonSocial?: string; emisorCuitFormat?: string; emisorDocumentoTipo?: string; beneficiario?: Persona };
  ultimaCesion?: { cedenteNombre?: string };
  totalEndosos?: number;
  totalCesiones?: number;
  /** Its reference in a discount. */
  idOperCheque?: string;

  /** It may be ticked in a list. */
  accionesHabilitadas?: boolean;
  aptoDeposito?: boolean;
  aptoCustodia?: boolean;
  aptoEndoso?: boolean;

  chequeAcordado?: boolean;
  solicitandoAcuerdo?: boolean;
  acuerdoRechazado?: boolean;
  certificadoEmitido?: boolean;
  /** To be presented again, because its date was invalid. */
  rePresentar?: boolean;
  /** There is an order not to pay it. */
  onp?: boolean;
}

export const NO_A_LA_ORDEN = 'NO A LA ORDEN';

/** "2026-12-24": the day written on the cheque. The time and time zone after it are ignored. */
export const diaDe = (fecha?: FechaServidor): string => String(fecha?.string ?? '').slice(0, 10);

/** "24/12/2026". */
export const fechaDe = (fecha?: FechaServidor): string => formatDay(diaDe(fecha));

/** NaN where its amount can't be read. */
export const centavosDe = ({ monto }: Cheque): number => toCents(monto);

/** "U$S 1.234,56". */
export function importeDe(cheque: Cheque): string {
  const importe = formatCents(centavosDe(cheque));
  return importe && `${currencySymbolEcheq(cheque.moneda)} ${importe}`.trim();
}

/** The amount as a number, for requests. */
export const montoDe = (cheque: Cheque): number => centavosDe(cheque) / 100;
