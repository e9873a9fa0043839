import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../../core/http/api';

/** The customer's daily limits for operations. Amounts are texts as shown: "1.234,56". */
export interface Limites {
  limites?: { monedaSimbolo: string; monto: string }[];
  limiteTransitorio?: {
    /** The only day on which these temporary limits apply: "2026-12-24". */
    fechaDisponibilidad: string;
    limitePesos?: string;
    limiteDolar?: string;
  };
}

@Injectable({ providedIn: 'root' })
export class ContratoResource {
  /** The limits for one function of the bank, such as "payroll". */
  readonly getLimite = inject(Api).get<{ componente: string }, Limites>('/privado/contratos/limites/:componente', { headers: JSON_TYPE });
}
