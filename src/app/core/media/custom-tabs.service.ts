import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { logFailure } from '../log';
import { onSessionEnd } from '../session/session-end';
import { isWebPage } from './media.service';

/**
 * Opens pages of other sites in a browser tab over the application, and closes the tab when the session ends. The caller
 * chooses the method for the device.
 */
@Injectable({ providedIn: 'root' })
export class CustomTabsService {
  private readonly pages = inject(Platform).pages;

  constructor() {
    onSessionEnd(() => this.pages.closeTab());
  }

  /** Android. A device without browser tabs hands the page to its Chrome. */
  openCustomTabs(url: string): Promise<void> {
    return this.openTab(url, `googlechrome://navigate?url=${url}`);
  }

  /** iOS. */
  openSafariViewController(url: string): Promise<void> {
    return this.openTab(url, url);
  }

  private async openTab(url: string, otherwise: string): Promise<void> {
    if (!isWebPage(url)) return;
    try {
      await this.pages.openTab(url);
    } catch (failure) {
      logFailure('Browser tab', failure);
      await this.pages.open(otherwise);
    }
  }
}
