/*
 * Keeps the device's push token at hand and passes the other push calls on to the platform.
 * `start` runs two independent paths: one for the token, and one that asks for permission and then
 * opens a website for background messages.
 */
import { Injectable, inject } from '@angular/core';
import { Platform, PushMessage } from '../../../platform/platform';
import { CONST_CORE } from '../config/const-core';
import { logFailure } from '../log';
import { MediaService } from '../media/media.service';

@Injectable({ providedIn: 'root' })
export class PushNotificationsService {
  private readonly push = inject(Platform).push;
  private readonly media = inject(MediaService);

  /** The device's push token, once it is known; login sends it. */
  tokenFB?: string;

  /** Failures are only logged, because they don't matter to the customer. */
  start(): void {
    // This handler and `getToken` write the same field, so the token that comes last wins.
    this.push.onToken((token) => (this.tokenFB = token));
    this.getToken().catch((failure) => logFailure('Push token', failure));
    // If permission is refused, no handler is registered. A message without `url` opens
    // `urlBeneficios`.
    this.requestPermission().then(
      () => this.onBackgroundMessage(({ url }) => this.media.openWebsite(url ?? CONST_CORE.urlBeneficios)),
      (failure) => logFailure('Push permission', failure),
    );
  }

  async getToken(): Promise<string> {
    return (this.tokenFB = await this.push.getToken());
  }

  requestPermission(): Promise<void> {
    return this.push.requestPermission();
  }

  onMessage(handler: (message: PushMessage) => void): void {
    this.push.onMessage(handler);
  }

  onBackgroundMessage(handler: (message: PushMessage) => void): void {
    this.push.onBackgroundMessage(handler);
  }

  subscribe(topic: string): Promise<void> {
    return this.push.subscribe(topic);
  }
}
