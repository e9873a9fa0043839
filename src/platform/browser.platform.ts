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
import { browserKey, isStored, openBrowserDatabase } from './browser.database';
import { choosePicture, choosePictureAsJpeg } from './choose-picture';
import { isReplaced } from './browser.build';
import { browserIdentity } from './browser.identity';
import { openLater, watchWindow } from './browser.pages';
import { WebKeyValueStore } from './key-value.store';

declare global {
  interface Window {
    /** `npm start` and the browser tests put in what a desktop lacks, before the application starts. The production page sets none. */
    standIns?: (platform: Platform) => void;
  }
}

/** The browser build: what a browser can't do is refused or answered as "not there". */
export class BrowserPlatform extends Platform {
  readonly isNative = false;
  // An iPad calls itself a Mac, and alone among them has a touch screen.
  readonly isIOS = /iPhone|iPad|iPod/.test(navigator.userAgent) || (/Mac/.test(navigator.userAgent) && navigator.maxTouchPoints > 1);
  readonly isAndroid = /Android/.test(navigator.userAgent);
  override readonly startAddress = location.hash.slice(1);
  readonly storage = new WebKeyValueStore('localStorage');
  readonly plainStorage = new WebKeyValueStore('localStorage', '');
  readonly session = new WebKeyValueStore('sessionStorage');

  readonly app: AppControl = {
    exit: () => history.go(-3),
    isReplaced,
    loadAnew: () => location.reload(),
    onPause: () => undefined,
    onResume: (handler) => {
      const listener = () => document.visibilityState === 'visible' && handler();
      document.addEventListener('visibilitychange', listener);
      return () => document.removeEventListener('visibilitychange', listener);
    },
    onLink: () => undefined,
    hideSplash: () => undefined,
    styleStatusBar: () => undefined,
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
    open: (url) => void open(url, '_blank', 'noopener'),
    openLater,
    dial: (number) => void open(`tel:${number}`, '_self'),
    openTab: async (url) => void open(url, '_blank', 'noopener'),
    closeTab: () => undefined,
    watch: watchWindow,
    share: async (text, title) => {
      if (!navigator.share) return notHere();
      await navigator.share({ text, title }).catch((failure: Error) => {
        // Closed by the customer, or open already.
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
    // Offline the login fails for want of the bank, and says so; not for want of this.
    const bowser = await import('bowser').catch(() => undefined);
    const { name = '', version = '' } = bowser?.default.getParser(navigator.userAgent).getOS() ?? {};
    return { platform: name, version };
  }

  position(options: { maximumAge: number; timeout: number }): Promise<Position> {
    return new Promise((resolve, reject) => {
      // The browser's own time runs only once the customer has answered whether it may tell.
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

  openDatabase(name: string): Promise<Database> {
    return openBrowserDatabase(name);
  }

  contacts(): Promise<Contact[]> {
    return Promise.resolve([]);
  }

  deviceKey(): Promise<CryptoKey> {
    return browserKey();
  }

  override mayHaveDatabase(name: string): Promise<boolean> {
    return isStored(name);
  }
}

/**
 * The application lives in one entry of the browser's history. Behind it lie two that the browser's back button leads to, the
 * second for a press that is faster than the way back: each press counts as one of the phone's. They are made at the first
 * tap or key, because browsers skip those that a page makes by itself.
 */
function catchBackButton(): void {
  // After a reload they are there already.
  let place = history.state?.atras ?? 2;
  if (place === 2) {
    // Without the screen's address that the page may have been opened with: the application begins with the login.
    history.replaceState({ atras: 2 }, '', location.pathname + location.search);
    const make = () => {
      for (const type of TAPS) removeEventListener(type, make, { capture: true });
      history.pushState({ atras: 1 }, '');
      history.pushState({ atras: 0 }, '');
      place = 0;
    };
    for (const type of TAPS) addEventListener(type, make, { capture: true });
  }
  let pressed = false;
  const listener = (event: PopStateEvent) => {
    const atras = event.state?.atras;
    if (atras === undefined) return;
    // The router would take it for a change of address.
    event.stopImmediatePropagation();
    pressed ||= atras > place;
    place = atras;
    if (atras) history.go(atras);
    else if (pressed) {
      pressed = false;
      document.dispatchEvent(new Event('backbutton'));
    }
  };
  addEventListener('popstate', listener, { capture: true });
}

/**
 * Who comes back from another site may be the next person at this computer, and the browser would show the page as it was
 * left: it is emptied, and begins anew.
 */
function forgetWhoLeaves(): void {
  addEventListener('pagehide', ({ persisted }) => persisted && (document.body.hidden = true));
  addEventListener('pageshow', ({ persisted }) => persisted && location.reload());
}

/** What browsers take for the customer's doing. */
const TAPS = ['click', 'keydown'];

const notHere = () => Promise.reject<never>(new Error('Not available in the browser'));
