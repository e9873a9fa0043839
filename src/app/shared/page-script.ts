import { DestroyRef, inject } from '@angular/core';
import { SETTINGS } from '../../settings';
import { Platform } from '../../platform/platform';

/** For a screen's controller, while it is being built: the outside script of the browser build is in the page until the screen is left. */
export function pageScript(): void {
  if (!SETTINGS.pageScript || inject(Platform).isNative) return;
  const script = document.createElement('script');
  script.id = 'vixel-script';
  script.src = SETTINGS.pageScript;
  document.head.append(script);
  inject(DestroyRef).onDestroy(() => script.remove());
}
