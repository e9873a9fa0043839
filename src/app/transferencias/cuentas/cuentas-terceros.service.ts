import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import type { Beneficiario, ListaBeneficiarios } from './beneficiario';

/** The saved beneficiaries in this bank. */
@Injectable({ providedIn: 'root' })
export class CuentasTercerosService {
  private readonly todas = inject(Api).get<void, ListaBeneficiarios>('/privado/cuentas/terceros');

  /** Never rejects: a list that can't be had is empty. */
  async getAll(): Promise<Beneficiario[]> {
    const answer = await this.todas().catch(() => undefined);
    return answer?.cuentasTerceros ?? [];
  }
}
