/*
 * Serves two states with one controller: the refund before the signature and its confirmation
 * afterwards. The current state's name sets `hecho`, which tells them apart. Before the signature,
 * `firmar` passes the purchase, the refund and the scanned text to the signing screen. Afterwards,
 * the device's back button leads to the list of purchases.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { ImporteModoPipe, ModoMedioPagoFormatPipe } from '../../shared/formats/modo';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { ResultComponent } from '../../shared/result/result.component';
import type { ReembolsoParams } from './cancelacion.service';

/**
 * Undefined is part of the value type, so the compiler demands a fallback for unlisted operations.
 */
const motivos: Record<string, string | undefined> = { ANNULMENT: 'Anulado', REFUND: 'Reembolsado' };

/** Shows the refund that the merchant's QR code offers, before and after the customer signs it. */
@Component({
  imports: [
    ConfirmacionComponent,
    DatoComponent,
    ImporteModoPipe,
    HtmlDirective,
    ModoLogoComponent,
    ModoMedioPagoFormatPipe,
    NgTemplateOutlet,
    ResultComponent,
    ScreenComponent,
  ],
  templateUrl: './views/reembolso.html',
})
export class ReembolsoCtrl {
  readonly navigation = inject(NavigationService);
  readonly params: ReembolsoParams = screenParams<'banca.modo.cancelacion.devolucion-detalle'>();

  /**
   * Read once at creation, so it describes the state for which this instance was opened.
   */
  readonly hecho = this.navigation.current === 'banca.modo.cancelacion.confirmada';
  /**
   * A missing operation type and an unlisted one both become "No especificado".
   */
  readonly motivo = motivos[this.params.detalleCancelacion.operationType ?? ''] ?? 'No especificado';
  readonly volver = (): void => this.navigation.go('banca.modo.cancelacion.compra-detalle', this.params);
  readonly irAlInicio = (): void => this.navigation.go('banca.modo.home');

  constructor() {
    // Once the refund is signed, going back one step would return to the signing, so the button
    // skips to the activity list.
    if (this.hecho) onBackButton(() => this.navigation.go('banca.modo.cancelacion.actividad'));
  }

  /**
   * The signing screen needs all the parameters: the purchase, and the `qr` that is sent with the
   * signature.
   */
  readonly firmar = oneAtATime((): void => this.navigation.go('banca.modo.cancelacion.firmar-devolucion', this.params));
}
