import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono, MiddlewareHandler } from 'hono';
import { compress } from 'hono/compress';
import type { AddressInfo } from 'node:net';
import type { Bank } from '../demo/ground';
import { createServer } from '../demo/server';

/**
 * Serves the application with a demonstration bank on a free port: the build in the folder `WWW` if that variable is set,
 * otherwise `www`, compressed. The application sends its requests to `host`, by default to this server.
 */
export async function serveApplication(bank: Bank, host = ''): Promise<{ address: string; close: () => void }> {
  const root = process.env['WWW'];
  const application = new Hono();
  if (!root) application.use('*', compress());
  application.use('*', nameHosts({ backendHost: host, tokenServerHost: host, helpDeskHost: '/chat', mapsHost: '' }));
  application.use('*', serveStatic({ root: root ?? 'www' }));
  // Chromium requests this file for a page without an icon, unless it is the headless version. The demonstration bank would
  // report it as an unknown path.
  application.get('/favicon.ico', (c) => c.body(null, 404));
  const { server: backend } = createServer(bank);
  application.all('*', (c) => backend.fetch(c.req.raw));
  const server = serve({ fetch: application.fetch, port: 0 });
  await new Promise((ready) => server.once('listening', ready));
  return { address: `http://localhost:${(server.address() as AddressInfo).port}`, close: () => server.close() };
}

function nameHosts(hosts: Record<string, string>): MiddlewareHandler {
  const settings = new RegExp(`\\b(${Object.keys(hosts).join('|')}): ?(["'\`])[^"'\`]*\\2`, 'g');
  return async (c, next) => {
    await next();
    if (!c.req.path.endsWith('.js')) return;
    const script = (await c.res.text()).replace(settings, (_, name: string) => `${name}:"${hosts[name]}"`);
    c.res = new Response(script, c.res);
    c.res.headers.delete('Content-Length');
  };
}
