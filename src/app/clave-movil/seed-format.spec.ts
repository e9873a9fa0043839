/*
 * Checks the seed format against a second implementation: `written` encrypts with Node's crypto,
 * and `decryptSeed` must read the result. The last assertion of the first test covers
 * `encryptSeed` by a round trip.
 */
import { createCipheriv, pbkdf2Sync } from 'node:crypto';
import { expect, it } from 'vitest';
import { crc32, decryptSeed, encryptSeed } from './seed-format';

/** Encrypts a text like the token server does, but with Node's implementation. */
function written(clear: string, passcode: string): string {
  const block = Buffer.from('f0f1f2f3f4f5f6f7f8f9fafbfcfdfeff', 'hex');
  // The block serves twice, as PBKDF2 salt and as initial counter, so it has to lead the text for
  // the reader to derive the same key.
  const cipher = createCipheriv('aes-256-ctr', pbkdf2Sync(passcode, block, 10_000, 32, 'sha256'), block);
  return Buffer.concat([block, cipher.update(clear), cipher.final()]).toString('hex');
}

it('reads what the token server wrote, with the right key only', () => {
  expect(crc32('123456789')).toBe('3421780262');
  const encrypted = written('3421780262 123456789', '0042');
  expect(decryptSeed(encrypted, '0042')).toBe('123456789');
  expect(decryptSeed(encrypted, '0043')).toBeNull();
  expect(decryptSeed(encrypted, '')).toBeNull();
  expect(decryptSeed(encryptSeed('SEMILLA', '1234'), '1234')).toBe('SEMILLA');
});

// The second case decrypts to a checksum without a space, so `split` yields no seed; the third
// fails the hexadecimal pattern before any decryption.
it.each([
  ['a checksum that is not the seed’s', written('1 123456789', '0042')],
  ['no seed', written('3421780262', '0042')],
  ['no such text', 'U2FsdGVkX1'],
])('%s is no seed', (_, encrypted) => expect(decryptSeed(encrypted, '0042')).toBeNull());
