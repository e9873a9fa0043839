import { ctr } from '@noble/ciphers/aes.js';
import { bytesToHex, bytesToUtf8, concatBytes, hexToBytes, randomBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha256 } from '@noble/hashes/sha2.js';

/**
 * The format of an encrypted seed: the counter block and the AES-256-CTR text, both hexadecimal. The decrypted text
 * starts with the seed's CRC-32, which detects a wrong key.
 */
const BLOCK = 16;

const cipher = (passcode: string, block: Uint8Array) => ctr(pbkdf2(sha256, passcode, block, { c: 10_000, dkLen: 32 }), block);

export function encryptSeed(seed: string, passcode: string): string {
  const block = randomBytes(BLOCK);
  return bytesToHex(concatBytes(block, cipher(passcode, block).encrypt(utf8ToBytes(`${crc32(seed)} ${seed}`))));
}

/** Null if the key is wrong, or if the text is not an encrypted seed. */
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
