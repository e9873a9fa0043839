import type { Page } from '@playwright/test';
import type { Database } from 'sql.js';
import { readFileSync } from 'node:fs';
import { android } from '../../phone/native.mjs';
import { contacts } from './contacts';
import { device } from './device';
import { files } from './files';
import { headersOf } from './headers';
import { BANK, http, loadPicture, sendNatively } from './http';
import { pages } from './pages';
import { pictures } from './pictures';
import { position } from './position';
import { scanner } from './scanner';
import { storage } from './storage';

export type System = 'android' | 'ios';

/** Replaces one method of a plug-in: returns its answer, or throws a `Refusal`. Each method has its own options. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type StandIn = (options: any) => unknown;

/** The error with which a plug-in rejects a call. Any other error in a stand-in fails the test. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code?: string,
    readonly data?: object,
  ) {
    super(message);
  }
}

interface Call {
  callbackId: string;
  pluginId: string;
  methodName: string;
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  options: any;
}

/**
 * A simulated phone: the application runs on Capacitor's own bridge script, and the stand-ins answer as the native source code
 * of the plug-ins does. Their answers enter the page outside Angular's zone, as on a real phone.
 */
export class Phone {
  /** The keys are "Plugin.method". A test may replace a stand-in. */
  readonly standIns: Record<string, StandIn> = {};
  /** What has reached the phone outside the application, such as "open …", "share …" or "copied …". */
  readonly seen: string[] = [];
  /** The styles of the status bar and of Android's navigation buttons: "DARK" means white symbols. */
  readonly bars = { StatusBar: 'DARK', NavigationBar: 'DARK' };
  /** Calls for which there is no stand-in, and errors in stand-ins. */
  readonly errors: string[] = [];
  /** The keys are the files' addresses. */
  readonly files = new Map<string, Buffer>();
  /** The keys are the databases' paths. */
  readonly databases = new Map<string, Database>();
  /** The keys are the secrets' names. A secret without a value can't be read any more, because Android has lost its encryption key. */
  readonly secrets = new Map<string, string | undefined>();
  /** The QR code in front of the camera. It is removed when the scan stops. */
  code?: string;
  /** The permissions that the customer has granted. `permits` is the customer's answer when another one is requested. */
  readonly permissions = new Set<string>();
  permits = true;
  /** Whether the application is in the foreground. */
  isActive = true;
  private online = true;
  private readonly listeners: Call[] = [];
  private readonly kept: { plugin: string; event: string; data: unknown }[] = [];

  constructor(
    readonly page: Page,
    readonly system: System,
  ) {
    for (const part of [contacts, device, files, http, pages, pictures, position, scanner, storage])
      Object.assign(this.standIns, part(this));
  }

  get isIOS(): boolean {
    return this.system === 'ios';
  }

  /** Call it before the page is opened. */
  async install(): Promise<void> {
    await this.page.exposeBinding('native', (_, call: Call) => this.receive(call));
    await this.page.addInitScript(this.frame());
    await this.page.context().route('**/_capacitor_http_interceptor_*', (route) => sendNatively(this, route));
    await this.page.context().route(`${BANK}/**`, (route) => loadPicture(this, route));
  }

  /** Sends a plug-in's event to its listeners, and returns whether there are any. With `kept`, the event waits for the first listener. */
  async tell(plugin: string, event: string, data?: unknown, { kept = false } = {}): Promise<boolean> {
    const listeners = this.listeners.filter(({ pluginId, options }) => pluginId === plugin && options.eventName === event);
    if (kept && !listeners.length) this.kept.push({ plugin, event, data });
    for (const listener of listeners) await this.answer(listener, { success: true, data });
    return listeners.length > 0;
  }

  /** Presses Android's back button. */
  async pressBack(): Promise<void> {
    if (this.isIOS) throw new Error('An iPhone has no back button');
    const listens = this.listeners.some(({ pluginId, options }) => pluginId === 'App' && options.eventName === 'backButton');
    if (!listens) return void (await this.page.goBack());
    await this.tell('App', 'backButton', { canGoBack: false });
    await this.page.evaluate(() => (window as unknown as BridgeWindow).Capacitor.triggerEvent('backbutton', 'document'));
  }

  /** Simulates a tap, outside the application, on a link that opens it. */
  async openLink(url: string): Promise<void> {
    await this.tell('App', 'appUrlOpen', { url }, { kept: true });
  }

  /** Simulates a tap on a push notification. */
  async tapNotice(data: object): Promise<void> {
    await this.tell('FirebaseMessaging', 'notificationActionPerformed', { actionId: 'tap', notification: { data } }, { kept: true });
  }

  /** Puts the application into the background. */
  async leave(): Promise<void> {
    await this.tell('App', 'pause');
    this.isActive = false;
  }

