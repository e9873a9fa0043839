import { Injectable, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { PopupService } from '../core/popup/popup.service';

@Injectable({ providedIn: 'root' })
export class EcheqUtil {
  private readonly popups = inject(PopupService);

  /** Shows a failure in an alert. The customer stays on the same screen. */
  showError(fallo: unknown): void {
    void this.popups.failure(fallo, CONST_CORE.mensajeError.genericoExtendido);
  }
}
