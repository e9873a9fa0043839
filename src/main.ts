import { bootstrapApplication } from '@angular/platform-browser';
import { Capacitor } from '@capacitor/core';
import { AppComponent } from './app/app.component';
import { appConfig } from './app/app.config';
import { BrowserPlatform } from './platform/browser.platform';
import type { Platform } from './platform/platform';

/** The phone's plug-ins are no download of the browser build's. */
async function platform(): Promise<Platform> {
  if (!Capacitor.isNativePlatform()) return new BrowserPlatform();
  const { PhonePlatform } = await import('./platform/phone.platform');
  return new PhonePlatform();
}

void platform().then((platform) => bootstrapApplication(AppComponent, appConfig(platform)));
