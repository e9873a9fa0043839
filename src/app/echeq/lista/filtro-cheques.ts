import { addDays, addMonths, today } from '../../shared/calendar/dates';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { RangoDias } from '../../shared/calendar/rango-dias.component';
import type { Consulta } from '../echeq.resource';

export interface FiltroCheques {
  /** The one state that the list shows. */
  filterState?: string;
  emision: RangoDias;
  pago: RangoDias;
  /** These three of the issued cheques only. */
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

/** What has been entered by half. */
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

/** A day that the month before lacks runs over: the 31st of May looks back to the 1st. */
export function ultimoMes(codigoEstado: string, hoy = today()): Consulta {
  const fechaEmisionDesde = addDays(addMonths(`${hoy.slice(0, 8)}01`, -1), Number(hoy.slice(8)) - 1);
  return { codigoEstado, fechaEmisionDesde, fechaEmisionHasta: hoy };
}
