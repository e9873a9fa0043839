import { addDays, addMonths, compactDay } from '../shared/calendar/dates';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import type { Listado } from '../shared/list/listado';
import { RangoMeses, primerDia } from '../shared/month-range/rango-meses';
import type { ConsultaResumenes } from './resumen.resource';

export const tarjetas = [
  { id: '1', descripcion: 'CABAL' },
  { id: '2', descripcion: 'VISA' },
  { id: '3', descripcion: 'MASTERCARD' },
];

/** Passed to the list and back, so that the customer's choice and the loaded accounts are kept. */
export interface FiltroResumen extends RangoMeses {
  cuentas: Listado<CuentaPropia>;
  tipoResumen?: 'Cuentas' | 'Tarjetas';
  /** Only one of these two is set, depending on `tipoResumen`. */
  cuenta?: CuentaPropia;
  tarjeta?: (typeof tarjetas)[number];
}

/** Asks for the statements from the first day of the earlier month to the last day of the later one. */
export function consultaDe({ cuenta, tarjeta, ...meses }: FiltroResumen): ConsultaResumenes {
  const [desde, hasta] = [primerDia(meses.desde), primerDia(meses.hasta)].sort();
  return {
    numeroCuenta: cuenta?.id,
    codTipo: tarjeta?.id ?? '0',
    fechaDesde: compactDay(desde),
    fechaHasta: compactDay(addDays(addMonths(hasta, 1), -1)),
  };
}
