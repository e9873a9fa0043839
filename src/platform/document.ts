import type { DownloadError } from './platform';

/** Number of bytes that are enough to recognise a file, or to read the reason of a refusal. */
export const BEGINNING = 4096;

/**
 * Throws if this isn't the requested file: a refusal, the login page of a Wi-Fi network or an empty answer may also come
 * with status 200.
 */
export function checkDocument(name: string, beginning: string): void {
  if (/\.pdf$/i.test(name) ? beginning.includes('%PDF') : /^\s*[^\s{<]/.test(beginning)) return;
  throw refusal(beginning, { code: 0, status: 200 });
}

/** Adds the fields of the bank's answer to the error, if the answer is readable. */
export function refusal(body: string | undefined, error: DownloadError): DownloadError {
  try {
    return { ...JSON.parse(body ?? ''), ...error };
  } catch {
    return error;
  }
}
