import { Component, Input, inject } from '@angular/core';
import { UtilTransferenciaService } from '../../shared/comprobaciones/util-transferencia.service';
import { tipoHablado } from '../../shared/cuenta/cuenta-texto.component';
import { numeroFormateado } from '../cuentas/beneficiario';
import type { CuentaDestino } from '../datos-transferencia';

/** A beneficiary's name and account: the account number in this bank, the CBU or CVU in another one. */
@Component({
  selector: 'app-beneficiario-texto',
  templateUrl: '../views/beneficiario-texto.html',
})
export class BeneficiarioTextoComponent {
  private readonly util = inject(UtilTransferenciaService);
  readonly numeroFormateado = numeroFormateado;
  readonly tipoHablado = tipoHablado;

  @Input({ required: true }) beneficiario!: CuentaDestino;
  /** Whether the account is in another bank. Its data doesn't show this: an account in another bank may have a `numero` too. */
  @Input({ required: true }) otroBanco!: boolean;

  get clave(): string {
    return this.util.esCvu(this.beneficiario.cbu) ? 'CVU' : 'CBU';
  }
}
