/*
 * Decides whether the log's filter is sufficient and turns it into the request to the bank.
 * `errorDeMontos` takes its amounts from `consultaDe`, so the check and the request agree on what
 * counts as an amount. `estaCompleto` looks at the raw codes instead, because an empty one is a
 * choice there but no restriction in the request.
 */
import { instantOf } from '../shared/calendar/dates';
import type { Opcion } from '../shared/selector/selector.component';
import type { ConsultaRegistro } from './registro-operaciones.resource';

/** An emptied number field is null. An empty code means "Todos". */
export interface FiltroRegistro {
  idOperacion?: string | number | null;
  fechaDesde?: string;
  fechaHasta?: string;
  montoDesde?: number | null;
  montoHasta?: number | null;
  idTipoOperacion?: string;
  idEstadoOperacion?: number | '';
}

export const ESTADOS: Opcion<number | ''>[] = [
  { value: 10, title: 'Aceptada' },
  { value: 9, title: 'Aceptada Parcialmente' },
  { value: 17, title: 'Anulada' },
  { value: 4, title: 'Cancelada' },
  { value: 14, title: 'En procesamiento' },
  { value: 20, title: 'Enviada a Banco Destino ' },
  { value: 16, title: 'Enviada a la Camara Compensadora' },
  { value: 13, title: 'Enviada a proceso' },
  { value: 15, title: 'Pendiente de Autorizacion' },
  { value: 11, title: 'Rechazada' },
  { value: 8, title: 'Retenida' },
  { value: '', title: 'Todos' },
  { value: 7, title: 'Verifique Últimos Movimientos-Fallo en la comunicación' },
];

const dado = (valor: unknown) => valor !== undefined && valor !== null;
/**
 * Zero, negative numbers, null and NaN all become undefined. An absent operation number arrives
 * here as NaN, an emptied one as 0.
 */
const positivo = (numero?: number | null) => (numero && numero > 0 ? numero : undefined);
/**
 * The day '2026-04-01' becomes '2026-04-01T03:00:00.000Z'. A missing day is passed through.
 */
const comienzo = (dia?: string) => dia && new Date(instantOf(dia)).toISOString();

/** The operation's number is enough. Without it, both days and one more criterion are needed; "Todos" counts as one. */
export function estaCompleto(filtro: FiltroRegistro): boolean {
  const criterio = dado(filtro.idEstadoOperacion) || dado(filtro.idTipoOperacion) || (dado(filtro.montoDesde) && dado(filtro.montoHasta));
  return !!(positivo(Number(filtro.idOperacion)) || (filtro.fechaDesde && filtro.fechaHasta && criterio));
}

/**
 * 6 and 5 are in the wrong order, 5 and 5 pass, and 0 with 500 lacks the lower amount. Two missing
 * amounts are no error.
 */
export function errorDeMontos(filtro: FiltroRegistro): string | undefined {
  const { montoDesde, montoHasta } = consultaDe(filtro);
  if (montoDesde && montoHasta) return montoDesde > montoHasta ? 'El monto desde no debe superar al monto hasta' : undefined;
  if (montoDesde) return 'Debe ingresar el monto hasta';
  return montoHasta ? 'Debe ingresar el monto desde' : undefined;
}

export const consultaDe = (filtro: FiltroRegistro): ConsultaRegistro => ({
  fechaDesde: comienzo(filtro.fechaDesde),
  fechaHasta: comienzo(filtro.fechaHasta),
  montoDesde: positivo(filtro.montoDesde),
  montoHasta: positivo(filtro.montoHasta),
  id: positivo(Number(filtro.idOperacion)),
  estadoPK: filtro.idEstadoOperacion || undefined,
  idTipoOperacion: filtro.idTipoOperacion || undefined,
});

/**
 * Counts back 72 hours from this moment, not from the start of a day as `consultaDe` does.
 */
export const ultimosTresDias = (): ConsultaRegistro => ({
  fechaDesde: new Date(Date.now() - 3 * 86_400_000).toISOString(),
  fechaHasta: new Date().toISOString(),
});
