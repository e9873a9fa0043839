import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';

/** How long a code is valid, in milliseconds. */
const STEP = 40_000;

/** The clock of the token server. The delta is how far this device's clock runs ahead of it, as number or as text. */
const serverTime = (delta: number | string) => Date.now() - Number(delta);

/** The number of the current step. */
export const totpStep = (delta: number | string): number => Math.floor(serverTime(delta) / STEP);

/** The six digits of the current step. */
export const genTotp = (seed: string, delta: number | string): string => hotp(utf8ToBytes(seed), totpStep(delta));

/** The milliseconds left in the current step. */
export const getTotpTtl = (delta: number | string): number => STEP - (serverTime(delta) % STEP);

/** RFC 4226, with six digits. */
export function hotp(key: Uint8Array, counter: number): string {
  const message = new DataView(new ArrayBuffer(8));
  message.setBigUint64(0, BigInt(counter));
  const mac = hmac(sha1, key, new Uint8Array(message.buffer));
  const truncated = new DataView(mac.buffer).getUint32(mac[19] & 0xf) & 0x7fffffff;
  return String(truncated % 1_000_000).padStart(6, '0');
}
