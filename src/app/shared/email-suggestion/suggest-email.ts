import { POPULAR_DOMAINS, POPULAR_TLDS, run } from '@zootools/email-spell-checker';
import { SETTINGS } from '../../../settings';

const suffixes = ['ar', 'nz', 'com.ar', 'co', 'cl', 'coop'];

/** The address that was probably meant, where the one entered has a mail domain that looks misspelt. */
export async function suggestEmail(email: string): Promise<string | undefined> {
  return run({
    email,
    domains: [...POPULAR_DOMAINS, ...SETTINGS.mailDomains],
    topLevelDomains: [...POPULAR_TLDS, ...suffixes],
  })?.full;
}
