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
  /** Aborted at the end of the session: a page that still waits for its address then closes. */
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

  /** Opens an address at once, also one that is not a web page, such as that of an app store. */
  open(url: string): void {
    this.pages.open(url).catch(() => this.popups.inform('No pudimos abrir la página en este dispositivo.'));
  }

  /**
   * Opens a web page; without a tap, a popup first asks for one, because browsers require it. If the bank still has to send
   * the address, pass a promise: a browser then opens an empty page at once, and closes it if no address comes.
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

/** Only web pages may be opened, even if the address comes from the bank: a complete address, or a path on the application's own host. */
export const mayBeOpened = (url: unknown): url is string => isWebPage(url) || /^\/\w/.test(String(url));

/** A whole http or https address. */
export function isWebPage(url: unknown): url is string {
  return typeof url === 'string' && /^https?:\/\/[^\s/?#]/i.test(url);
}
