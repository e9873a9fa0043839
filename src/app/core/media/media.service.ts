import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';

/** Hands telephone numbers and addresses to the device. */
@Injectable({ providedIn: 'root' })
export class MediaService {
  private readonly pages = inject(Platform).pages;

  callPhoneNumber(number: string): void {
    this.pages.dial(number);
  }

  /** Only web pages are opened, wherever their address comes from: a whole one, or a path on the application's own host. */
  openWebsite(url: string): void {
    if (isWebPage(url) || /^\/\w/.test(url)) this.pages.open(url);
  }
}

/** A whole http or https address. */
export function isWebPage(url: unknown): url is string {
  return typeof url === 'string' && /^https?:\/\/[^\s/?#]/i.test(url);
}
