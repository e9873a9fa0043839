/*
 * Shows the payment for a last look before the customer signs it. The payment arrives as a screen
 * parameter, goes to the summary unchanged and is passed on to the second factor screen, which
 * does the paying. No request is made here, so going back or cancelling has nothing to undo.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { sinEleccion } from '../pago';
import { ResumenComponent } from './resumen.component';

@Component({
  imports: [ConfirmacionComponent, ModoLogoComponent, ResumenComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle de Pago con QR" [volver]="goBack">
      <modo-logo />
      <app-confirmacion titulo="Verificá los datos" boton="Confirmar pago" [editar]="goBack" [cancelar]="cancelar" [confirmar]="continue">
        <qr-resumen [pago]="pago" />
      </app-confirmacion>
    </app-screen>
  `,
})
export class ModoQRPaymentDetailCtrl {
  private readonly navigation = inject(NavigationService);
  readonly pago = screenParams<'modo-payment-detail'>().pago;

  /**
   * An arrow function keeps its this when the template hands it to the child components. The
   * earlier choice is removed, so the customer chooses again at the amount screen.
   */
  readonly goBack = () => this.navigation.go('modo-qr-amount', { pago: sinEleccion(this.pago) });
  readonly cancelar = () => this.navigation.go('login');
  readonly continue = oneAtATime(() => this.navigation.go('qr-modo-second-factor-payment', { pago: this.pago }));
}
