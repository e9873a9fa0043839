import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';

/** Hands telephone numbers and addresses to the device. */
@Injectable({ providedIn: 'root' })
export class MediaService {
  private readonly pages = inject(Platform).pages;

  callPhoneNumber(number: string): void {
    this.pages.dial(number);
  }

  openWebsite(url: string): void {
    if (mayBeOpened(url)) this.pages.open(url);
  }
}

/** Only web pages are opened, wherever their address comes from: a whole one, or a path on the application's own host. */
export const mayBeOpened = (url: unknown): url is string => isWebPage(url) || /^\/\w/.test(String(url));

/** A whole http or https address. */
export function isWebPage(url: unknown): url is string {
  return typeof url === 'string' && /^https?:\/\/[^\s/?#]/i.test(url);
}
