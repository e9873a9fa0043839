import {
  AppControl,
  Camera,
  Collector,
  Contact,
  Database,
  DeviceInfo,
  Files,
  Network,
  Pages,
  Platform,
  Position,
  Push,
  Scanner,
} from './platform';
import { choosePicture, choosePictureAsJpeg } from './choose-picture';
import { needsReload } from './browser.build';
import { browserIdentity } from './browser.identity';
import { openLater, watchWindow } from './browser.pages';
import { WebKeyValueStore } from './key-value.store';

declare global {
  interface Window {
    /**
     * Set by `npm start` and the browser tests, to replace what a desktop lacks. It runs before the application starts, and
     * never in production.
     */
    standIns?: (platform: Platform) => void;
  }
}

/** The browser build: a function that needs a phone rejects, does nothing or returns a default value. */
export class BrowserPlatform extends Platform {
  readonly isNative = false;
  // An iPad identifies itself as a Mac, but a Mac has no touch screen.
  readonly isIOS = /iPhone|iPad|iPod/.test(navigator.userAgent) || (/Mac/.test(navigator.userAgent) && navigator.maxTouchPoints > 1);
  readonly isAndroid = /Android/.test(navigator.userAgent);
  override readonly startAddress = location.hash.slice(1);
  readonly storage = new WebKeyValueStore('localStorage');
  readonly plainStorage = new WebKeyValueStore('localStorage', '');
  readonly session = new WebKeyValueStore('sessionStorage');

  readonly app: AppControl = {
    exit: () => history.go(-1 - entriesBehind()),
    needsReload,
    loadAnew: () => location.reload(),
    onPause: () => undefined,
    onResume: (handler) => {
      const listener = () => document.visibilityState === 'visible' && handler();
      document.addEventListener('visibilitychange', listener);
      return () => document.removeEventListener('visibilitychange', listener);
    },
    onLink: () => undefined,
    hideSplash: () => undefined,
    screenReaderRunning: () => Promise.resolve(false),
    onKeyboard: () => undefined,
    openSettings: () => undefined,
  };

  readonly network: Network = {
    isOnline: () => navigator.onLine,
    onChange: (handler) => {
      addEventListener('online', () => handler(true));
      addEventListener('offline', () => handler(false));
    },
  };

  readonly pages: Pages = {
    open: async (url) => void open(url, '_blank', 'noopener'),
    openLater,
    dial: async (number) => void open(`tel:${number}`, '_self'),
    openTab: async (url) => void open(url, '_blank', 'noopener'),
    closeTab: () => undefined,
    watch: watchWindow,
    share: async (text, title) => {
      if (!navigator.share) return notHere();
      await navigator.share({ text, title }).catch((failure: Error) => {
        // The customer closed the share sheet, or it was already open.
        if (!['AbortError', 'InvalidStateError'].includes(failure.name)) throw failure;
      });
    },
  };

  readonly files: Files = {
    download: () => notHere(),
    write: () => notHere(),
    open: () => notHere(),
    share: () => notHere(),
    save: (name, body) => {
      const link = document.createElement('a');
      link.href = URL.createObjectURL(body);
      link.download = name;
      link.click();
      setTimeout(() => URL.revokeObjectURL(link.href), 60000);
    },
  };

  readonly push: Push = {
    getToken: () => notHere(),
    onToken: () => undefined,
    requestPermission: () => notHere(),
    onMessage: () => undefined,
    onBackgroundMessage: () => undefined,
    subscribe: () => notHere(),
  };

  readonly camera: Camera = {
    available: false,
    getPicture: choosePictureAsJpeg,
    choosePicture,
    startPreview: () => notHere(),
    stopPreview: () => undefined,
    capturePreview: () => notHere(),
  };

  readonly identity = browserIdentity;

  readonly scanner: Scanner = {
    available: false,
    prepare: () => Promise.reject(new Error('Plugins not supported for current platform')),
    scan: () => Promise.reject(new Error('Platform not supported!')),
    show: () => Promise.resolve(),
    getStatus: () => Promise.resolve({ authorized: true, canOpenSettings: true }),
    destroy: () => undefined,
    pausePreview: () => undefined,
    setLight: () => undefined,
    useCamera: () => undefined,
  };

  readonly collector: Collector = {
    getState: () => Promise.resolve('webView'),
    start: () => notHere(),
    startNewSession: () => notHere(),
    setCustomerBrand: () => notHere(),
    send: () => notHere(),
  };

  constructor() {
    super();
    catchBackButton();
    forgetWhoLeaves();
    window.standIns?.(this);
  }

  async device(): Promise<DeviceInfo> {
    // Ignore a failed download: without a connection the login fails anyway, and shows the reason.
    const bowser = await import('bowser').catch(() => undefined);
    const { name = '', version = '' } = bowser?.default.getParser(navigator.userAgent).getOS() ?? {};
    return { platform: name, version };
  }

  position(options: { maximumAge: number; timeout: number }): Promise<Position> {
    return new Promise((resolve, reject) => {
      // The browser's own `timeout` starts only after the customer has answered the permission question.
      setTimeout(reject, options.timeout, new Error('No position in time'));
      navigator.geolocation.getCurrentPosition(({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }), reject, {
        ...options,
        enableHighAccuracy: true,
      });
    });
  }

  async copy(text: string): Promise<void> {
    await navigator.clipboard.writeText(text);
  }

  async openDatabase(name: string): Promise<Database> {
    return (await database()).openBrowserDatabase(name);
  }

  contacts(): Promise<Contact[]> {
    return Promise.resolve([]);
  }

  async deviceKey(): Promise<CryptoKey> {
    return (await database()).browserKey();
  }

  override async mayHaveDatabase(name: string): Promise<boolean> {
    return (await database()).isStored(name);
  }
}

/** Downloaded only when needed, because the login screen shows without it. */
const database = () => import('./browser.database');

/** Number of history entries that the application creates. The back button can be pressed as many times without a tap in between. */
const ENTRIES = 10;
/** Number of these entries before the current one. */
const entriesBehind = (): number => history.state?.atras ?? 0;

/**
 * Makes the browser's back button work like that of a phone: going back to an earlier history entry fires `backbutton`. A
 * tap or a key creates the missing entries again, because browsers skip entries that a page creates by itself.
 */
function catchBackButton(): void {
  let place = entriesBehind();
  // Remove the part of the address after `#`: otherwise entering the same address again would not fire `hashchange`.
  if (!place) history.replaceState({ atras: 0 }, '', location.pathname + location.search);
  const fill = () => {
    while (place < ENTRIES) history.pushState({ atras: ++place }, '');
  };
  for (const type of ['click', 'keydown']) addEventListener(type, fill, { capture: true });
  const listener = (event: PopStateEvent) => {
    const atras = event.state?.atras;
    if (atras === undefined) return;
    // Other listeners don't get this event, because the address doesn't change.
    event.stopImmediatePropagation();
    const pressed = atras < place;
    place = atras;
    if (pressed) document.dispatchEvent(new Event('backbutton'));
  };
  addEventListener('popstate', listener, { capture: true });
}

/**
 * Hides the page when the customer leaves it for another site, and reloads it on return. Otherwise the browser would show it
 * again as it was, maybe to the next person at this computer.
 */
function forgetWhoLeaves(): void {
  addEventListener('pagehide', ({ persisted }) => persisted && (document.body.hidden = true));
  addEventListener('pageshow', ({ persisted }) => persisted && location.reload());
}

const notHere = () => Promise.reject<never>(new Error('Not available in the browser'));
