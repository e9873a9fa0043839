/*
 * Runs the camera scanner and passes the text of a code that it reads on to the waiting screen,
 * which requests the payment data. Leaving the scanner leads to the login, also from its own back
 * button.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { QrScannerComponent } from '../../shared/qr-scanner/qr-scanner.component';
import { QRScannerService } from '../../shared/qr-scanner/qr-scanner.service';

@Component({
  imports: [QrScannerComponent, ScreenComponent],
  template: `
    <app-screen titulo="Pagos con QR" volver="login">
      <qr-scanner
        canEnableLight
        helpText="Ubicá el QR en el centro del cuadro"
        (codigoLeido)="onScan($event)"
        (volver)="navigation.go('login')"
      />
    </app-screen>
  `,
})
export class QRScanCtrl {
  private readonly scanner = inject(QRScannerService);
  readonly navigation = inject(NavigationService);

  onScan(qr: string): void {
    // The preview is paused before the screen changes.
    this.scanner.pausePreview();
    this.navigation.go('qr-waiting', { qr });
  }
}
