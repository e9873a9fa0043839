import { SETTINGS } from '../../../settings';

const suffixes = ['ar', 'nz', 'com.ar', 'co', 'cl', 'coop'];

/** The address that was probably meant, where the one entered has a mail domain that looks misspelt. */
export async function suggestEmail(email: string): Promise<string | undefined> {
  const { run, POPULAR_DOMAINS, POPULAR_TLDS } = await import('@zootools/email-spell-checker');
  return run({
    email,
    domains: [...POPULAR_DOMAINS, ...SETTINGS.mailDomains],
    topLevelDomains: [...POPULAR_TLDS, ...suffixes],
  })?.full;
}
