/*
 * Shows why a QR code or its request failed and decides where the customer goes next. The reason
 * is taken from the parameters once, when the screen is created. The button, the bar of the screen
 * and the device's back button share goBack, so they lead to the same place.
 */
import { Component, inject } from '@angular/core';
import { takeReason } from '../../core/http/outcome';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { ResultComponent } from '../../shared/result/result.component';

@Component({
  imports: [ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Código QR Erroneo" [volver]="goBack">
      <app-result icono="1" [mensaje]="mensaje" />
      <button type="button" class="boton" (click)="goBack()">Volver</button>
    </app-screen>
  `,
})
export class QRErrorCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly conSesion = !!inject(UserService).getUserToken();
  private readonly params = screenParams<'qr-error'>();
  readonly mensaje = takeReason(this.params.error);

  /**
   * A payment in the parameters comes first, then a session, which leads to the accounts. With
   * neither, it returns to the previous screen.
   */
  readonly goBack = (): void => {
    const { pago } = this.params;
    // After a failed request the customer goes back to the typed amount.
    if (pago) this.navigation.go('modo-qr-open-amount', { pago });
    else if (this.conSesion) this.navigation.go('banca.cuentas');
    else this.navigation.back();
  };

  /**
   * Runs after the field initialisers, so goBack already exists, and as an arrow function it keeps
   * its this when called from outside.
   */
  constructor() {
    onBackButton(this.goBack);
  }
}
