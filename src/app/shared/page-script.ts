import { DestroyRef, inject } from '@angular/core';
import { SETTINGS } from '../../settings';
import { Platform } from '../../platform/platform';

/**
 * Call it while a controller is created. In the browser, it adds the script of the setting `pageScript` to the page until the
 * screen is left.
 */
export function pageScript(): void {
  if (!SETTINGS.pageScript || inject(Platform).isNative) return;
  const script = document.createElement('script');
  script.id = 'vixel-script';
  script.src = SETTINGS.pageScript;
  document.head.append(script);
  inject(DestroyRef).onDestroy(() => script.remove());
}
