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

export function isWebPage(url: string): boolean {
  try {
    return /^https?:$/.test(new URL(url, location.href).protocol);
  } catch {
    return false;
  }
}
