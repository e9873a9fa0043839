import { CameraPreview } from '@capacitor-community/camera-preview';
import { FirebaseMessaging } from '@capacitor-firebase/messaging';
import { App } from '@capacitor/app';
import { AppLauncher } from '@capacitor/app-launcher';
import { Browser } from '@capacitor/browser';
import { CameraErrorCode, Camera as PhoneCamera } from '@capacitor/camera';
import { Clipboard } from '@capacitor/clipboard';
import { Capacitor } from '@capacitor/core';
import { Device } from '@capacitor/device';
import { Geolocation } from '@capacitor/geolocation';
import { Keyboard } from '@capacitor/keyboard';
import { Network as PhoneNetwork } from '@capacitor/network';
import { ScreenReader } from '@capacitor/screen-reader';
import { SplashScreen } from '@capacitor/splash-screen';
import { StatusBar } from '@capacitor/status-bar';
import { choosePicture } from './choose-picture';
import { heard } from './heard';
import { WebKeyValueStore } from './key-value.store';
import { escaped, linkOf } from './link';
import { phoneCollector } from './phone.collector';
import { phoneContacts } from './phone.contacts';
import { openPhoneDatabase } from './phone.database';
import { phoneFiles, readBase64, readOnce, share } from './phone.files';
import { phoneIdentity, watchWebView } from './phone.identity';
import { phoneKey } from './phone.key';
import { phoneScanner } from './phone.scanner';
import { AppControl, Camera, Contact, Database, DeviceInfo, Network, Pages, PictureOptions, Platform, Position, Push } from './platform';

const launch = async (url: string) => (await AppLauncher.openUrl({ url: escaped(url) })).completed;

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
    hideSplash: () => void SplashScreen.hide(),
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
      // Android calls the signal's strength a change, too.
      void PhoneNetwork.addListener('networkStatusChange', ({ connected }) => {
        if (connected !== online) tell((online = connected));
      });
    },
  };

  readonly pages: Pages = {
    open: async (url) => {
      if (!(await launch(url))) throw new Error('Nothing takes this address');
    },
    // An iPhone opens nothing while another application is in front.
    openLater: async (address, signal) => {
      const url = await address;
      return !url || signal.aborted || launch(url);
    },
    dial: (number) => this.pages.open(`tel:${number.replace(/\s/g, '')}`),
    openTab: (url) => Browser.open({ url: escaped(url) }),
    // Rejects where none is open.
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
    getPicture: async ({ source, quality, width, height }: PictureOptions) => {
      const options = { quality, targetWidth: width, targetHeight: height };
      try {
        if (source === 'camera') return await readOnce((await PhoneCamera.takePhoto(options)).uri!);
        return await readBase64((await PhoneCamera.chooseFromGallery({ ...options, limit: 1 })).results[0].uri!);
      } catch (failure) {
        const { TakePhotoCancelled, ChooseMediaCancelled } = CameraErrorCode;
        if ([TakePhotoCancelled, ChooseMediaCancelled].includes((failure as { code: CameraErrorCode }).code)) return '';
        throw failure;
      }
    },
    // An iPhone's album hands a picture over as a JPEG of a size that can be sent.
    choosePicture: async () => {
      if (this.isAndroid) return choosePicture();
      const base64 = await this.camera.getPicture({ source: 'album', quality: 50 }).catch(() => undefined);
      return base64 ? new Blob([Uint8Array.from(atob(base64), (byte) => byte.charCodeAt(0))], { type: 'image/jpeg' }) : undefined;
    },
    startPreview: () => CameraPreview.start({ position: 'rear', toBack: true, disableAudio: true, width: innerWidth, height: innerHeight }),
    stopPreview: () => void CameraPreview.stop().catch(() => undefined),
    capturePreview: async (options) => (await CameraPreview.capture(options)).value,
  };

  constructor() {
    super();
    // The phone's frame lays over the document's own an `addEventListener` from before zone.js: no screen would follow what it calls.
    delete (document as Partial<Document>).addEventListener;
    // That one also had told Android that somebody listens. Otherwise the back button would lead through the page's history.
    if (this.isAndroid) void App.addListener('backButton', () => undefined);
  }

  async device(): Promise<DeviceInfo> {
    const [{ identifier }, info] = await Promise.all([Device.getId(), Device.getInfo()]);
    const { model, manufacturer, osVersion, isVirtual } = info;
    // Phones no longer tell their serial number: their identifier stands in for it.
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
