import { SecureStoragePlugin } from 'capacitor-secure-storage-plugin';

const KEY = 'device-key';
const PROBE = 'probe';

/** The key's bytes are stored in the iOS keychain, or on Android encrypted with a key from its keystore. */
export async function phoneKey(): Promise<CryptoKey> {
  // Look for the key's name instead of reading the key: a temporary read error must not replace it by a new one.
  if (!(await SecureStoragePlugin.keys()).value.includes(KEY) || (await isLost())) {
    await SecureStoragePlugin.set({ key: KEY, value: btoa(String.fromCharCode(...crypto.getRandomValues(new Uint8Array(32)))) });
  }
  const bytes = Uint8Array.from(atob((await SecureStoragePlugin.get({ key: KEY })).value), (byte) => byte.charCodeAt(0));
  return crypto.subtle.importKey('raw', bytes, 'AES-GCM', false, ['encrypt', 'decrypt']);
}

/** Android may lose the key that encrypts this storage. Then new values are readable, but the stored device key is not. */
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
