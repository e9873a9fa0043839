import type { Link } from './platform';

/** Escapes an address for all phones: before iOS 17 an address with unescaped characters was invalid. */
export const escaped = (url: string): string => encodeURI(url).replaceAll('%25', '%');

export function linkOf(url: string): Link {
  const { host, pathname: path, searchParams } = new URL(url);
  return { host, path, params: Object.fromEntries(searchParams) };
}
