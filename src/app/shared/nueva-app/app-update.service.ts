import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { ENV } from '../../core/config/env';
import { MediaService } from '../../core/media/media.service';

/** Opens the store page of this application or of the bank's newer one, or the web version. */
@Injectable({ providedIn: 'root' })
export class AppUpdateService {
  private readonly platform = inject(Platform);
  private readonly media = inject(MediaService);

  updateApp(): void {
    const { urlADR, urlIOS, urlWP } = ENV.stores;
    const { isAndroid, isIOS } = this.platform;
    this.media.open(isAndroid ? urlADR : isIOS ? urlIOS : urlWP);
  }

  goWeb(): void {
    this.media.open(ENV.urlBMWeb.url);
  }

  /** The store page of the bank's newer application. */
  storeApp(onAndroid = this.platform.isAndroid): void {
    const { urlADRDigital, urlIOSDigital } = ENV.stores;
    this.media.open(onAndroid ? urlADRDigital : urlIOSDigital);
  }

  /** The badge of the store that `storeApp` opens. */
  get imgStore(): string {
    return this.platform.isAndroid ? 'googlePlayNuevo.svg' : 'App-Store.svg';
  }
}
