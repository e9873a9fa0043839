import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { PopupService } from '../popup/popup.service';

/** Hands telephone numbers and addresses to the device. */
@Injectable({ providedIn: 'root' })
export class MediaService {
  private readonly platform = inject(Platform);
  private readonly pages = this.platform.pages;
  private readonly popups = inject(PopupService);

  callPhoneNumber(number: string): void {
    this.pages.dial(number);
  }

  /** A browser opens a page at a tap only: one whose address took the bank longer waits for another tap, and so may the caller. */
  async openWebsite(url: string): Promise<void> {
    if (!mayBeOpened(url)) return;
    const open = () => this.pages.open(url);
    if (this.platform.isNative || navigator.userActivation?.isActive !== false) open();
    else
      await this.popups.ask('La página se abre fuera de la aplicación.', 'Aviso', [
        { text: 'Cancelar' },
        { text: 'Abrir página', onTap: open },
      ]).closed;
  }
}

/** Only web pages are opened, wherever their address comes from: a whole one, or a path on the application's own host. */
export const mayBeOpened = (url: unknown): url is string => isWebPage(url) || /^\/\w/.test(String(url));

/** A whole http or https address. */
export function isWebPage(url: unknown): url is string {
  return typeof url === 'string' && /^https?:\/\/[^\s/?#]/i.test(url);
}
