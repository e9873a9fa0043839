import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { ENV } from '../config/env';

/** Where a customer gets the application's next version, or goes on without one. */
@Injectable({ providedIn: 'root' })
export class AppUpdateService {
  private readonly platform = inject(Platform);

  updateApp(): void {
    const { urlADR, urlIOS, urlWP } = ENV.stores;
    this.platform.pages.open(this.platform.isAndroid ? urlADR : this.platform.isIOS ? urlIOS : urlWP);
  }

  goWeb(): void {
    this.platform.pages.open(ENV.urlBMWeb.url);
  }
}
