/*
 * Checks the codes against the published RFC 4226 values, then the 40-second steps and the padding
 * under a fake clock.
 */
import { expect, it, vi } from 'vitest';
import { genTotp, getTotpTtl, hotp } from './totp';

const secret = '12345678901234567890';

it('makes the codes of RFC 4226', () => {
  const codes = Array.from({ length: 10 }, (_, counter) => hotp(new TextEncoder().encode(secret), counter));
  expect(codes.join(' ')).toBe('755224 287082 359152 969429 338314 254676 287922 162583 399871 520489');
});

it('counts steps of 40 seconds on the server’s clock', () => {
  // 79,999 ms is the last millisecond of step 1: 79,999 / 40,000 rounds down to 1, and 40,000 -
  // 39,999 leaves 1.
  vi.useFakeTimers({ now: 79_999 });
  expect([genTotp(secret, 0), getTotpTtl(0)]).toEqual(['287082', 1]);
  vi.setSystemTime(80_000);
  expect([genTotp(secret, 0), getTotpTtl(0)]).toEqual(['359152', 40_000]);
  expect(genTotp(secret, '1')).toBe('287082');
  // A negative delta puts the server ahead: 80,000 + 40,000 = 120,000, which is step 3.
  expect(genTotp(secret, -40_000)).toBe('969429');
});

it('keeps the zeros in front of a code', () => {
  vi.useFakeTimers({ now: 0 });
  // With the clock at 0, each delta selects the counter equal to `step`, from 0 to 99.
  const early = Array.from({ length: 100 }, (_, step) => genTotp(secret, -40_000 * step));
  expect(early.every((code) => /^\d{6}$/.test(code))).toBe(true);
  expect(early.some((code) => code.startsWith('0'))).toBe(true);
});
