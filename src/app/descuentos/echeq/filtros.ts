/*
 * Defines the filters of the eCheq search, their defaults, their checks and their conversion into
 * the bank's query. consultaDe checks nothing itself, so reparoDe has to be asked first whether
 * the search can go out.
 */
import { addDays, compactDay, today } from '../../shared/calendar/dates';
import type { RangoDias } from '../../shared/calendar/rango-dias.component';
import { sinGuiones } from '../../shared/textos';
import type { ConsultaEcheqs } from '../descuentos.resource';
import { TIPOS, Tipo } from './solicitud';

export interface Filtros {
  numCheque?: string;
  emision: RangoDias;
  pago: RangoDias;
  numEmisor?: string;
  numEndosante?: string;
  importeDesde?: number | null;
  importeHasta?: number | null;
}

/**
 * A function, so that each call takes the current day and returns a new object that can be edited
 * freely.
 */
export const filtrosIniciales = (): Filtros => ({ emision: { desde: addDays(today(), -30), hasta: today() }, pago: {} });

/** Error message if the search can't be sent. */
export function reparoDe({ emision, pago, importeDesde, importeHasta }: Filtros): string | undefined {
  // Compares the days as text. A missing end counts as '' and so sorts before any start, while
  // equal days pass.
  const alReves = ({ desde = '', hasta = '' }: RangoDias) => desde > hasta;
  // For the payment dates the end must be present first. Otherwise a start alone would get this
  // message instead of the one about the missing end.
  if (alReves(emision) || (pago.hasta && alReves(pago))) return 'La “Fecha Desde” debe ser menor a la “Fecha Hasta”.';
  if (pago.desde && !pago.hasta) return 'Debes completar "Fecha hasta".';
  if (pago.hasta && !pago.desde) return 'Debes completar "Fecha desde".';
  // An amount of 0 or null counts as not filled in, here and in the next check.
  if (importeHasta && !importeDesde) return 'Debes ingresar un "Importe desde".';
  if (importeDesde && !importeHasta) return 'Debes ingresar un "Importe hasta".';
  return undefined;
}

/**
 * Days lose their dashes, so 2026-05-01 becomes 20260501, and a missing text is sent as ''.
 * Amounts differ: 0 and null become undefined.
 */
export const consultaDe = ({ emision, pago, ...filtros }: Filtros, tipo: Tipo): ConsultaEcheqs => ({
  fechaEmisionDesde: compactDay(emision.desde),
  fechaEmisionHasta: compactDay(emision.hasta),
  fechaPagoDesde: compactDay(pago.desde),
  fechaPagoHasta: compactDay(pago.hasta),
  nroCheque: filtros.numCheque ?? '',
  cuitEmisor: sinGuiones(filtros.numEmisor),
  cuitEndosante: sinGuiones(filtros.numEndosante),
  importeDesde: filtros.importeDesde || undefined,
  importeHasta: filtros.importeHasta || undefined,
  ...TIPOS[tipo].codigos,
});
