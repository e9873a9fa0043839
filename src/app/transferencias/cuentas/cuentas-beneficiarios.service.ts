import { Injectable, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { Api, JSON_TYPE } from '../../core/http/api';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { Beneficiario, ListaBeneficiarios } from './beneficiario';

/** The saved beneficiaries of one kind of transfer, by `CONST_CORE.codTipoTransferencia`. */
@Injectable({ providedIn: 'root' })
export class CuentasBeneficiariosService {
  private readonly api = inject(Api);

  readonly getCBUsTerceros = this.api.get<{ tipoTransf: number; esCredin?: boolean }, ListaBeneficiarios>(
    '/privado/cuentas/cBUsTerceros/:tipoTransf',
  );
  readonly cuentasTercerosGenerico = this.api.get<{ tipoTransf: number }, ListaBeneficiarios>(
    '/privado/cuentas/cuentasTercerosGenerico/:tipoTransf',
  );
  /** Finds an account by the 22 digits of its CBU. */
  readonly obtenerCuentaPorCBU = this.api.get<{ cbu: string }, { cuenta: CuentaPropia }>('/privado/cuentas/cuentaPorCbu', {
    headers: JSON_TYPE,
  });

  /** Beneficiaries who can receive an immediate credit, including virtual accounts. */
  async getCredin(): Promise<Beneficiario[] | undefined> {
    const tipoTransf = CONST_CORE.codTipoTransferencia.TRANSFERS_TYPE_OTHERS;
    return (await this.getCBUsTerceros({ tipoTransf, esCredin: true }))?.cuentasTerceros;
  }
}
