/*
 * Turns the merchant's requirements into labelled rows, and leads on to the scanner or back to the
 * purchase. It makes no request: everything comes from the parameters, which both ways out pass on
 * whole.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { formatDay } from '../../shared/calendar/dates';
import { DatoComponent } from '../../shared/dato/dato.component';
import { ModoMedioPagoFormatPipe } from '../../shared/formats/modo';
import { itemsDe } from '../../shared/list/listas';
import { ImagenTarjetaComponent } from '../../shared/modo/imagen-tarjeta.component';
import type { DevolucionParams } from './cancelacion.service';

/**
 * Shows the data that the merchant needs for a refund. With `QR_CANCELLATION`, the merchant then creates a QR code, which the
 * customer scans.
 */
@Component({
  imports: [DatoComponent, HtmlDirective, ImagenTarjetaComponent, ModoMedioPagoFormatPipe, ScreenComponent],
  templateUrl: './views/devolucion.html',
})
export class DevolucionCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly params: DevolucionParams = screenParams<'banca.modo.cancelacion.devolucion'>();

  readonly medioPago = this.params.medioPago;
  readonly tipo = this.params.detalleCancelacion.type;
  /**
   * A null or empty description gives way to the field's own name. The `date` field is formatted
   * as a day with hyphens for slashes, so 05/03/2024 becomes 05-03-2024; other values stay as they
   * came.
   */
  readonly datos = itemsDe(this.params.detalleCancelacion.requiredValues).map(({ field, descripcion, value }) => ({
    nombre: descripcion || field,
    valor: field === 'date' ? formatDay(value).replaceAll('/', '-') : value,
  }));
  /**
   * Passes the parameters on, because the purchase screen takes its data from them and could show
   * nothing otherwise.
   */
  readonly volver = (): void => this.navigation.go('banca.modo.cancelacion.compra-detalle', this.params);

  escanear(): void {
    this.navigation.go('banca.modo.cancelacion.scan', this.params);
  }
}
