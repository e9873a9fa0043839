import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { ApplicationConfig, provideZoneChangeDetection } from '@angular/core';
import { provideIonicAngular } from '@ionic/angular';
import { provideUIRouter } from '@uirouter/angular';
import { BrowserPlatform } from '../platform/browser.platform';
import { Platform } from '../platform/platform';
import { states } from './app.states';
import { interceptors } from './core/http/interceptors';

export const appConfig: ApplicationConfig = {
  providers: [
    provideZoneChangeDetection({ eventCoalescing: true }),
    provideHttpClient(withInterceptors(interceptors)),
    provideIonicAngular({ mode: 'md', swipeBackEnabled: false, hardwareBackButton: true, innerHTMLTemplatesEnabled: true }),
    provideUIRouter({ useHash: true, states, otherwise: '/login', deferInitialRender: true }),
    { provide: Platform, useClass: BrowserPlatform },
  ],
};
