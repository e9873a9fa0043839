/*
 * Describes the bank's answer about an account's movements and declares the two requests that
 * fetch it. Both take the account's id and give the same type, so the screen can treat its tabs
 * alike.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { BankDate } from '../shared/calendar/dates';

export interface Movimiento {
  descripcion?: string;
  /** Formatted amounts. A debit has the credit "0,00", and a credit has the debit "0,00". */
  credito?: string;
  debito?: string;
}

export interface MovimientosDelDia {
  fechaMovimientos?: BankDate;
  /**
   * May be missing; `leerDia` then reads the day as one without movements.
   */
  movimientos?: Movimiento[];
}

export interface Movimientos {
  movimientosPorFecha?: MovimientosDelDia[];
  mostrarSaldoUva?: boolean;
  saldoUva?: { saldoActual?: string };
}

@Injectable({ providedIn: 'root' })
export class MovimientoResource {
  private readonly api = inject(Api);

  /**
   * The id fills the last part of the path: account 7 is asked for at `/movimientos/ultimos/7`.
   */
  readonly getUltimos = this.api.get<{ accountid: string }, Movimientos | undefined>('/privado/movimientos/ultimos/:accountid');
  readonly mesAnterior = this.api.get<{ accountid: string }, Movimientos | undefined>('/privado/movimientos/ultimoMes/:accountid');
}
