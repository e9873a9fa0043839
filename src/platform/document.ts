import type { DownloadError } from './platform';

/** How much of a file tells what it is, and holds the reason where it is a refusal. */
export const BEGINNING = 4096;

/** Throws where these are no bytes of the file asked for: a refusal, a portal's page and nothing come with status 200 too. */
export function checkDocument(name: string, beginning: string): void {
  if (/\.pdf$/i.test(name) ? beginning.includes('%PDF') : /^\s*[^\s{<]/.test(beginning)) return;
  throw refusal(beginning, { code: 0, status: 200 });
}

/** With what the bank says in it, if anything can be read. */
export function refusal(body: string | undefined, error: DownloadError): DownloadError {
  try {
    return { ...JSON.parse(body ?? ''), ...error };
  } catch {
    return error;
  }
}
