import { SecureStoragePlugin } from 'capacitor-secure-storage-plugin';

const key = 'device-key';

/** Its bytes lie in Android's keystore or the iOS keychain. */
export async function phoneKey(): Promise<CryptoKey> {
  // Asked by name: a read that fails for a moment must not be taken for a missing key, and replace it.
  if (!(await SecureStoragePlugin.keys()).value.includes(key)) {
    await SecureStoragePlugin.set({ key, value: btoa(String.fromCharCode(...crypto.getRandomValues(new Uint8Array(32)))) });
  }
  const bytes = Uint8Array.from(atob((await SecureStoragePlugin.get({ key })).value), (byte) => byte.charCodeAt(0));
  return crypto.subtle.importKey('raw', bytes, 'AES-GCM', false, ['encrypt', 'decrypt']);
}
