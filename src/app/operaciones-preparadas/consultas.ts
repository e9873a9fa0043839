/*
 * Builds the date range and statuses with which prepared operations are requested, and holds the
 * choices of the two selectors. A filter gives calendar days, which become instants; the requests
 * without a filter count from the current moment instead. They are functions, so the range is
 * worked out anew at each call.
 */
import { addDays, instantOf, today } from '../shared/calendar/dates';
import type { Opcion } from '../shared/selector/selector.component';
import type { Vista } from './bandeja';
import type { Consulta } from './operaciones-preparadas.resource';

export interface FiltroPreparadas {
  fechaDesde: string;
  fechaHasta: string;
  /** The empty code is "Todos". */
  estado?: number | '';
}

export const ESTADOS: Opcion<number | ''>[] = [
  { value: 3, title: 'Confirmada' },
  { value: 5, title: 'En proceso de firma' },
  { value: 2, title: 'Enviada a la Firma' },
  { value: 6, title: 'Firmada' },
  { value: '', title: 'Todos' },
];

export const VISTAS: Opcion<Vista>[] = [
  { value: 'activacion', title: 'Pendientes de activación' },
  { value: 'firma', title: 'Pendientes de firma' },
  { value: 'todas', title: 'Todas las operaciones' },
];

export const filtroInicial = (): FiltroPreparadas => ({ fechaDesde: addDays(today(), -1), fechaHasta: addDays(today(), 5) });

export const consultaDe = ({ fechaDesde, fechaHasta, estado }: FiltroPreparadas): Consulta => ({
  fechaInicio: instantOf(fechaDesde),
  fechaFin: instantOf(fechaHasta),
  estado: estado || undefined,
});

/**
 * A day counts as 86,400,000 milliseconds, so -1 gives this same time yesterday, not the start of
 * that day.
 */
const enDias = (dias: number) => Date.now() + dias * 86_400_000;
const ventana = (desde: number, hasta: number, estado?: number[]): Consulta => ({
  fechaInicio: enDias(desde),
  fechaFin: enDias(hasta),
  estado,
});

/** The requests without a filter: the usual list, the operations to sign, or all operations. */
export const consultas = {
  habitual: () => ventana(-1, 5),
  // The statuses are "Enviada a la Firma", "Confirmada" and "En proceso de firma" of `ESTADOS`.
  firmar: () => ventana(-10, 95, [2, 3, 5]),
  todas: () => ventana(-85, 95),
};
