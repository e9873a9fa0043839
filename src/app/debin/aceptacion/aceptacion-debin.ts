/*
 * Builds the data for accepting a DEBIN from the DEBIN alone, with both dates turned into text.
 * Where the buyer or seller is missing, their fields stay undefined; only a missing description
 * becomes empty text.
 */
import { BankDate, dayOf, timeOf } from '../../shared/calendar/dates';
import type { Debin } from '../debin.model';

/**
 * Derived from the function, so a field added there is in the type at once.
 */
export type AceptacionDebin = ReturnType<typeof aceptacionDebin>;

/** "2026-12-24 08:53:07" */
const enTexto = (momento: BankDate) => `${dayOf(momento)} ${timeOf(momento, { seconds: true })}`.trim();

/** The data to accept a DEBIN. It always debits the account in the DEBIN. */
export const aceptacionDebin = (debin: Debin) => ({
  idDebin: debin.idDebin,
  idCuentaOrigen: debin.comprador?.idCuentaBanca,
  monto: debin.importeValue,
  montoAsString: debin.importeAsString,
  codigoAccion: '00',
  descripcionAccion: 'Acepta',
  fechaCreacion: enTexto(debin.fecha),
  fechaExpiracion: enTexto(debin.fechaExpiracion),
  concepto: debin.concepto,
  conceptoTraducido: debin.conceptoTraducido,
  titularVendedor: debin.vendedor?.titular,
  cuitVendedor: debin.vendedor?.cuit,
  descripcion: debin.descripcion ?? '',
});
