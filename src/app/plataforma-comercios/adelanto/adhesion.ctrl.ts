/*
 * Tells the customer that the request was sent and offers two ways out, the section's menu and the
 * accounts. The back button also leads to the menu, not to the screen that sent the request.
 */
import { Component, inject } from '@angular/core';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ResultComponent } from '../../shared/result/result.component';

@Component({
  imports: [ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Pago Anticipado de Cupones" [volver]="volver">
      <app-result icono="0" mensaje="Tu solicitud ha sido enviada correctamente" />
      <button type="button" class="boton" (click)="volver()">Volver al menú</button>
      <button type="button" class="boton secundario" (click)="navigation.go('banca.cuentas')">Ir al inicio</button>
    </app-screen>
  `,
})
export class AdhesionSolicitadaCtrl {
  readonly navigation = inject(NavigationService);
  readonly volver = () => this.navigation.go('banca.plataforma-comercios.submenu');

  constructor() {
    // Fields are set before the constructor's body runs, so `volver` already exists here.
    onBackButton(this.volver);
  }
}
