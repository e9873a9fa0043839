/*
 * Forwards camera commands to the platform's scanner, and marks the page body with a class while
 * the picture is wanted. `show` sets the class and `destroy` takes it off, so a screen that calls
 * the first must end with the second. The service is one shared instance without a count of its
 * users: a single `destroy` ends the picture for all of them.
 */
import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';

/** Reads QR codes with the camera. The camera picture is behind the page, which is transparent meanwhile. */
@Injectable({ providedIn: 'root' })
export class QRScannerService {
  private readonly platform = inject(Platform);
  /**
   * Field initialisers run in order, so this one has to stay below `platform`.
   */
  private readonly scanner = this.platform.scanner;

  readonly prepare = () => this.scanner.prepare();
  readonly scan = () => this.scanner.scan();
  readonly getStatus = () => this.scanner.getStatus();
  readonly pausePreview = () => this.scanner.pausePreview();
  readonly enableLight = () => this.scanner.setLight(true);
  readonly disableLight = () => this.scanner.setLight(false);
  readonly useFrontCamera = () => this.scanner.useCamera('front');
  readonly useBackCamera = () => this.scanner.useCamera('back');
  readonly openSettings = () => this.platform.app.openSettings();

  show(): Promise<void> {
    // Set before the camera starts, and kept if the start fails: only `destroy` removes it.
    document.body.classList.add('qr-scanner');
    return this.scanner.show();
  }

  destroy(): void {
    document.body.classList.remove('qr-scanner');
    this.scanner.destroy();
  }
}
