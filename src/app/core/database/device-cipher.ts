import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { inTime } from '../in-time';

const MARK = 'aes-gcm:';
const IV_BYTES = 12;
const KEY_LIMIT = 5000;

export const isEncrypted = (stored: string): boolean => stored.startsWith(MARK);

/** Encrypts texts with the device's own key. */
@Injectable({ providedIn: 'root' })
export class DeviceCipher {
  private readonly platform = inject(Platform);
  private key?: Promise<CryptoKey>;

  async encrypt(text: string): Promise<string> {
    const iv = crypto.getRandomValues(new Uint8Array(IV_BYTES));
    const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await this.deviceKey(), new TextEncoder().encode(text));
    return MARK + btoa(String.fromCharCode(...iv, ...new Uint8Array(sealed)));
  }

  /** `undefined` if the text can't be decrypted, for example because the device has lost its old key. */
  async decrypt(stored: string): Promise<string | undefined> {
    try {
      const bytes = Uint8Array.from(atob(stored.slice(MARK.length)), (byte) => byte.charCodeAt(0));
      const iv = bytes.slice(0, IV_BYTES);
      return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await this.deviceKey(), bytes.slice(IV_BYTES)));
    } catch {
      return undefined;
    }
  }

  /** Like `decrypt`, but also accepts a text that an older version stored without encryption. */
  async read(stored: string): Promise<string | undefined> {
    return isEncrypted(stored) ? this.decrypt(stored) : stored;
  }

  private deviceKey(): Promise<CryptoKey> {
    return (this.key ??= inTime(this.platform.deviceKey(), KEY_LIMIT).catch((failure) => {
      this.key = undefined;
      throw failure;
    }));
  }
}