  async comeBack(): Promise<void> {
    this.isActive = true;
    await this.tell('App', 'resume');
    // On return, Android reports the connection even if it hasn't changed.
    if (!this.isIOS) await this.tellNetwork();
  }

  /**
   * Requests permissions for a plug-in, and returns whether it has them. Android pauses the application during the question,
   * and refuses undeclared permissions without a question.
   */
  async ask(...permissions: string[]): Promise<boolean> {
    if (permissions.every((name) => this.permissions.has(name))) return true;
    if (!this.isIOS) {
      if (!permissions.every((name) => android.permissions.includes(name))) return false;
      await this.tell('App', 'pause');
      // The application gets the plug-in's answer before it resumes.
      setTimeout(() => void this.comeBack());
    }
    if (this.permits) permissions.forEach((name) => this.permissions.add(name));
    return this.permits;
  }

  async setOnline(online: boolean): Promise<void> {
    await this.page.context().setOffline(!online);
    this.online = online;
    await this.tellNetwork();
  }

  private async tellNetwork(): Promise<void> {
    const { online } = this;
    await this.tell('Network', 'networkStatusChange', { connected: online, connectionType: online ? 'wifi' : 'none' });
  }

  /** Closes and restarts the application; `start` can be a tap on a link or a notification. Stored data stay on the phone. */
  async restart(start?: () => Promise<void>): Promise<void> {
    await this.page.evaluate(() => sessionStorage.clear());
    this.listeners.length = 0;
    await start?.();
    await this.page.reload();
  }

  private async receive(call: Call): Promise<void> {
    const { pluginId, methodName, options } = call;
    if (pluginId === 'Console') return;
    const name = `${pluginId}.${methodName}`;
    if (methodName === 'addListener') return this.addListener(call);
    if (methodName === 'removeListener') return this.removeListeners(({ callbackId }) => callbackId === options.callbackId);
    if (methodName === 'removeAllListeners') {
      this.removeListeners((listener) => listener.pluginId === pluginId);
      return this.answer(call, { success: true });
    }
    try {
      const standIn = this.standIns[name];
      if (!standIn) throw new Error('no stand-in knows this call');
      await this.answer(call, { success: true, data: await standIn(options) });
    } catch (failure) {
      if (!(failure instanceof Refusal)) this.errors.push(`${name}: ${String(failure)}`);
      const { message, code, data } = failure as Refusal;
      const error = { message, code, data, ...(this.isIOS && { errorMessage: message }) };
      await this.answer(call, { success: false, error });
    }
  }

  private async addListener(call: Call): Promise<void> {
    this.listeners.push(call);
    const waiting = this.kept.filter(({ plugin, event }) => plugin === call.pluginId && event === call.options.eventName);
    for (const event of waiting) {
      this.kept.splice(this.kept.indexOf(event), 1);
      await this.answer(call, { success: true, data: event.data });
    }
  }

  private removeListeners(which: (listener: Call) => boolean): void {
    this.listeners.splice(0, Infinity, ...this.listeners.filter((listener) => !which(listener)));
  }

  private async answer({ callbackId, pluginId, methodName }: Call, result: object): Promise<void> {
    const answer = { callbackId, pluginId, methodName, save: methodName === 'addListener', ...result };
    // The page may be gone by now.
    await this.page.evaluate((answer) => (window as unknown as BridgeWindow).Capacitor.fromNative(answer), answer).catch(() => undefined);
  }

  /** Returns the script that a phone runs before the page's own scripts. */
  private frame(): string {
    const bridge = {
      android: 'node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js',
      ios: 'node_modules/@capacitor/ios/Capacitor/Capacitor/assets/native-bridge.js',
    };
    const native = {
      android: `window.androidBridge = { postMessage: (call) => native(JSON.parse(call)) };
        window.CapacitorHttpAndroidInterface = { isEnabled: () => true };`,
      ios: `window.webkit = { messageHandlers: { bridge: { postMessage: (call) => native(JSON.parse(JSON.stringify(call))) } } };
        window.CapacitorNativeConfig = { httpEnabled: true };`,
    };
    return `window.WEBVIEW_SERVER_URL = location.origin;
      ${native[this.system]}
      window.Capacitor = { DEBUG: false, isLoggingEnabled: false, Plugins: {} };
      ${readFileSync(bridge[this.system], 'utf8')}
      Capacitor.PluginHeaders = ${JSON.stringify(headersOf(this.system))};
      if (window.androidBridge) for (const { name } of Capacitor.PluginHeaders)
        Capacitor.Plugins[name] = { addListener: (event, callback) => Capacitor.addListener(name, event, callback) };`;
  }
}

interface BridgeWindow {
  Capacitor: {
    fromNative(answer: object): void;
    triggerEvent(event: string, target: string): void;
  };
}
