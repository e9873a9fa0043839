/**
 * The one door to everything that the device offers. The application knows this class only; the phone, the browser
 * and the tests each have their own.
 */
export abstract class Platform {
  abstract readonly isNative: boolean;
  /** The phone in the customer's hand, whether the application is installed there or not. */
  abstract readonly isIOS: boolean;
  abstract readonly isAndroid: boolean;

  get installedOn(): 'android' | 'ios' | undefined {
    if (!this.isNative) return undefined;
    return this.isAndroid ? 'android' : 'ios';
  }

  /** Of a screen, where a browser was opened with one. */
  readonly startAddress?: string;

  /** Survives restarts; every key carries the application's prefix. */
  abstract readonly storage: KeyValueStore;
  /** For the few keys that older versions stored without it. */
  abstract readonly plainStorage: KeyValueStore;
  /** Gone when the run ends. */
  abstract readonly session: KeyValueStore;

  abstract readonly app: AppControl;
  abstract readonly network: Network;
  abstract readonly pages: Pages;
  abstract readonly files: Files;
  abstract readonly push: Push;
  abstract readonly camera: Camera;
  abstract readonly identity: IdentityCapture;
  abstract readonly scanner: Scanner;
  abstract readonly collector: Collector;

  abstract device(): Promise<DeviceInfo>;
  /** Rejects when the device gives none within the time. */
  abstract position(options: { maximumAge: number; timeout: number }): Promise<Position>;
  /** Puts a text on the clipboard. */
  abstract copy(text: string): Promise<void>;
  abstract openDatabase(name: string): Promise<Database>;
  /** The address book; the device may ask the customer first. Rejects with a `ContactsError`. */
  abstract contacts(): Promise<Contact[]>;
  /** For AES-GCM. Made at the first call and kept apart from what it protects; it never leaves the device. */
  abstract deviceKey(): Promise<CryptoKey>;

  /** False where it is known that the database was never stored, and opening it would be a download. */
  mayHaveDatabase?(name: string): Promise<boolean>;
}

export interface KeyValueStore {
  get<T>(key: string): T | null;
  set(key: string, value: unknown): void;
  remove(key: string): void;
}

export interface DeviceInfo {
  uuid?: string;
  serial?: string;
  model?: string;
  manufacturer?: string;
  platform: string;
  version: string;
  isVirtual?: boolean;
}

export interface Position {
  latitude: number;
  longitude: number;
}

export interface Contact {
  displayName?: string;
  phoneNumbers: string[];
}

export interface ContactsError {
  cause: 'denied' | 'timeout' | 'io' | 'unsupported' | 'pending' | 'unknown';
}

/** An address in its parts: the path begins with "/", the query is taken apart. */
export interface Link {
  host: string;
  path: string;
  params: Record<string, string>;
}

export interface AppControl {
  exit(): void;
  /** Whether a part of the application that did not come never will, as under a new build: then only `loadAnew` helps. */
  needsReload(failure: unknown): Promise<boolean>;
  loadAnew(): void;
  onPause(handler: () => void): void;
  onResume(handler: () => void): () => void;
  /** A universal link that opened the application. */
  onLink(handler: (link: Link) => void): void;
  hideSplash(): void;
  screenReaderRunning(): Promise<boolean>;
  onKeyboard(handler: (shown: boolean) => void): void;
  openSettings(): void;
}

export interface Network {
  isOnline(): boolean;
  onChange(handler: (online: boolean) => void): void;
}

export interface Pages {
  /** Outside the application, without a handle on our window. Rejects where nothing on the device takes the address. */
  open(url: string): Promise<void>;
  /**
   * The same for a page whose address is still to come. A browser opens its window at once, which it allows at a tap only,
   * and closes it where no address comes, or the signal does. False where it was blocked.
   */
  openLater(url: Promise<string | undefined>, signal: AbortSignal): Promise<boolean>;
  /** Rejects on a device that can't call. */
  dial(number: string): Promise<void>;
  /** A page over the application: a custom tab on Android, the Safari view controller on iOS. */
  openTab(url: string): Promise<void>;
  closeTab(): void;
  /**
   * A page over the application, closed at the first address that `ends` it, which is the answer. There is none where
   * the customer closes it, or the signal does, or no `url` comes. Rejects where it can't be opened. A browser opens its
   * window as for `openLater`.
   */
  watch(url: Promise<string | undefined>, ends: (address: string) => boolean, signal: AbortSignal): Promise<string | undefined>;
  /** Hands a text to another application. Rejects where the device can't; closing its sheet is no failure. */
  share(text: string, subject?: string): Promise<void>;
}

