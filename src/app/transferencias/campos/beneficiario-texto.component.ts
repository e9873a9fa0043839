import { Component, Input, inject } from '@angular/core';
import { UtilTransferenciaService } from '../../core/checks/util-transferencia.service';
import { numeroFormateado } from '../cuentas/beneficiario';
import type { CuentaDestino } from '../datos-transferencia';
import { tipoHablado } from './cuenta-texto.component';

/** A beneficiary's name and account: in this bank by its number, in another one by its key. */
@Component({
  selector: 'app-beneficiario-texto',
  templateUrl: '../views/templates/beneficiario.html',
  styleUrl: '../views/templates/cuenta.css',
})
export class BeneficiarioTextoComponent {
  private readonly util = inject(UtilTransferenciaService);
  readonly numeroFormateado = numeroFormateado;
  readonly tipoHablado = tipoHablado;

  @Input({ required: true }) beneficiario!: CuentaDestino;

  get clave(): string {
    return this.util.validarCbu(this.beneficiario.cbu) ? 'CVU' : 'CBU';
  }
}
