/**
 * Access to everything that the device offers. The phone, the browser and the tests have their own implementations, which the
 * application doesn't know.
 */
export abstract class Platform {
  abstract readonly isNative: boolean;
  /** Whether the device is an iPhone or iPad, also when the application runs in its browser. */
  abstract readonly isIOS: boolean;
  abstract readonly isAndroid: boolean;

  get installedOn(): 'android' | 'ios' | undefined {
    if (!this.isNative) return undefined;
    return this.isAndroid ? 'android' : 'ios';
  }

  /** Browser only: the part after `#` of the address with which the page was opened. */
  readonly startAddress?: string;

  /** Survives restarts; every key carries the application's prefix. */
  abstract readonly storage: KeyValueStore;
  /** For the few keys that older versions stored without the prefix. */
  abstract readonly plainStorage: KeyValueStore;
  /** Cleared when the application closes. */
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
  /** Rejects if the device gives no position within `timeout`. */
  abstract position(options: { maximumAge: number; timeout: number }): Promise<Position>;
  /** Puts a text on the clipboard. */
  abstract copy(text: string): Promise<void>;
  abstract openDatabase(name: string): Promise<Database>;
  /** The address book; the device may ask the customer first. Rejects with a `ContactsError`. */
  abstract contacts(): Promise<Contact[]>;
  /** An AES-GCM key that belongs to this device. It is created at the first call, and again if the device has lost it. */
  abstract deviceKey(): Promise<CryptoKey>;

  /** Returns false if the database was never stored: opening it would download SQLite for nothing. */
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

/** The parts of a URL. `path` begins with "/", `params` is the query. */
export interface Link {
  host: string;
  path: string;
  params: Record<string, string>;
}

export interface AppControl {
  exit(): void;
  /** Whether only `loadAnew` helps after a failed download of code, such as after a new build. */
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
  /** Opens a page outside the application, which gets no access to our window. On a phone, rejects if nothing opens the address. */
  open(url: string): Promise<void>;
  /**
   * Like `open`, for an address that is still being requested; nothing opens if none comes or `signal` aborts. Returns false
   * if the browser blocked the window or the phone could not open the address.
   */
  openLater(url: Promise<string | undefined>, signal: AbortSignal): Promise<boolean>;
  /** On a phone, rejects if the device can't call. A browser doesn't report it. */
  dial(number: string): Promise<void>;
  /** A page over the application: a custom tab on Android, the Safari view controller on iOS. */
  openTab(url: string): Promise<void>;
  closeTab(): void;
  /**
   * Shows a page over the application until `ends` accepts its address, and returns that address. Returns `undefined` if the
   * customer closes the page, `signal` aborts or no `url` comes; rejects if the page can't be opened.
   */
  watch(url: Promise<string | undefined>, ends: (address: string) => boolean, signal: AbortSignal): Promise<string | undefined>;
  /** Shares a text with another application. Rejects if the device can't share; closing the share sheet is not a failure. */
  share(text: string, subject?: string): Promise<void>;
}

/** What went wrong with a download; code 1 means that the device refused to write the file. */
export interface DownloadError {
  code?: number;
  /** HTTP status of the bank's answer, if there was one. */
  status?: number;
  mensaje?: string;
}

export interface Files {
  /** Saves the file in the application's directory and returns its local path. */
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
  /** The token may arrive after `getToken` was called, and may change later. */
  onToken(handler: (token: string) => void): void;
  /** Rejects if the customer doesn't allow notifications. */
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
  /** A JPEG as Base64 text; empty if the customer took no picture. Rejects if taking one is impossible. */
  getPicture(options: PictureOptions): Promise<string>;
  /**
   * A picture from the device: in the iPhone application a JPEG that is small enough to send, elsewhere the original.
   * `undefined` if none was chosen.
   */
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

/** `status` is "CANCELLED" if the capture was cancelled. It is missing if the camera could not be used. */
export interface CaptureFailure {
  status?: string;
}

/** Pictures for the bank's identity check. They always come from the camera, never from a file. */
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
