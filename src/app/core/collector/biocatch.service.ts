/*
 * Gives the native collector's state, or "webView" in a browser. That text is not "STARTED", so
 * `contextChanger` leaves the context alone there.
 */
import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';

@Injectable({ providedIn: 'root' })
export class BiocatchService {
  private readonly platform = inject(Platform);

  async getPluginState(): Promise<string> {
    return this.platform.isNative ? this.platform.collector.getState() : 'webView';
  }

  async startBC(): Promise<{ uuid: string; error?: unknown } | undefined> {
    return undefined;
  }

  async startNewSession(): Promise<string | undefined> {
    return undefined;
  }

  changeContext(nombre: string): void {
    void nombre;
  }
}
