/*
 * Stands in for a device in tests, without hardware or plug-ins. `recorder` builds most groups of
 * functions from lists of names: a call is noted in `calls`, its result is looked up in `answers`
 * under the same "group.name", and listeners land in `fire`, from where a test triggers them.
 * Storage and databases really work, but live in memory and belong to one instance.
 */
import initSqlJs from 'sql.js';
import { Contact, Database, DeviceInfo, KeyValueStore, Platform, Position, ScannerStatus } from './platform';
import { sqlite } from './sqlite';

/**
 * Keeps JSON text instead of the values, so each `get` returns a fresh copy, and changing an
 * object after `set` doesn't change what is stored.
 */
class MemoryStore implements KeyValueStore {
  readonly entries = new Map<string, string>();
  get<T>(key: string): T | null {
    const text = this.entries.get(key);
    return text === undefined ? null : (JSON.parse(text) as T);
  }
  set(key: string, value: unknown): void {
    // `JSON.stringify(undefined)` gives no text, which `get` couldn't parse; `undefined` is
    // therefore stored as null.
    this.entries.set(key, JSON.stringify(value ?? null));
  }
  remove(key: string): void {
    this.entries.delete(key);
  }
}

/**
 * Each call creates a separate, empty database; `openDatabase` is what makes callers share one.
 */
async function memoryDatabase(): Promise<Database> {
  const engine = new (await initSqlJs()).Database();
  return sqlite(async (action) => action(engine));
}

/**
 * For tests; a browser by default. Records most calls in `calls` as [name, ...arguments]; `answers` sets the answers, and
 * `fire` triggers the device's events.
 */
export class FakePlatform extends Platform {
  readonly calls: unknown[][] = [];
  isNative = false;
  isIOS = false;
  isAndroid = false;
  online = true;
  readonly storage = new MemoryStore();
  readonly plainStorage = new MemoryStore();
  readonly session = new MemoryStore();
  /**
   * An entry exists only after the application has registered its listener. A second registration
   * under the same name replaces the first.
   */
  readonly fire: Record<string, (...values: never[]) => void> = {};
  readonly databases = new Map<string, Promise<Database>>();
  /** The answer of each method, by its name; an `Error` is thrown. */
  readonly answers: Record<string, unknown> = {
    device: { platform: 'Linux', version: '6' } satisfies DeviceInfo,
    position: { latitude: -34.6, longitude: -58.4 } satisfies Position,
    contacts: [] satisfies Contact[],
    'collector.getState': 'webView',
    'push.getToken': 'push-token',
    'scanner.getStatus': { authorized: true, canOpenSettings: true } satisfies ScannerStatus,
    'files.download': 'file:///datos/archivo.pdf',
    'files.write': 'file:///datos/archivo',
    'app.screenReaderRunning': false,
    'identity.cameraPermitted': true,
    'identity.captureDocument': { bufferBase64: 'documento' },
    'identity.captureFace': { bufferBase64: 'plantilla', framePreview: { bufferBase64: 'rostro' } },
  };

