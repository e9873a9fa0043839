/*
 * Confirms a finished payment with the bank's message and the summary of what was paid. Both come
 * as parameters from the second factor screen, which opens this one after a payment without error.
 * The bare pagado attribute counts as true through booleanAttribute and switches the summary to
 * its form for paid amounts.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { ResultComponent } from '../../shared/result/result.component';
import { ResumenComponent } from './resumen.component';

@Component({
  imports: [ModoLogoComponent, ResultComponent, ResumenComponent, ScreenComponent],
  template: `
    <app-screen titulo="Pago exitoso">
      <modo-logo />
      <app-result class="cifra" icono="0" [mensaje]="params.mensaje" />
      <section class="tarjeta"><qr-resumen pagado [pago]="params.pago" /></section>
      <button type="button" class="boton" (click)="navigation.go('login')">Ir al inicio</button>
    </app-screen>
  `,
})
export class ModoQRPaymentEndCtrl {
  /**
   * Public because the template calls it, and a template cannot reach private members.
   */
  readonly navigation = inject(NavigationService);
  readonly params = screenParams<'qr-modo-payment-end'>();
}
