import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import type { Cuenta } from '../../core/user/user.model';
import { listaDe } from '../list/listas';

export interface CuentaPropia extends Cuenta {
  /** The account's name, shown in lists. */
  nombre?: string;
  /** The account may be debited. */
  opera?: boolean;
  /**
   * Whether the account can be chosen for this operation; `mensajeSolicitud` says why not. For funds and custody accounts,
   * true means that it can't.
   */
  isAptoSolicitud?: boolean;
  mensajeSolicitud?: string;
}

/** Without a value: accounts in any currency. */
type Moneda = 'pesos' | 'pesos_usd';

@Injectable({ providedIn: 'root' })
export class CuentasPropiasResource {
  readonly getAll = inject(Api).get<{ componente: string; moneda?: Moneda }, { cuentas?: CuentaPropia[] }>(
    '/privado/cuentas/:moneda/:componente',
  );
}

/** The customer's own accounts that a function of the bank, such as "trfCtasPropias", works with. */
@Injectable({ providedIn: 'root' })
export class CuentasPropiasService {
  private readonly resource = inject(CuentasPropiasResource);

  async getCuentas(componente: string, moneda?: Moneda): Promise<CuentaPropia[]> {
    return listaDe((await this.resource.getAll({ componente, moneda })).cuentas);
  }
}
