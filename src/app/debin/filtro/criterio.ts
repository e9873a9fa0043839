import { addDays, today } from '../../shared/calendar/dates';
import { listaDe } from '../../shared/list/rows';
import type { Opcion } from '../../shared/selector/selector.component';
import type { CuentaDebin } from '../debin.model';
import type { Consulta } from '../debin.resource';

/** What any of the DEBIN lists is filtered by. */
export interface Criterio {
  fechaDesde: string;
  fechaHasta: string;
  /** The `value` of one of the list's statuses. */
  estado: string;
  cuenta?: CuentaDebin;
}

/** A row of a list's status picker. */
export interface EstadoFiltro extends Opcion<string> {
  /** What it reads once chosen, where that differs. */
  elegido?: string;
  /** What the query says for it; without it the query has no status. */
  enviado?: string | null;
  /** Where the bank can't be asked for it: which of the answered statuses stay. */
  deja?: (estado: string) => boolean;
}

/** What a status reads once chosen. */
export function nombreDe(estados: EstadoFiltro[], elegido: string): string {
  const { title, elegido: nombre = title } = estados.find(({ value }) => value === elegido)!;
  return nombre;
}

export const PRIMER_DIA = '2017-01-01';

export const ultimosDias = (dias: number) => ({ fechaDesde: addDays(today(), -dias), fechaHasta: today() });

/** Asks for a list by the range and the status of the criterion, and narrows the answer where the status says so. */
export async function consultarPor<T extends { estado?: string }>(
  { fechaDesde, fechaHasta, estado }: Criterio,
  estados: EstadoFiltro[],
  pedir: (consulta: Consulta) => Promise<T[] | undefined>,
): Promise<T[]> {
  const { enviado, deja = () => true } = estados.find(({ value }) => value === estado)!;
  return listaDe(await pedir({ fechaDesde, fechaHasta, estado: enviado })).filter((item) => deja(item.estado ?? ''));
}
