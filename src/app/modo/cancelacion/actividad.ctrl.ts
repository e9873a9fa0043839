/*
 * Loads the purchases when the screen is created and opens the details of the one that is tapped.
 * The list holds summaries, so `abrir` first asks the service for the full purchase and navigates
 * when it has arrived. The result becomes the parameters of the detail screen, which therefore
 * needs no request to show itself. Both requests go through `alResponder`, which runs the callback
 * with the answer.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ImporteModoPipe } from '../../shared/formats/modo';
import { TandasComponent } from '../../shared/list/tandas.component';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { alResponder } from '../respuestas';
import { ModoCancelacionService, Pago } from './cancelacion.service';
import { EstadoPagoComponent } from './estado-pago.component';

/** The purchases that were paid by QR. */
@Component({
  imports: [EstadoPagoComponent, IconComponent, ImporteModoPipe, ModoLogoComponent, ScreenComponent, TandasComponent],
  templateUrl: './views/actividad.html',
})
export class ActividadCtrl {
  private readonly service = inject(ModoCancelacionService);
  private readonly alResponder = alResponder();
  readonly navigation = inject(NavigationService);

  /**
   * Undefined until the answer arrives, which keeps "not loaded yet" apart from an empty list.
   */
  pagos?: Pago[];

  constructor() {
    void alResponder({ alEntrar: true })(this.service.getActividad(), (pagos) => (this.pagos = pagos));
  }

  /**
   * The request takes time, so a second tap could otherwise load and open a purchase twice.
   */
  readonly abrir = oneAtATime((pago: Pago): Promise<void> =>
    this.alResponder(this.service.getDetallesPago(pago), (compra) => this.navigation.go('banca.modo.cancelacion.compra-detalle', compra)),
  );
}
