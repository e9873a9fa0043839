/*
 * Shows the message that EcheqDetalleDescuento passes on after an operation was created without
 * signing, with a button that leads to the accounts.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ResultComponent } from '../../shared/result/result.component';

@Component({
  imports: [ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Operación exitosa">
      <app-result icono="0" [mensaje]="mensaje" />
      <button type="button" class="boton" (click)="navigation.go('banca.cuentas')">Volver</button>
    </app-screen>
  `,
})
export class EcheqEnvioExitoso {
  /**
   * Not private, because the template calls it directly.
   */
  readonly navigation = inject(NavigationService);
  readonly mensaje = screenParams<'banca.echeq.envioExitoso'>().mensaje;
}
