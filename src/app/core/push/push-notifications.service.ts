import { Injectable, inject } from '@angular/core';
import { Platform, PushMessage } from '../../../platform/platform';

@Injectable({ providedIn: 'root' })
export class PushNotificationsService {
  private readonly push = inject(Platform).push;

  /** The device's push token, once it is known; login sends it. */
  tokenFB?: string;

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
