import { CameraPreview } from '@capacitor-community/camera-preview';
import { FirebaseMessaging } from '@capacitor-firebase/messaging';
import { App } from '@capacitor/app';
import { AppLauncher } from '@capacitor/app-launcher';
import { Browser } from '@capacitor/browser';
import { Clipboard } from '@capacitor/clipboard';
import { Capacitor, CapacitorException, SystemBarType, SystemBars, SystemBarsStyle } from '@capacitor/core';
import { Device } from '@capacitor/device';
import { Geolocation } from '@capacitor/geolocation';
import { Keyboard } from '@capacitor/keyboard';
import { Network as PhoneNetwork } from '@capacitor/network';
import { ScreenReader } from '@capacitor/screen-reader';
import { SplashScreen } from '@capacitor/splash-screen';
import { StatusBar } from '@capacitor/status-bar';
import { asked } from './asked';
import { choosePicture } from './choose-picture';
import { heard } from './heard';
import { WebKeyValueStore } from './key-value.store';
import { escaped, linkOf } from './link';
import { phoneCollector } from './phone.collector';
import { phoneContacts } from './phone.contacts';
import { openPhoneDatabase } from './phone.database';
import { phoneFiles, share } from './phone.files';
import { phoneIdentity, watchWebView } from './phone.identity';
import { phoneKey } from './phone.key';
import { takePicture } from './phone.pictures';
import './phone.requests';
import { phoneScanner } from './phone.scanner';
import { AppControl, Camera, Contact, Database, DeviceInfo, Network, Pages, Platform, Position, Push } from './platform';

// On iOS a plug-in error has English text in `errorMessage`, like the bank's reasons: the customer would see it.
Object.defineProperty(CapacitorException.prototype, 'errorMessage', { set: () => undefined });

/** Whether the page also lies beneath Android's own buttons, as it does since version 140 of the web view. */
const liesBeneathButtons = Number(/Chrome\/(\d+)/.exec(navigator.userAgent)?.[1]) >= 140;

const launch = async (url: string) => (await AppLauncher.openUrl({ url: escaped(url) })).completed;

/** Waits until the application is in the foreground. */
async function inFront(): Promise<void> {
  let comeBack!: () => void;
  const back = new Promise<void>((resolve) => (comeBack = resolve));
  const listener = await App.addListener('resume', () => comeBack());
  if (!(await App.getState()).isActive) await back;
  void listener.remove();
}

/** The installed application, over the plug-ins of Android and iOS. Loaded on phones only. */
export class PhonePlatform extends Platform {
  readonly isNative = true;
  readonly isIOS = Capacitor.getPlatform() === 'ios';
  readonly isAndroid = Capacitor.getPlatform() === 'android';
  readonly storage = new WebKeyValueStore('localStorage');
  readonly plainStorage = new WebKeyValueStore('localStorage', '');
  readonly session = new WebKeyValueStore('sessionStorage');
  readonly files = phoneFiles;
  readonly identity = phoneIdentity;
  readonly scanner = phoneScanner;
  readonly collector = phoneCollector;

  readonly app: AppControl = {
    exit: () => void App.exitApp(),
    needsReload: () => Promise.resolve(false),
    loadAnew: () => location.reload(),
    onPause: (handler) => void App.addListener('pause', heard(handler)),
    onResume: (handler) => {
      const listener = App.addListener('resume', heard(handler));
      return () => void listener.then(({ remove }) => remove());
    },
    onLink: (handler) => {
      const follow = heard(handler);
      void App.addListener('appUrlOpen', ({ url }) => follow(linkOf(url)));
    },
    hideSplash: () => {
      void SplashScreen.hide();
      // White navigation buttons would be invisible on the white page. Not on an iPhone, where this call would make the clock dark.
      if (this.isAndroid && liesBeneathButtons) {
        void SystemBars.setStyle({ style: SystemBarsStyle.Light, bar: SystemBarType.NavigationBar });
      }
    },
    screenReaderRunning: async () => (await ScreenReader.isEnabled()).value,
    onKeyboard: (handler) => {
      const tell = heard(handler);
      if (this.isIOS) void Keyboard.setAccessoryBarVisible({ isVisible: true });
      void Keyboard.addListener('keyboardDidShow', () => tell(true));
      void Keyboard.addListener('keyboardDidHide', () => {
        tell(false);
        void StatusBar.show();
      });
    },
    openSettings: () => void phoneScanner.openSettings(),
  };

  readonly network: Network = {
    isOnline: () => navigator.onLine,
    onChange: (handler) => {
      const tell = heard(handler);
      let online = navigator.onLine;
      // Android also reports changes of the signal strength.
      void PhoneNetwork.addListener('networkStatusChange', ({ connected }) => {
        if (connected !== online) tell((online = connected));
      });
    },
  };

