/*
 * Warns that using MODO again will take a new registration, and lets the customer go back or go
 * on. Nothing is unlinked here: both buttons only navigate, and the operation is left to the
 * signing screen `banca.modo.firmar-desvinculacion`.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';

@Component({
  imports: [InformacionComponent, ScreenComponent],
  template: `
    <app-screen titulo="Desvincular billetera" volver="banca.modo.home">
      <app-informacion large>
        <p><strong>Estás por desvincular la billetera de éste dispositivo.</strong></p>
        <p>Una vez que lo hagas, para volver a utilizar MODO, deberás realizar la adhesión nuevamente.</p>
      </app-informacion>
      <div class="botones">
        <button type="button" class="boton secundario" (click)="navigation.go('banca.modo.home')">Volver</button>
        <button type="button" class="boton" (click)="navigation.go('banca.modo.firmar-desvinculacion')">Desvincular</button>
      </div>
    </app-screen>
  `,
})
export class DesvincularCtrl {
  /**
   * Not private, because the template calls it directly from both buttons.
   */
  readonly navigation = inject(NavigationService);
}
