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

/** UI-Router ignores the page's address. `TypedAddress` chooses the first screen, and handles addresses typed later. */
const ignoreAddress = (router: UIRouter): void => router.urlService.deferIntercept();

/** Starts Ionic without its own provider, which would add its router and its other overlays to the first download. */
function startIonic(): void {
  document.documentElement.classList.add('ion-ce');
  const animated = !matchMedia('(prefers-reduced-motion: reduce)').matches;
  // Ionic calls the handlers of an alert's buttons through this function.
  const _zoneGate = heard((tap: () => unknown) => tap());
  initialize({ mode: 'md', animated, swipeBackEnabled: false, hardwareBackButton: true, innerHTMLTemplatesEnabled: true, _zoneGate });
}

/**
 * Sends GET requests with `XMLHttpRequest`, and all others with the `fetch` of `phone.requests.ts`, which undoes Capacitor's
 * changes to their answers.
 */
function phoneBackend(): HttpBackend {
  const [reads, others] = [inject(HttpXhrBackend), inject(FetchBackend)];
  // An older iPhone doesn't send a request whose URL contains a space or an accent, as the names of some pictures do.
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