  readonly pages: Pages = {
    open: async (url) => {
      if (!(await launch(url))) throw new Error('Nothing takes this address');
    },
    // If another application is in the foreground when the address arrives, an iPhone opens nothing.
    openLater: async (address, signal) => {
      const url = await address;
      return !url || signal.aborted || launch(url);
    },
    dial: (number) => this.pages.open(`tel:${number.replace(/\s/g, '')}`),
    openTab: (url) => Browser.open({ url: escaped(url) }),
    // On an iPhone, `close` rejects if no tab is open.
    closeTab: () => void Browser.close().catch(() => undefined),
    watch: watchWebView,
    share: (text, title) => share({ text, title }),
  };

  readonly push: Push = {
    getToken: async () => (await FirebaseMessaging.getToken()).token,
    onToken: (handler) => {
      const tell = heard(handler);
      void FirebaseMessaging.addListener('tokenReceived', ({ token }) => tell(token));
    },
    requestPermission: async () => {
      const { receive } = await FirebaseMessaging.requestPermissions();
      if (receive !== 'granted') throw new Error('Notices are not permitted');
    },
    onMessage: (handler) => {
      const tell = heard(handler);
      void FirebaseMessaging.addListener('notificationReceived', ({ notification }) => tell(notification.data ?? {}));
    },
    onBackgroundMessage: (handler) => {
      const tell = heard(handler);
      void FirebaseMessaging.addListener('notificationActionPerformed', ({ notification }) => tell(notification.data ?? {}));
    },
    subscribe: (topic) => FirebaseMessaging.subscribeToTopic({ topic }),
  };

  readonly camera: Camera = {
    available: true,
    getPicture: takePicture,
    // On an iPhone, the customer chooses from the album: it returns a JPEG that is small enough to send.
    choosePicture: async () => {
      if (this.isAndroid) return choosePicture();
      const base64 = await takePicture({ source: 'album', quality: 50 }).catch(() => undefined);
      return base64 ? new Blob([Uint8Array.from(atob(base64), (byte) => byte.charCodeAt(0))], { type: 'image/jpeg' }) : undefined;
    },
    // Stop the old preview first: after an interruption, such as a phone call, it may still be open but takes no pictures.
    startPreview: async () => {
      await this.stopPreview();
      await CameraPreview.start({ position: 'rear', toBack: true, disableAudio: true, width: innerWidth, height: innerHeight });
    },
    stopPreview: () => void this.stopPreview(),
    capturePreview: async ({ quality, ...size }) => {
      // An iPhone supports only the best and the worst quality.
      const picture = CameraPreview.capture({ ...size, quality: this.isIOS ? 100 : quality });
      // Android doesn't answer if the capture is interrupted.
      const late = new Promise<never>((_, reject) => setTimeout(reject, 10_000, new Error('No picture in time')));
      return (await asked(Promise.race([picture, late]))).value;
    },
  };

  constructor() {
    super();
    // Capacitor replaces `document.addEventListener` by a version from before zone.js: the screens wouldn't update after its events.
    delete (document as Partial<Document>).addEventListener;
    // Capacitor's version also told Android that there is a listener. Without one, the back button goes back in the page's history.
    if (this.isAndroid) void App.addListener('backButton', () => undefined);
  }

  /** Android closes an application that stops its camera preview in the background, so wait for the foreground. */
  private async stopPreview(): Promise<void> {
    if (this.isAndroid) await inFront();
    await CameraPreview.stop().catch(() => undefined);
  }

  async device(): Promise<DeviceInfo> {
    const [{ identifier }, info] = await Promise.all([Device.getId(), Device.getInfo()]);
    const { model, manufacturer, osVersion, isVirtual } = info;
    // Phones no longer give their serial number: use the identifier instead.
    return {
      uuid: identifier,
      serial: identifier,
      model,
      manufacturer,
      platform: this.isIOS ? 'iOS' : 'Android',
      version: osVersion,
      isVirtual,
    };
  }

  async position(options: { maximumAge: number; timeout: number }): Promise<Position> {
    const { coords } = await Geolocation.getCurrentPosition({ ...options, enableHighAccuracy: true });
    return { latitude: coords.latitude, longitude: coords.longitude };
  }

  copy(text: string): Promise<void> {
    return Clipboard.write({ string: text });
  }

  openDatabase(name: string): Promise<Database> {
    return openPhoneDatabase(name);
  }

  contacts(): Promise<Contact[]> {
    return phoneContacts();
  }

  deviceKey(): Promise<CryptoKey> {
    return phoneKey();
  }
}
