import { POPULAR_DOMAINS, POPULAR_TLDS, run } from '@zootools/email-spell-checker';
import { SETTINGS } from '../../../settings';

const suffixes = ['ar', 'nz', 'com.ar', 'co', 'cl', 'coop'];

/** The address that was probably meant, if the domain of the entered one looks misspelt. */
export async function suggestEmail(email: string): Promise<string | undefined> {
  return run({
    email,
    domains: [...POPULAR_DOMAINS, ...SETTINGS.mailDomains],
    topLevelDomains: [...POPULAR_TLDS, ...suffixes],
  })?.full;
}
