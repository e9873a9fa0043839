import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { PopupService } from '../popup/popup.service';
import { onSessionEnd } from '../session/session-end';

/** Hands telephone numbers and addresses to the device. */
@Injectable({ providedIn: 'root' })
export class MediaService {
  private readonly platform = inject(Platform);
  private readonly pages = this.platform.pages;
  private readonly popups = inject(PopupService);
  /** After its end no address comes any more. */
  private session = new AbortController();

  constructor() {
    onSessionEnd(() => {
      this.session.abort();
      this.session = new AbortController();
    });
  }

  callPhoneNumber(number: string): void {
    this.pages.dial(number).catch(() => this.popups.inform('Este dispositivo no puede llamar. Marcá el número en un teléfono.'));
  }

  /** At once; also what is no web page, such as a store's own address. */
  open(url: string): void {
    this.pages.open(url).catch(() => this.popups.inform('No pudimos abrir la página en este dispositivo.'));
  }

  /**
   * A browser opens a page at a tap only. So an address that the bank is still asked for is handed over as a promise, at once:
   * without one the page closes again, and its failure is the caller's to tell. Where no tap led here, or the browser blocks
   * the page all the same, the customer is asked for another tap, and so may the caller wait for that.
   */
  async openWebsite(address: string | Promise<string | undefined>): Promise<void> {
    const tapped = this.platform.isNative || navigator.userActivation?.isActive !== false;
    if (typeof address === 'string') return this.openPage(address, tapped);
    const url = address.then((url) => {
      if (url === undefined || mayBeOpened(url)) return url;
      throw new Error('No address of a page');
    });
    const opened = tapped && (await this.pages.openLater(url, this.session.signal));
    if (!opened) await this.openPage(await url, false);
  }

  private async openPage(url: string | undefined, tapped: boolean): Promise<void> {
    if (!mayBeOpened(url)) return;
    if (tapped) this.open(url);
    else
      await this.popups.ask('La página se abre fuera de la aplicación.', 'Aviso', [
        { text: 'Cancelar' },
        { text: 'Abrir página', onTap: () => this.open(url) },
      ]).closed;
  }
}

/** Only web pages are opened, wherever their address comes from: a whole one, or a path on the application's own host. */
export const mayBeOpened = (url: unknown): url is string => isWebPage(url) || /^\/\w/.test(String(url));

/** A whole http or https address. */
export function isWebPage(url: unknown): url is string {
  return typeof url === 'string' && /^https?:\/\/[^\s/?#]/i.test(url);
}
