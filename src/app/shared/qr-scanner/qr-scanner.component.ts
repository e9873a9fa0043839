import { Component, DestroyRef, EventEmitter, Input, OnInit, Output, booleanAttribute, inject } from '@angular/core';
import { Platform, ScannerStatus } from '../../../platform/platform';
import { logFailure } from '../../core/log';
import { onBackButton } from '../../core/navigation/back-button';
import { IconComponent } from '../../core/screen/icon.component';
import { whileShown } from '../../core/while-shown';
import { QRScannerService } from './qr-scanner.service';

/** Looks for a QR code on the whole screen and emits the first one that it reads. */
@Component({
  selector: 'qr-scanner',
  imports: [IconComponent],
  templateUrl: './qr-scanner.html',
  host: { class: 'formulario centrado' },
  // The frame is in the middle, where the camera aims. The texts have a background to be readable over any picture.
  styles: ':host { margin-block: auto } p { padding: 8px 14px; border-radius: var(--radio); background: var(--tarjeta) }',
})
export class QrScannerComponent implements OnInit {
  private readonly scanner = inject(QRScannerService);
  private readonly device = inject(Platform);
  private readonly destroyed = inject(DestroyRef);
  private readonly whileShown = whileShown();

  @Input({ transform: booleanAttribute }) canEnableLight = false;
  @Input({ transform: booleanAttribute }) canChangeCamera = false;
  @Input() helpText?: string;
  @Output() readonly codigoLeido = new EventEmitter<string>();
  /** The device's back button was pressed: the screen decides where to go. */
  @Output() readonly volver = new EventEmitter<void>();

  status: ScannerStatus = { authorized: false, canOpenSettings: false };
  frontCamera = false;
  /** There is no camera, or it gives no picture. */
  failed = false;

  constructor() {
    onBackButton(() => this.volver.emit());
  }

  async ngOnInit(): Promise<void> {
    // Start again when the customer returns, perhaps after granting the permission in the settings.
    const stopListening = this.device.app.onResume(() => void this.start());
    this.destroyed.onDestroy(() => {
      stopListening();
      this.scanner.destroy();
    });
    await this.whileShown(this.scanner.prepare().catch(() => false));
    await this.start();
  }

  toggleLight(): void {
    this.status.lightEnabled = !this.status.lightEnabled;
    if (this.status.lightEnabled) this.scanner.enableLight();
    else this.scanner.disableLight();
  }

  flipCamera(): void {
    this.frontCamera = !this.frontCamera;
    if (this.frontCamera) this.scanner.useFrontCamera();
    else this.scanner.useBackCamera();
  }

  openSettings(): void {
    this.scanner.openSettings();
  }

  private async start(): Promise<void> {
    this.failed = false;
    try {
      // The light works only while the camera runs, and a new start switches it off: hide its button until then.
      this.status = { ...(await this.whileShown(this.scanner.getStatus())), canEnableLight: false };
      if (!this.status.authorized) return;
      await this.whileShown(this.scanner.show());
      this.status = await this.whileShown(this.scanner.getStatus());
      this.codigoLeido.emit(await this.whileShown(this.scanner.scan()));
    } catch (failure) {
      logFailure('QR scanner', failure);
      this.failed = true;
    }
  }
}
