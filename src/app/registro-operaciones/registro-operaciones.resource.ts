import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { BankDate } from '../shared/calendar/dates';

export interface Registro {
  idOperacion: number;
  /** The kind of operation. The request for the receipt needs it too. */
  idTipoOperacion: number | string;
  descripcion: string;
  cuentaDebitoFormateada?: string;
  fechaEstadoActual: BankDate;
  /** The channel through which the operation was created. */
  medio?: { descripcion?: string };
  estadoDescripcion: string;
  monedaSimbolo?: string;
  importeTotal?: string;
  imprimeComprobante?: boolean;
  /** True if the operation has a terms document. `nombreLinkTyC` is the text of its button. */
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
