/*
 * Shows what will remain linked and asks the customer to confirm it before signing. Both ways out,
 * back to the switches or on to the signature, carry the whole edition and not the filtered lists
 * shown here.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { MediosElegidosComponent } from './medios-elegidos.component';
import { Edicion, vinculadas } from './medios-pago.service';

@Component({
  imports: [ConfirmacionComponent, MediosElegidosComponent, ScreenComponent],
  template: `
    <app-screen titulo="Confirmar medios de pago" [volver]="editar">
      <app-confirmacion titulo="Verificá los datos" [editar]="editar" [confirmar]="continuar"
        ><medios-elegidos [tarjetas]="tarjetas" [cuentas]="cuentas"
      /></app-confirmacion>
    </app-screen>
  `,
})
export class ConfirmarMediosPagoCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly edicion: Edicion = screenParams<'banca.modo.medios-pago.confirmar'>();

  /**
   * Filtering makes new arrays, so the edition keeps its unlinked items, which the signature needs
   * in order to unlink them.
   */
  readonly tarjetas = vinculadas(this.edicion.mediosPagoView.tarjetas);
  readonly cuentas = vinculadas(this.edicion.mediosPagoView.cuentas);
  /**
   * An arrow function keeps `this`, because the template hands it to other components as a value.
   */
  readonly editar = (): void => this.navigation.go('banca.modo.medios-pago.agregar-y-quitar', this.edicion);
  readonly continuar = oneAtATime((): void => this.navigation.go('banca.modo.medios-pago.firmar', this.edicion));
}
