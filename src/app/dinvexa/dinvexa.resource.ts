/*
 * Declares the requests for cash orders and the shapes of what they send and return. Two calls
 * read the earlier orders and the amounts on offer, and one creates an order from a `NuevaOrden`.
 */
import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../core/http/api';
import type { RespuestaCreacion } from '../segundo-factor';
import type { BankDate } from '../shared/calendar/dates';

/** An earlier order. The bank sends its texts already formatted. */
export interface Orden {
  /**
   * Becomes the initial note when the order is repeated.
   */
  referencia?: string;
  tipoNroDocumento?: string;
  /** The description begins with the type: "DNI 12.345.678", "LC 1.234.567". */
  documento?: { descripcionDocumento?: string; numeroDocumento?: string | number };
  cuenta?: { tipoCuenta?: string; cuentaPBF?: string };
  fechaCreacion?: BankDate;
  /** With its sign: "$5.000,00". */
  importe?: string;
  estadoODE?: string;
}

export interface NuevaOrden {
  /**
   * A typed document goes as a number (1234567), that of a repeated order as text without dots
   * ('12345678').
   */
  numeroDoc: number | string;
  anotacionPersonal?: string;
  /** "5000.00". */
  importeDebitar: string;
  numeroCuenta?: string;
  tipoCuenta?: string;
  idCuenta: string;
  tipoDocumento: string;
  mail?: string;
  conFirma: 's';
}

/** The data of an order's receipt. */
export interface ComprobanteDinvexa {
  idOperacion?: number;
  tipoDocumento?: string;
  documento?: string;
  cuentaFormateada?: string;
  simboloMonedaCtaDebito?: string;
  montoTotal?: string;
  /**
   * The draft has no value for this date, so it can only come from the bank's receipt.
   */
  fechaPago?: BankDate;
  fechaVencimiento?: BankDate;
  correo?: string;
  anotacionPersonal?: string;
}

@Injectable({ providedIn: 'root' })
export class DinvexaResource {
  private readonly api = inject(Api);

  readonly getAll = this.api.get<void, Orden[]>('/privado/dinvexa/getAll/', { headers: JSON_TYPE });
  /**
   * The list screen drops amounts that aren't above zero.
   */
  readonly getImportes = this.api.get<void, { importe: string }[]>('/privado/dinvexa/findImportes/', { headers: JSON_TYPE, quiet: true });
  readonly save = this.api.create<NuevaOrden, RespuestaCreacion>('/privado/dinvexa/generarDinvexa');
}
