import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { BankDate } from '../shared/calendar/dates';

export interface Resumen {
  id?: number | string;
  /** The key with which the PDF is requested. */
  encode: string;
  cuentaProducto?: string;
  /** Only for an account's statement. */
  fechaContenidoDesde?: BankDate;
  fechaContenidoHasta?: BankDate;
  /** Only for a card's statement. */
  fechaCierreActual?: BankDate;
  fechaVencimiento?: BankDate;
  pagoMinimo?: string;
  saldoActualPesos?: string;
  saldoActualDolares?: string;
}

export interface ConsultaResumenes {
  /** The account's id. Not set for a card. */
  numeroCuenta?: string;
  /** "0" for an account, else the card's id. */
  codTipo: string;
  fechaDesde: string;
  fechaHasta: string;
}

@Injectable({ providedIn: 'root' })
export class ResumenResource {
  readonly getResumenes = inject(Api).get<ConsultaResumenes, { documentos?: Resumen[] } | undefined>(
    '/privado/resumenelectronico/getResumenes',
  );
}
