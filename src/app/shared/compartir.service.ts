import { Injectable, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { logFailure } from '../core/log';
import { PopupService } from '../core/popup/popup.service';

/** Shares a text with an application that the customer chooses. If the device can't share, the text is copied. */
@Injectable({ providedIn: 'root' })
export class CompartirService {
  private readonly platform = inject(Platform);
  private readonly popups = inject(PopupService);

  compartir(texto: string, asunto: string): void {
    this.platform.pages
      .share(texto, asunto)
      .catch(() => this.copiar(texto, asunto))
      .catch((failure) => {
        logFailure('Sharing', failure);
        void this.popups.inform('No pudimos compartir ni copiar el texto.', asunto);
      });
  }

  private async copiar(texto: string, asunto: string): Promise<void> {
    await this.platform.copy(texto);
    await this.popups.inform('Copiamos el texto. Pegalo donde quieras enviarlo.', asunto);
  }
}
