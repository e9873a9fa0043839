import { ctr } from '@noble/ciphers/aes.js';
import { bytesToHex, bytesToUtf8, concatBytes, hexToBytes, randomBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha256 } from '@noble/hashes/sha2.js';

/**
 * What the application and the token server agree on: a seed travels and is stored as AES-256 in counter mode, its
 * counter block in front, as hexadecimal text. In clear its CRC-32 stands before it, so that a wrong key is noticed.
 */
const BLOCK = 16;

const cipher = (passcode: string, block: Uint8Array) => ctr(pbkdf2(sha256, passcode, block, { c: 10_000, dkLen: 32 }), block);

export function encryptSeed(seed: string, passcode: string): string {
  const block = randomBytes(BLOCK);
  return bytesToHex(concatBytes(block, cipher(passcode, block).encrypt(utf8ToBytes(`${crc32(seed)} ${seed}`))));
}

/** Null when the key is wrong, or what is stored no seed. */
export function decryptSeed(encrypted: string, passcode: string): string | null {
  if (!passcode || !/^([0-9a-f]{2}){17,}$/.test(encrypted)) return null;
  const bytes = hexToBytes(encrypted);
  const [crc, seed] = bytesToUtf8(cipher(passcode, bytes.slice(0, BLOCK)).decrypt(bytes.slice(BLOCK))).split(' ');
  return seed && crc === crc32(seed) ? seed : null;
}

export function crc32(text: string): string {
  let crc = -1;
  for (const byte of utf8ToBytes(text)) {
    crc ^= byte;
    for (let bit = 0; bit < 8; bit++) crc = (crc >>> 1) ^ (crc & 1 ? 0xedb88320 : 0);
  }
  return String(~crc >>> 0);
}
