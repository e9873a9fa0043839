/*
 * Shows the DEBIN of a refund request together with the typed reason's carrier object, between the
 * reason screen and the confirmation. Nothing is sent to the bank here: accepting passes the DEBIN
 * on, and cancelling goes to the menu.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DatosDebinComponent } from '../datos-debin.component';

@Component({
  imports: [DatosDebinComponent, ScreenComponent],
  template: `
    <app-screen titulo="Autorización de Contracargo" [volver]="volver">
      <section class="tarjeta"><debin-datos vista="contracargo" [debin]="debin" /></section>
      <div class="botones">
        <button type="button" class="boton secundario" (click)="navigation.go('banca.menuDebin')">Cancelar</button>
        <button type="button" class="boton" (click)="navigation.go('banca.aceptarContracargoDebin', { contracargo: debin })">
          Aceptar
        </button>
      </div>
    </app-screen>
  `,
})
export class DetalleContracargoCtrl {
  readonly navigation = inject(NavigationService);
  /**
   * Passed on unchanged in both directions, because the typed reason travels inside it as
   * `descripcionEscrita`.
   */
  readonly debin = screenParams<'banca.detalleContracargoDebin'>().debinData;

  readonly volver = () => this.navigation.go('banca.motivoReversoDebinPreautorizacion', { debinData: this.debin });
}
