import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import type { ListaBeneficiarios } from './beneficiario';
import type { CuentaPropia } from './cuentas-propias.service';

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
  /** By its 22 digits. */
  readonly obtenerCuentaPorCBU = this.api.get<{ cbu: string }, { cuenta: CuentaPropia }>('/privado/cuentas/cuentaPorCbu');
}
