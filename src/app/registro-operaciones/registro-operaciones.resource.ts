import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { BankDate } from '../shared/calendar/dates';

export interface Registro {
  idOperacion: number;
  /** Also the kind of its receipt. */
  idTipoOperacion: number | string;
  descripcion: string;
  cuentaDebitoFormateada?: string;
  fechaEstadoActual: BankDate;
  /** The channel that it came from. */
  medio?: { descripcion?: string };
  estadoDescripcion: string;
  monedaSimbolo?: string;
  importeTotal?: string;
  imprimeComprobante?: boolean;
  /** It has a terms document, and the text of its button. */
  admiteTyC?: boolean;
  nombreLinkTyC?: string;
}

export interface ConsultaRegistro {
  /** ISO timestamps. */
  fechaDesde?: string;
  fechaHasta?: string;
  montoDesde?: number;
  montoHasta?: number;
  id?: number;
  estadoPK?: number;
  idTipoOperacion?: string;
}

@Injectable({ providedIn: 'root' })
export class RegistroOperacionResource {
  readonly getRegistros = inject(Api).get<ConsultaRegistro, { operaciones?: Registro[] } | undefined>('/privado/operaciones/registro');
}
