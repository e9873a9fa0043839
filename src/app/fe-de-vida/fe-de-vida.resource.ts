import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { RespuestaCreacion } from '../segundo-factor';

export interface Pagos {
  /** Missing if the customer collects no pension. */
  pagosAnses?: { numeroBeneficio?: string; importe?: string; fechaPago?: string }[] | null;
  /** Whether the customer has to make the monthly proof of life. */
  controlarFeDeVida?: boolean;
  feDeVidaRealizada?: boolean;
}

@Injectable({ providedIn: 'root' })
export class FeDeVidaResource {
  private readonly api = inject(Api);

  readonly findPagos = this.api.get<void, { pagos?: Pagos } | undefined>('/privado/jubiladosYPensionados/findPagos');
  readonly aceptarTyC = this.api.create<{ idCuentaOrigen: string }, RespuestaCreacion>('/privado/jubiladosYPensionados/aceptarTyC/s');
}
