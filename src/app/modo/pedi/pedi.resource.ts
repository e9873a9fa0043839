import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import type { CuentaBilletera } from '../medios-pago/medios-pago.service';

export interface PedidoDinero {
  monto: number;
  /** The account that is to receive the money. */
  cuentaOrigen?: CuentaBilletera;
  motivo: string;
}

@Injectable({ providedIn: 'root' })
export class ModoPediResource {
  /** Returns the text to share, which contains the payment link. */
  readonly generarCuponPedido = inject(Api).post<
    { toCbuHash: string; importe: number; nota: string; tokenBilletera: string },
    { message?: string } | undefined
  >('/privado/modo/pedi/cupon');
}
