import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';

/** Hands telephone numbers and addresses to the device. */
@Injectable({ providedIn: 'root' })
export class MediaService {
  private readonly pages = inject(Platform).pages;

  callPhoneNumber(number: string): void {
    this.pages.dial(number);
  }

  /** Only addresses of web pages are opened, wherever they come from. */
  openWebsite(url: string): void {
    if (isWebPage(url)) this.pages.open(url);
  }
}

export const isWebPage = (url: string): boolean => /^https?:$/.test(URL.parse(url, location.href)?.protocol ?? '');
