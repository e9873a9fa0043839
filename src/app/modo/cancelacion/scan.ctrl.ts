/*
 * Scans the merchant's QR code and exchanges it for the refund it offers. The scanner emits the
 * text, the service sends it to the bank, and the answer opens the refund screen. Going back
 * returns to the merchant's data with unchanged parameters.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { QrScannerComponent } from '../../shared/qr-scanner/qr-scanner.component';
import { alResponder } from '../respuestas';
import { DevolucionParams, ModoCancelacionService } from './cancelacion.service';

@Component({
  imports: [QrScannerComponent, ScreenComponent],
  template: `
    <app-screen titulo="Devolución con QR" [volver]="volver">
      <qr-scanner canEnableLight helpText="Ubicá el QR en el centro del cuadro" (codigoLeido)="leido($event)" (volver)="volver()" />
    </app-screen>
  `,
})
export class ScanCtrl {
  private readonly service = inject(ModoCancelacionService);
  private readonly navigation = inject(NavigationService);
  private readonly alResponder = alResponder();
  private readonly params: DevolucionParams = screenParams<'banca.modo.cancelacion.scan'>();

  readonly volver = (): void => this.navigation.go('banca.modo.cancelacion.devolucion', this.params);

  /**
   * A scanner may report the same code repeatedly, so one reading is handled at a time. The new
   * `detalleCancelacion` comes after the spread and thereby replaces the instructions. `qr` is
   * added because the signed cancellation sends it once more.
   */
  readonly leido = oneAtATime((qr: string): Promise<void> =>
    this.alResponder(this.service.solicitarCancelacion(this.params.pago, qr), (detalleCancelacion) =>
      this.navigation.go('banca.modo.cancelacion.devolucion-detalle', { ...this.params, detalleCancelacion, qr }),
    ),
  );
}
