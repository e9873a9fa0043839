import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { ApplicationConfig, provideAppInitializer, provideZoneChangeDetection } from '@angular/core';
import { initialize } from '@ionic/core/components';
import { provideUIRouter } from '@uirouter/angular';
import type { UIRouter, UrlRuleHandlerFn } from '@uirouter/core';
import { Platform } from '../platform/platform';
import { states } from './app.states';
import { interceptors } from './core/http/interceptors';

/** For an address that no screen has. The address bar keeps it: the application stays in one entry of the browser's history. */
const toLogin: UrlRuleHandlerFn = (_match, _url, router) => void router?.stateService.go('login', {}, { location: false });

/** The application begins with the login, whatever address the page was opened with. `ScreenLoop` listens to later ones. */
const ignoreAddress = (router: UIRouter): void => router.urlService.deferIntercept();

/** Ionic's own provider would bring its router and its other overlays into the first download. */
function startIonic(): void {
  document.documentElement.classList.add('ion-ce');
  initialize({ mode: 'md', swipeBackEnabled: false, hardwareBackButton: true, innerHTMLTemplatesEnabled: true });
}

export const appConfig = (platform: Platform): ApplicationConfig => ({
  providers: [
    provideZoneChangeDetection({ eventCoalescing: true }),
    provideHttpClient(withInterceptors(interceptors)),
    provideAppInitializer(startIonic),
    provideUIRouter({ useHash: true, states, otherwise: toLogin, config: ignoreAddress }),
    { provide: Platform, useValue: platform },
  ],
});
