/*
 * Describes the four lists of cheques in one table and brings the answers of all of them into one
 * shape. The menus, the query form and the list screen find their row by type and subtype, and the
 * row supplies the title, the component name and the request to call.
 */
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { Listado } from '../../shared/list/listado';
import type { ChequeFisico, ListaDeCheques } from '../cheques.resource';

/**
 * `as const` keeps the exact texts as types, so `accion` can be used as a key of
 * `ChequesResource`. Neither type nor subtype is enough alone: 'rechazados' occurs in two rows.
 */
export const LISTAS = [
  {
    tipoCheque: 'propios',
    subtipoCheque: 'porCamara',
    titulo: 'Ingresados por Cámara',
    componente: 'chequesxCamara',
    accion: 'findChequesPropiosIngresadosPorCamara',
  },
  {
    tipoCheque: 'propios',
    subtipoCheque: 'rechazados',
    titulo: 'Rechazados',
    componente: 'chequesPropiosRechazados',
    accion: 'findChequesPropiosRechazados',
  },
  {
    tipoCheque: 'deTerceros',
    subtipoCheque: 'pendientes',
    titulo: 'Pendientes de Acreditación',
    componente: 'chequesPendientes',
    accion: 'findChequesTercerosPendientesAcreditacion',
  },
  {
    tipoCheque: 'deTerceros',
    subtipoCheque: 'rechazados',
    titulo: 'Rechazados',
    componente: 'chequesTercerosRechazados',
    accion: 'findChequesTercerosRechazados',
  },
] as const;

export type TipoDeLista = Pick<(typeof LISTAS)[number], 'tipoCheque' | 'subtipoCheque'>;

/**
 * The `!` relies on a pair that is in the table. 'propios' with 'pendientes' fits the type, yet
 * has no row.
 */
export const listaDelTipo = (tipo: TipoDeLista) =>
  LISTAS.find(({ tipoCheque, subtipoCheque }) => tipoCheque === tipo.tipoCheque && subtipoCheque === tipo.subtipoCheque)!;

/**
 * `multas` is filled in only for rejected cheques.
 */
export interface Resumen {
  cheques: ChequeFisico[];
  importe?: number;
  cantidad?: number;
  multas?: number;
}

/** A query and its result. It is passed to the list screen and back. */
export interface Consulta {
  cuentas: Listado<CuentaPropia>;
  cuenta?: CuentaPropia;
  desde: string;
  hasta: string;
  resumen?: Resumen;
}

/**
 * The count falls back to the cheques received, so one cheque without totals gives `cantidad: 1`.
 * The amounts have no fallback and stay `undefined`.
 */
export function resumir({ subtipoCheque }: TipoDeLista, total: ListaDeCheques): Resumen {
  // A single cheque may come as an object, without a list.
  const cheques = [total.cheques ?? []].flat();
  return subtipoCheque === 'rechazados'
    ? {
        cheques,
        importe: total.importeTotalRechazados,
        cantidad: total.cantidadTotalRechazos ?? cheques.length,
        multas: total.importeTotalMultas,
      }
    : { cheques, importe: total.importeTotalValores, cantidad: total.cantidadTotalValores ?? cheques.length };
}
