/*
 * Holds the rule for when a DEBIN can be refunded and the mapping from a DEBIN to the refund
 * request.
 */
import { daysBetween, today } from '../../shared/calendar/dates';
import type { Debin } from '../debin.model';

const DIAS_PARA_RECLAMAR = 90;

/** Whether the payer can still request a refund of a pre-authorised DEBIN. */
export function admiteDevolucion({ preautorizado, estado, devolucion, tipo, fechaNegocio }: Debin): boolean {
  // Only the date part before "T" counts. A DEBIN 90 days old still qualifies; at 91 days it does
  // not.
  const aTiempo = daysBetween(String(fechaNegocio?.string).split('T')[0], today()) <= DIAS_PARA_RECLAMAR;
  return !!preautorizado && estado === 'ACREDITADO' && !devolucion && tipo === 'DEBIN' && aTiempo;
}

export type ContracargoDebin = ReturnType<typeof contracargoDebin>;

/**
 * `motivo` is the reason typed by the customer, separate from the DEBIN's own `descripcion`.
 */
export const contracargoDebin = (debin: Debin) => ({
  idDebin: debin.idDebin,
  idCuentaOrigen: debin.comprador?.idCuentaBanca,
  monto: debin.importe,
  concepto: debin.concepto,
  titularVendedor: debin.vendedor?.titular,
  cuitVendedor: debin.vendedor?.cuit,
  cbuVendedor: debin.vendedor?.cbu,
  descripcion: debin.descripcion,
  motivo: debin.descripcionEscrita,
  moneda: debin.moneda,
  tipo: debin.tipo,
  fechaNegocio: debin.fechaNegocio?.date,
});
