import { bootstrapApplication } from '@angular/platform-browser';
import { AppComponent } from './app/app.component';
import { appConfig } from './app/app.config';
import { BrowserPlatform } from './platform/browser.platform';
import type { Platform } from './platform/platform';

/** Only a phone loads the plug-ins and their library. The installed application defines `Capacitor` before any script runs. */
async function platform(): Promise<Platform> {
  if (!('Capacitor' in window)) return new BrowserPlatform();
  const { PhonePlatform } = await import('./platform/phone.platform');
  return new PhonePlatform();
}

void platform().then((platform) => bootstrapApplication(AppComponent, appConfig(platform)));
