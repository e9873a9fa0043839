import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { RespuestaCreacion } from '../segundo-factor';

/** A line of credit that the customer has been approved for. Amounts are whole pesos. */
export interface Propuesta {
  idPropuesta: number | string;
  montoMinimo?: number | string;
  montoMaximo: number | string;
  descripcionCampania?: string;
  cantidadMaximaCuotas?: number;
}

/** One way of paying an amount back. The instalment and the rates are texts as shown: "12.345,67". */
export interface OpcionDePago {
  cantidadCuotas: number;
  importeCuota: string;
  tasaNominalAnual?: string;
  tasaEfectivaAnual?: string;
  tasaEfectivaMensual?: string;
  costoFinancieroTotalSinIVA?: string;
  costoFinancieroTotalConIVA?: string;
  tipoTasa?: string;
}

export interface PosibilidadDePago {
  /** Null when the amount is not granted: `descripcion` says why. */
  opciones?: OpcionDePago[] | null;
  descripcion?: string;
  /** The most that may be typed. */
  montoMaximo?: number;
  /** The account that receives the loan. */
  idcuenta?: string | number;
}

/** Amounts and rates go with a decimal point: "12345.67". */
export interface SolicitudDePrestamo {
  idPropuesta: Propuesta['idPropuesta'];
  monto: string;
  cantidadCuotas: number;
  impCuota: string;
  tna: string;
  tea: string;
  cftConIva: string;
  cftSinIva: string;
  tipoTasa?: string;
  cuenta?: string | number;
  conFirma: 's';
}

type Propuestas = { horaCorte?: string; propuesta?: { propuestas?: Propuesta[] }; errorMessage?: string };

@Injectable({ providedIn: 'root' })
export class PrestamoResource {
  private readonly api = inject(Api);

  readonly getPropuesta = this.api.post<void, Propuestas>('/privado/prestamos/getPropuesta');
  readonly getPosibilidadDePago = this.api.post<
    { idPropuesta: Propuesta['idPropuesta']; montoMaximo: string },
    { posibilidadDePagoDTO?: PosibilidadDePago }
  >('/privado/prestamos/getPosibilidadDePago');
  readonly solicitarProducto = this.api.create<SolicitudDePrestamo, RespuestaCreacion>('/privado/prestamos/solicitarProducto/:conFirma', {
    body: (solicitud) => solicitud,
  });
}
