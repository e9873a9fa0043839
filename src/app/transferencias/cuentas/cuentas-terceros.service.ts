/*
 * Fetches the beneficiary list from one fixed endpoint and hands on its `cuentasTerceros`, which
 * is undefined when the answer or the list is absent.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import type { Beneficiario, ListaBeneficiarios } from './beneficiario';

/** The saved beneficiaries in this bank. */
@Injectable({ providedIn: 'root' })
export class CuentasTercerosService {
  private readonly todas = inject(Api).get<void, ListaBeneficiarios>('/privado/cuentas/terceros');

  async getAll(): Promise<Beneficiario[] | undefined> {
    return (await this.todas())?.cuentasTerceros;
  }
}
