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
    if (/^https?:\/\//i.test(new URL(url, location.href).href)) this.pages.open(url);
  }
}
