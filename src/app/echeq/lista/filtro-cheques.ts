import { addDays, addMonths, today } from '../../shared/calendar/dates';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { RangoDias } from '../../shared/calendar/rango-dias.component';
import type { Consulta } from '../echeq.resource';

export interface FiltroCheques {
  /** The one state that the list shows. */
  filterState?: string;
  emision: RangoDias;
  pago: RangoDias;
  /** Only for issued cheques, like the two fields below. */
  cuentasSeleccionadas: CuentaPropia[];
  tipoIdentificador?: string;
  numIdentificador: string;
}

export const filtroInicial = (filterState?: string): FiltroCheques => ({
  filterState,
  emision: { desde: addDays(today(), -30), hasta: today() },
  pago: {},
  cuentasSeleccionadas: [],
  numIdentificador: '',
});

/** Error message if a range or the beneficiary was filled in only partly. */
export function faltaEn({ emision, pago, tipoIdentificador, numIdentificador }: FiltroCheques): string | undefined {
  if (!emision.desde !== !emision.hasta) return 'Completar la "Fecha de emisión"';
  if (!pago.desde !== !pago.hasta) return 'Completar la "Fecha de pago"';
  return !tipoIdentificador !== !numIdentificador ? 'Completar el "Beneficiario"' : undefined;
}

export const consultaDe = (filtro: FiltroCheques): Consulta => ({
  codigoEstado: filtro.filterState,
  fechaEmisionDesde: filtro.emision.desde,
  fechaEmisionHasta: filtro.emision.hasta,
  fechaPagoDesde: filtro.pago.desde,
  fechaPagoHasta: filtro.pago.hasta,
  documentoTipo: filtro.tipoIdentificador,
  documento: filtro.numIdentificador || undefined,
  idCuenta: filtro.cuentasSeleccionadas.map(({ id }) => id),
});

/** Query for one month back from today. On 31 May it starts on 1 May, because 31 April doesn't exist. */
export function ultimoMes(codigoEstado: string, hoy = today()): Consulta {
  const fechaEmisionDesde = addDays(addMonths(`${hoy.slice(0, 8)}01`, -1), Number(hoy.slice(8)) - 1);
  return { codigoEstado, fechaEmisionDesde, fechaEmisionHasta: hoy };
}
