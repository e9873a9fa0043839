import { addDays, today } from '../../shared/calendar/dates';
import { listaDe } from '../../shared/list/listas';
import type { Opcion } from '../../shared/selector/selector.component';
import type { CuentaDebin } from '../debin.model';
import type { Consulta } from '../debin.resource';

/** The filter of a DEBIN list. */
export interface Criterio {
  fechaDesde: string;
  fechaHasta: string;
  /** The `value` of one of the list's statuses. */
  estado: string;
  cuenta?: CuentaDebin;
}

/** A row of a list's status picker. */
export interface EstadoFiltro extends Opcion<string> {
  /** The text of the chosen status, if it differs from `title`. */
  elegido?: string;
  /** The status in the request. If undefined, the request has no status. */
  enviado?: string | null;
  /** For a choice that the bank can't filter by: whether to keep an item with this status. */
  deja?: (estado: string) => boolean;
}

/** The text of the chosen status. */
export function nombreDe(estados: EstadoFiltro[], elegido: string): string {
  const { title, elegido: nombre = title } = estados.find(({ value }) => value === elegido)!;
  return nombre;
}

export const PRIMER_DIA = '2017-01-01';

export const ultimosDias = (dias: number) => ({ fechaDesde: addDays(today(), -dias), fechaHasta: today() });

/** Requests a list by days and status. Then it filters the answer with the status's `deja`. */
export async function consultarPor<T extends { estado?: string }>(
  { fechaDesde, fechaHasta, estado }: Criterio,
  estados: EstadoFiltro[],
  pedir: (consulta: Consulta) => Promise<T[] | undefined>,
): Promise<T[]> {
  const { enviado, deja = () => true } = estados.find(({ value }) => value === estado)!;
  return listaDe(await pedir({ fechaDesde, fechaHasta, estado: enviado })).filter((item) => deja(item.estado ?? ''));
}