/** What went wrong with a download; code 1 means that the device refused to write the file. */
export interface DownloadError {
  code?: number;
  /** Of the bank's answer, where there was one. */
  status?: number;
  mensaje?: string;
}

export interface Files {
  /** Into the application's directory; gives the local path. */
  download(url: string, name: string, headers: Record<string, string>): Promise<string>;
  write(name: string, body: Blob): Promise<string>;
  open(path: string, type: string): Promise<void>;
  share(path: string): Promise<void>;
  /** Browser only: the browser saves the file itself. */
  save(name: string, body: Blob): void;
}

export interface PushMessage {
  url?: string;
}

export interface Push {
  getToken(): Promise<string>;
  /** It may come later than it can be asked for, and change. */
  onToken(handler: (token: string) => void): void;
  /** Rejects where the customer wants no notices. */
  requestPermission(): Promise<void>;
  onMessage(handler: (message: PushMessage) => void): void;
  onBackgroundMessage(handler: (message: PushMessage) => void): void;
  subscribe(topic: string): Promise<void>;
}

export interface PictureOptions {
  source: 'camera' | 'album';
  quality?: number;
  width?: number;
  height?: number;
}

export interface Camera {
  readonly available: boolean;
  /** A JPEG as Base64 text, empty when none was taken. Rejects where none can be. */
  getPicture(options: PictureOptions): Promise<string>;
  /** One of the device's pictures: from an iPhone a JPEG that can be sent, else as it is. Nothing when none was chosen. */
  choosePicture(): Promise<Blob | undefined>;
  /** Fills the window with what the back camera sees, behind the page. */
  startPreview(): Promise<void>;
  stopPreview(): void;
  capturePreview(options: Omit<PictureOptions, 'source'>): Promise<string>;
}

export interface DocumentCapture {
  bufferBase64: string;
}

export interface FaceCapture {
  bufferBase64: string;
  framePreview: { bufferBase64: string };
}

/** Only a capture that was begun and did not succeed has a `status`: one without a camera has none. */
export interface CaptureFailure {
  status?: string;
}

/** What the bank checks somebody's identity by. Always from the camera, never from a file. */
export interface IdentityCapture {
  cameraPermitted(): Promise<boolean>;
  requestCamera(): Promise<void>;
  /** Both reject with a `CaptureFailure`. */
  captureDocument(signal: AbortSignal): Promise<DocumentCapture>;
  captureFace(signal: AbortSignal): Promise<FaceCapture>;
}

export interface ScannerStatus {
  authorized: boolean;
  canOpenSettings: boolean;
  canChangeCamera?: boolean;
  canEnableLight?: boolean;
  lightEnabled?: boolean;
}

export interface Scanner {
  readonly available: boolean;
  prepare(): Promise<boolean>;
  scan(): Promise<string>;
  show(): Promise<void>;
  getStatus(): Promise<ScannerStatus>;
  destroy(): void;
  pausePreview(): void;
  setLight(on: boolean): void;
  useCamera(which: 'front' | 'back'): void;
}

/** The native half of the fraud-detection collector. */
export interface Collector {
  getState(): Promise<string>;
  start(settings: { serverURL: string; customerID: string; sessionId: string; logServerURL: string }): Promise<void>;
  startNewSession(sessionId: string): Promise<void>;
  setCustomerBrand(brand: string): Promise<void>;
  send(command: 'updateCustomerSessionId' | 'pause' | 'resume' | 'stop', value?: string): Promise<void>;
}

export type SqlValue = string | number | null;

export interface ResultSet {
  rows: Record<string, SqlValue>[];
  rowsAffected: number;
}

export interface Statement {
  sql: string;
  params?: SqlValue[];
}

/** One SQL database of the SQLite dialect. */
export interface Database {
  query(sql: string, params?: SqlValue[]): Promise<ResultSet>;
  /** All statements or none. */
  transaction(statements: Statement[]): Promise<void>;
}
