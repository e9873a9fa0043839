import { FetchBackend, HttpBackend, HttpRequest, HttpXhrBackend, provideHttpClient, withInterceptors } from '@angular/common/http';
import { ApplicationConfig, ErrorHandler, inject, provideAppInitializer, provideZoneChangeDetection } from '@angular/core';
import { initialize } from '@ionic/core/components';
import { provideUIRouter } from '@uirouter/angular';
import type { UIRouter } from '@uirouter/core';
import { heard } from '../platform/heard';
import { Platform } from '../platform/platform';
import { states } from './app.states';
import { EscapedErrors } from './core/escaped-errors';
import { interceptors } from './core/http/interceptors';
import { SCREEN_HOST, STATES } from './core/navigation/state-catalog';
import { ScreenHostComponent } from './core/screen/screen-host.component';

/** The application begins with the login, whatever address the page was opened with. `TypedAddress` listens to later ones. */
const ignoreAddress = (router: UIRouter): void => router.urlService.deferIntercept();

/** Ionic's own provider would bring its router and its other overlays into the first download. */
function startIonic(): void {
  document.documentElement.classList.add('ion-ce');
  const animated = !matchMedia('(prefers-reduced-motion: reduce)').matches;
  // The buttons of an alert.
  const _zoneGate = heard((tap: () => unknown) => tap());
  initialize({ mode: 'md', animated, swipeBackEnabled: false, hardwareBackButton: true, innerHTMLTemplatesEnabled: true, _zoneGate });
}

/**
 * On a phone only `fetch` gives every answer as the bank sent it: its platform sees to that. What only reads goes as in a browser.
 * An older iPhone sends nothing to an address with a space or an accent in it, as the pictures' names have.
 */
function phoneBackend(): HttpBackend {
  const [reads, others] = [inject(HttpXhrBackend), inject(FetchBackend)];
  const encoded = (request: HttpRequest<unknown>) => request.clone({ url: new URL(request.url, location.href).href });
  return { handle: (request) => (request.method === 'GET' ? reads : others).handle(encoded(request)) };
}

export const appConfig = (platform: Platform): ApplicationConfig => ({
  providers: [
    provideZoneChangeDetection(),
    provideHttpClient(withInterceptors(interceptors)),
    platform.isNative ? [FetchBackend, { provide: HttpBackend, useFactory: phoneBackend }] : [],
    provideAppInitializer(startIonic),
    provideUIRouter({ useHash: true, config: ignoreAddress }),
    { provide: STATES, useValue: states },
    { provide: SCREEN_HOST, useValue: ScreenHostComponent },
    { provide: ErrorHandler, useClass: EscapedErrors },
    { provide: Platform, useValue: platform },
  ],
});