  readonly app = this.recorder(
    'app',
    ['exit', 'loadAnew', 'hideSplash', 'openSettings'],
    ['needsReload', 'screenReaderRunning'],
    ['onPause', 'onResume', 'onLink', 'onKeyboard'],
  ) as Platform['app'];
  readonly network = {
    isOnline: () => this.online,
    onChange: (handler: (online: boolean) => void) => {
      // Updates `online` before calling the handler, so `isOnline` already agrees with the event
      // while the handler runs.
      this.fire['network.onChange'] = (online: boolean) => handler((this.online = online));
    },
  };
  /**
   * Must be initialised before `pages`, which copies these functions and calls them from its own
   * versions.
   */
  private readonly noted = this.recorder('pages', ['closeTab'], ['open', 'dial', 'openTab', 'share', 'watch']) as Platform['pages'];
  readonly pages: Platform['pages'] = {
    ...this.noted,
    // `openLater` and `watch` are recorded when their address has arrived. The name recorded for `openLater` is `pages.open`.
    openLater: async (address) => {
      const url = await address;
      if (url) await this.noted.open(url);
      // Only an explicit false reports a blocked window; without an answer the result is true,
      // also when no address came.
      return this.answers['pages.openLater'] !== false;
    },
    watch: async (address, ends, signal) => {
      const url = await address;
      // Records the address that arrived, not the promise. `ends` is never called here: the result
      // is whatever `answers` holds for "pages.watch".
      return url ? this.noted.watch(url as never, ends, signal) : undefined;
    },
  };
  readonly files = this.recorder('files', ['save'], ['download', 'write', 'open', 'share']) as Platform['files'];
  readonly push = this.recorder(
    'push',
    [],
    ['getToken', 'requestPermission', 'subscribe'],
    ['onToken', 'onMessage', 'onBackgroundMessage'],
  ) as Platform['push'];
  readonly camera = {
    available: true,
    ...this.recorder('camera', ['stopPreview'], ['getPicture', 'choosePicture', 'startPreview', 'capturePreview']),
  } as Platform['camera'];
  readonly identity = this.recorder(
    'identity',
    [],
    ['cameraPermitted', 'requestCamera', 'captureDocument', 'captureFace'],
  ) as Platform['identity'];
  readonly scanner = {
    available: true,
    ...this.recorder('scanner', ['destroy', 'pausePreview', 'setLight', 'useCamera'], ['prepare', 'scan', 'show', 'getStatus']),
  } as Platform['scanner'];
  readonly collector = this.recorder(
    'collector',
    [],
    ['getState', 'start', 'startNewSession', 'setCustomerBrand', 'send'],
  ) as Platform['collector'];

  device(): Promise<DeviceInfo> {
    return this.answer('device');
  }

  position(): Promise<Position> {
    return this.answer('position');
  }

  copy(text: string): Promise<void> {
    this.calls.push(['copy', text]);
    return this.answer('copy');
  }

  openDatabase(name: string): Promise<Database> {
    const database = this.databases.get(name) ?? memoryDatabase();
    // Stores the promise and not its result, so two calls at the same moment get the same
    // database.
    this.databases.set(name, database);
    return database;
  }

  contacts(): Promise<Contact[]> {
    this.calls.push(['contacts']);
    return this.answer('contacts');
  }

  /** Returns a new key at each call: the caller has to keep the first one. */
  deviceKey(): Promise<CryptoKey> {
    return crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  }

  /**
   * Returns the arguments of each call with that name, in order: after `copy('a')` and
   * `contacts()`, `called('copy')` gives [['a']].
   */
  called(name: string): unknown[][] {
    return this.calls.filter(([called]) => called === name).map(([, ...given]) => given);
  }

  /**
   * Builds a group from three kinds of names: orders return nothing, questions return a promise of
   * the prepared answer, and handlers store their listener in `fire` and return a function that
   * removes it. Registering a handler isn't recorded in `calls`.
   */
  private recorder(group: string, orders: string[], questions: string[] = [], handlers: string[] = []): object {
    const order = (name: string) => [name, (...given: unknown[]) => void this.calls.push([`${group}.${name}`, ...given])];
    const question = (name: string) => [
      name,
      (...given: unknown[]) => {
        this.calls.push([`${group}.${name}`, ...given]);
        return this.answer(`${group}.${name}`);
      },
    ];
    const handler = (name: string) => [
      name,
      (listener: () => void) => {
        this.fire[`${group}.${name}`] = listener;
        return () => delete this.fire[`${group}.${name}`];
      },
    ];
    return Object.fromEntries([...orders.map(order), ...questions.map(question), ...handlers.map(handler)]);
  }

  /**
   * Being async, it turns an `Error` into a rejected promise instead of throwing at the caller. A
   * name without an entry resolves with `undefined`.
   */
  private async answer<T>(name: string): Promise<T> {
    const answer = this.answers[name];
    if (answer instanceof Error) throw answer;
    return answer as T;
  }
}
