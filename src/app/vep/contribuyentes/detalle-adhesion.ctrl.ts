/*
 * Shows how a registration ended and offers the next steps. Message and icon come ready from
 * `AdhesionVEPCtrl`, so nothing is requested here.
 */
import { Component, inject } from '@angular/core';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ResultComponent } from '../../shared/result/result.component';

export interface ResultadoAdhesion {
  mensajeVEP: string;
  /**
   * '0' for a success, '2' for a notice, '1' for any other result.
   */
  icono: string;
}

@Component({
  imports: [ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle Adhesión">
      <app-result [icono]="resultado.icono" [mensaje]="resultado.mensajeVEP" />
      <button type="button" class="boton" (click)="volver()">Otra Adhesión</button>
      <button type="button" class="boton secundario" (click)="navigation.go('banca.pagosVEP.VEP-ConsultayPago')">Pagar VEP</button>
      <button type="button" class="boton secundario" (click)="navigation.go('banca.cuentas')">Ir a Inicio</button>
    </app-screen>
  `,
})
export class DetalleAdhesionVEPCtrl {
  readonly navigation = inject(NavigationService);
  readonly resultado = screenParams<'banca.pagosVEP.detalleAdhesionContribuyente'>();

  constructor() {
    // `volver` is declared below but already set, since fields are initialised before the
    // constructor's body runs.
    onBackButton(this.volver);
  }

  /**
   * Passes no `data`, so the list is requested again and can include the new contributor.
   */
  readonly volver = () => this.navigation.go('banca.pagosVEP.VEP-AFIP-Contribuyentes');
}
