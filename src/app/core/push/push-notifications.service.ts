import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { CONST_CORE } from '../config/const-core';
import { logFailure } from '../log';
import { MediaService } from '../media/media.service';

@Injectable({ providedIn: 'root' })
export class PushNotificationsService {
  private readonly push = inject(Platform).push;
  private readonly media = inject(MediaService);

  /** The device's push token, once it is known; login sends it. */
  tokenFB?: string;

  /** No failure of it matters to the customer. */
  start(): void {
    this.push.getToken().then(
      (token) => (this.tokenFB = token),
      (failure) => logFailure('Push token', failure),
    );
    this.push.requestPermission().then(
      () => this.push.onBackgroundMessage(({ url }) => this.media.openWebsite(url ?? CONST_CORE.urlBeneficios)),
      (failure) => logFailure('Push permission', failure),
    );
  }
}
