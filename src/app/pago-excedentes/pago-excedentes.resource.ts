/*
 * Declares the bank's requests for surplus payments; the confirmation screen creates its batch
 * through generarOperacionExcedentes.
 */
import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../core/http/api';
import type { CuentaEnElBanco } from '../pago-haberes';
import type { RespuestaCreacion } from '../segundo-factor';
import type { ConFirma } from '../shared/confirmacion/confirmacion.component';

/** Amounts have two decimals: "1500.50". */
interface PagoExcedente {
  conFirma: ConFirma;
  idCuentaOrigen: string;
  /**
   * The sum of the monto fields, worked out by the caller.
   */
  montoTotal: string;
  /**
   * Left out when the batch has no payment day.
   */
  fechaDePago?: string;
  pagoExcedenteDto: (CuentaEnElBanco & { monto: string; conceptoIngresado: string })[];
}

@Injectable({ providedIn: 'root' })
export class PagoExcedentesResource {
  private readonly api = inject(Api);

  /**
   * conFirma fills its place in the path and isn't part of the body: with 's' the path ends in
   * /pagoExcedente/s.
   */
  readonly generarOperacionExcedentes = this.api.create<PagoExcedente, RespuestaCreacion>('/privado/haberes/pagoExcedente/:conFirma');
  readonly save = this.api.create<object, RespuestaCreacion>('/privado/excedentes/pago');
  readonly saveexcedentes = this.api.create<{ conFirma: ConFirma }, RespuestaCreacion>('/privado/excedentes/pagoMismoBanco/:conFirma');
  readonly getCuentasTerceros = this.api.get<void, object>('/privado/excedentes/cuentasTerceros', { headers: JSON_TYPE });
}
