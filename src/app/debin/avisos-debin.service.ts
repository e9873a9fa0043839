import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { alreadyReported } from '../core/http/error-body';
import { reasonOf } from '../core/http/outcome';
import { PopupService } from '../core/popup/popup.service';

/** Unlike elsewhere, the bank's words for a failed DEBIN request show whatever its status. */
@Injectable({ providedIn: 'root' })
export class AvisosDebin {
  private readonly popups = inject(PopupService);

  /** Says nothing where the bank doesn't. */
  async mostrarAviso(failure: unknown, titulo = 'Aviso', texto = reasonOf(failure)): Promise<void> {
    if (!texto) return;
    const esDelBanco = failure instanceof HttpErrorResponse && [404, 500].includes(failure.status);
    if (!esDelBanco && alreadyReported(failure)) return;
    await this.popups.inform(texto, titulo);
  }

  /** For what a button asked: that it was not done is told also where the bank gives no reason. */
  mostrarRechazo(failure: unknown, titulo = 'Aviso'): Promise<void> {
    const sinMotivo = alreadyReported(failure) ? undefined : CONST_CORE.mensajeError.generico;
    return this.mostrarAviso(failure, titulo, reasonOf(failure) ?? sinMotivo);
  }
}
