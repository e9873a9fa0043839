/*
 * Has the customer authorise a payment that was just created, by giving its `entrega` to the
 * shared signing screen with a summary of the slip. If the user record lacks the account, a copy
 * with a null balance is used, so the balance from before the payment is not carried over.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { screenParams } from '../../core/navigation/navigation.service';
import { PantallaFirmaComponent, AjustesFirma } from '../../segundo-factor';
import { CuentasService } from '../../shared/cuenta/cuentas.service';
import { ResumenComponent } from './resumen.component';

@Component({
  imports: [PantallaFirmaComponent, ResumenComponent],
  template: `
    <app-pantalla-firma titulo="Pago de VEP" [ajustes]="ajustes" [entrega]="params.entrega">
      <ng-template #detalle><app-resumen-vep [pago]="params.pago" [cuenta]="cuenta" /></ng-template>
    </app-pantalla-firma>
  `,
})
export class VEPSegundoFactorCtrl {
  /**
   * Must stay above `cuenta`, whose initialiser reads it: fields are set in the order they are
   * written.
   */
  readonly params = screenParams<'banca.pagosVEP.segundo-factor'>();
  /** Use the account object of the user record: its balance is updated after the payment. */
  readonly cuenta = inject(CuentasService).get(this.params.cuentaOrigen.id) ?? { ...this.params.cuentaOrigen, saldo: null };

  /**
   * Cancelling and leaving both go to the payments menu, not back to the confirmation.
   */
  readonly ajustes: AjustesFirma = {
    boton: 'Pagar',
    cancelar: { state: 'banca.pagos.menu' },
    salidas: [{ texto: 'Volver', state: 'banca.pagos.menu' }],
    codigoOperacion: CONST_CORE.codigoOperacion.PAGO_VEP,
    comprobanteAlActivar: true,
  };
}
