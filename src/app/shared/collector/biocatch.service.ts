import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { ENV } from '../../core/config/env';
import { logFailure } from '../../core/log';
import { cdApi, loadWebCollector, markPage } from './cd-api';

const { serverURL, customerID, logServerURL, brandCode } = ENV.linkURL;
const MAX_POLLS = 60;

/** The fraud-detection collector, on phones only. It has two parts, both from a supplier: a plug-in, and a script in the page. */
@Injectable({ providedIn: 'root' })
export class BiocatchService {
  private readonly platform = inject(Platform);
  private readonly plugin = this.platform.collector;
  /** How often the plug-in's state was requested while it started. A new start continues the count. */
  private polls = 0;
  private webLoaded = false;

  /** "STARTED", "STARTING" or "STOPPED"; "webView" in the browser. */
  async getPluginState(): Promise<string> {
    return this.platform.isNative ? this.plugin.getState() : 'webView';
  }

  /** Never rejects: a failure of the plug-in is returned as `error`. */
  async startBC(): Promise<{ uuid: string; error?: unknown } | undefined> {
    if (!this.platform.isNative) return undefined;
    const uuid = crypto.randomUUID();
    markPage(uuid);
    try {
      await this.plugin.start({ serverURL, customerID, sessionId: uuid, logServerURL });
    } catch (error) {
      return { uuid, error };
    }
    this.pollLater();
    return { uuid };
  }

  async startNewSession(): Promise<string | undefined> {
    if (!this.platform.isNative) return undefined;
    const uuid = crypto.randomUUID();
    markPage();
    await this.plugin.startNewSession(uuid);
    setTimeout(() => {
      markPage(uuid);
      if (this.webLoaded) cdApi.startNewSession(uuid);
      this.introduce();
    }, 1000);
    return uuid;
  }

  /** Tells the web collector which screen the customer is on. */
  changeContext(nombre: string): void {
    if (this.webLoaded) cdApi.changeContext(nombre);
  }

  /** Calls `changeContext` if the collector runs. Returns its state, or an empty text if that can't be read. */
  async declareContext(nombre: string): Promise<string> {
    try {
      const state = await this.getPluginState();
      if (state === 'STARTED') this.changeContext(nombre);
      return state;
    } catch (failure) {
      logFailure('Collector state', failure);
      return '';
    }
  }

  updateCustomerSessionId(id: string): Promise<void> {
    return this.plugin.send('updateCustomerSessionId', id);
  }

  pause(): Promise<void> {
    return this.plugin.send('pause');
  }

  resume(): Promise<void> {
    return this.plugin.send('resume');
  }

  async stopBC(): Promise<void> {
    if (this.platform.isNative) await this.plugin.send('stop');
  }

  private pollLater(): void {
    setTimeout(async () => {
      if (++this.polls > MAX_POLLS) return;
      const state = await this.getPluginState().catch(() => undefined);
      if (state === 'STARTING') this.pollLater();
      if (state === 'STARTED') await this.startWeb();
    }, 500);
  }

  private async startWeb(): Promise<void> {
    try {
      if (!this.webLoaded) await loadWebCollector();
      this.webLoaded = true;
      this.introduce();
    } catch {
      logFailure('ERROR: Falló la carga del script');
    }
  }

  private introduce(): void {
    if (this.webLoaded) cdApi.setCustomerBrand(brandCode);
    this.plugin.setCustomerBrand(brandCode).catch((failure) => logFailure('Collector brand', failure));
    this.changeContext('login');
  }
}
