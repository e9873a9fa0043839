/*
 * The last step of a single salary: it gives the created payment to the shared signature screen,
 * with the salary's detail as content. Cancelling leads to the accounts, and "Otro Pago" back to
 * the list of employees.
 */
import { Component } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { screenParams } from '../../core/navigation/navigation.service';
import { PantallaFirmaComponent, AjustesFirma } from '../../segundo-factor';
import { DetalleHaberComponent } from './detalle-haber.component';

@Component({
  imports: [DetalleHaberComponent, PantallaFirmaComponent],
  template: `
    <app-pantalla-firma titulo="Pago de Haberes" tituloResultado="Pago Finalizado" [ajustes]="ajustes" [entrega]="params.entrega">
      <ng-template #detalle><detalle-haber hecha [data]="params.data" /></ng-template>
    </app-pantalla-firma>
  `,
})
export class SegundoFactorHaberesCtrl {
  /**
   * Must stay above `ajustes`, whose initializer reads the payment day from it.
   */
  readonly params = screenParams<'banca.pago-haberes.segundo-factor'>();

  readonly ajustes: AjustesFirma = {
    boton: 'Pagar',
    cancelar: { state: 'banca.cuentas' },
    salidas: [{ texto: 'Otro Pago', state: 'banca.pago-haberes.listado' }],
    codigoOperacion: CONST_CORE.codigoOperacion.PAGO_HABERES,
    diaPago: this.params.data.diaPago,
  };
}
