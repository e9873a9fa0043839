import { SecureStoragePlugin } from 'capacitor-secure-storage-plugin';

const KEY = 'device-key';
const PROBE = 'probe';

/** Its bytes lie in Android's keystore or the iOS keychain. */
export async function phoneKey(): Promise<CryptoKey> {
  // Asked by name: a read that fails for a moment must not be taken for a missing key, and replace it.
  if (!(await SecureStoragePlugin.keys()).value.includes(KEY) || (await isLost())) {
    await SecureStoragePlugin.set({ key: KEY, value: btoa(String.fromCharCode(...crypto.getRandomValues(new Uint8Array(32)))) });
  }
  const bytes = Uint8Array.from(atob((await SecureStoragePlugin.get({ key: KEY })).value), (byte) => byte.charCodeAt(0));
  return crypto.subtle.importKey('raw', bytes, 'AES-GCM', false, ['encrypt', 'decrypt']);
}

/** Android may lose what it has sealed the key with: then it reads what it seals now, and still not the key. */
async function isLost(): Promise<boolean> {
  if (await canRead(KEY)) return false;
  await SecureStoragePlugin.set({ key: PROBE, value: PROBE });
  return (await canRead(PROBE)) && !(await canRead(KEY));
}

const canRead = (key: string) =>
  SecureStoragePlugin.get({ key }).then(
    () => true,
    () => false,
  );
