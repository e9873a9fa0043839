import type { Link } from './platform';

export function linkOf(url: string): Link {
  const { host, pathname: path, searchParams } = new URL(url);
  return { host, path, params: Object.fromEntries(searchParams) };
}
