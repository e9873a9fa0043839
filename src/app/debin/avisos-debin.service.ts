/*
 * Shows a popup for a failed request, unless the failure was already reported and the bank gave no
 * reason worth repeating.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { alreadyReported } from '../core/http/error-body';
import { reasonOf } from '../core/http/outcome';
import { PopupService } from '../core/popup/popup.service';

/** Unlike `PopupService.failure`, this also shows the bank's reason for status 404 and 500. */
@Injectable({ providedIn: 'root' })
export class AvisosDebin {
  private readonly popups = inject(PopupService);

  async mostrarAviso(fallo: unknown, titulo = 'Aviso', texto = reasonOf(fallo) ?? CONST_CORE.mensajeError.generico): Promise<void> {
    // Holds the reason itself or a falsy value. A 404 with a reason is shown even if already
    // reported; a 500 without one is not.
    const diceElBanco = fallo instanceof HttpErrorResponse && [404, 500].includes(fallo.status) && reasonOf(fallo);
    if (diceElBanco || !alreadyReported(fallo)) await this.popups.inform(texto, titulo);
  }
}
