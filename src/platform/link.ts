import type { Link } from './platform';

/** As every phone takes it: before iOS 17 one with anything left to escape was none. */
export const escaped = (url: string): string => encodeURI(url).replaceAll('%25', '%');

export function linkOf(url: string): Link {
  const { host, pathname: path, searchParams } = new URL(url);
  return { host, path, params: Object.fromEntries(searchParams) };
}
