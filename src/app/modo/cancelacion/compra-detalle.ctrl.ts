/*
 * Shows one purchase and starts its refund. The purchase arrives complete in the screen's
 * parameters, so nothing is loaded at the start. `pedirDevolucion` asks what the merchant needs
 * and passes the answer on together with the purchase. The screens of the refund hand the same
 * parameters back when the customer returns, which is how this screen can show the purchase again
 * without a request.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { ImporteModoPipe, ModoMedioPagoFormatPipe } from '../../shared/formats/modo';
import { FormsModule } from '../../shared/form/forms.module';
import { cuotasEnTexto } from '../../shared/modo/medios';
import { alResponder } from '../respuestas';
import { CompraParams, ModoCancelacionService } from './cancelacion.service';
import { EstadoPagoComponent } from './estado-pago.component';

@Component({
  imports: [DatoComponent, EstadoPagoComponent, ImporteModoPipe, FormsModule, HtmlDirective, ModoMedioPagoFormatPipe, ScreenComponent],
  templateUrl: './views/compra-detalle.html',
})
export class CompraDetalleCtrl {
  private readonly service = inject(ModoCancelacionService);
  private readonly alResponder = alResponder();
  readonly navigation = inject(NavigationService);
  readonly compra: CompraParams = screenParams<'banca.modo.cancelacion.compra-detalle'>();
  /**
   * Computed once, since the purchase does not change while the screen is open.
   */
  readonly cuotas = cuotasEnTexto(this.compra.pago.installments);

  /**
   * Navigates from the callback, because the next screen reads `detalleCancelacion` as soon as it
   * is created.
   */
  readonly pedirDevolucion = oneAtATime((): Promise<void> =>
    this.alResponder(this.service.getDetallesCancelacion(this.compra.pago), (detalleCancelacion) =>
      this.navigation.go('banca.modo.cancelacion.devolucion', { ...this.compra, detalleCancelacion }),
    ),
  );
}
