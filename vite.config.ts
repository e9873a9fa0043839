import { createReadStream } from 'node:fs';
import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';
import type { Plugin } from 'vite';
import { declareSignals } from './scripts/signals';

/**
 * Compiles the components in the browser, for the development server and the unit tests, without checking types. Angular's own
 * tools could do this and the quick build of the browser tests, but would need 14 s instead of 4 to test a saved change.
 */
function angular(): Plugin {
  const entry = '/@entrada.js';
  return {
    name: 'angular-jit',
    enforce: 'pre',
    transform(code, id) {
      if (!id.endsWith('.ts') || !/@(Component|Directive)\b/.test(code)) return;
      const imports: string[] = [];
      const asText = (path: string, query: string) => {
        imports.push(`import t${imports.length} from '${path}?${query}';`);
        return `t${imports.length - 1}`;
      };
      const body = declareSignals(code, id)
        .replace(/templateUrl:\s*'([^']+)'/g, (_, path: string) => `template: ${asText(path, 'raw')}`)
        .replace(/styleUrl:\s*'([^']+)'/g, (_, path: string) => `styles: ${asText(path, 'inline')}`);
      return { code: imports.join(' ') + body, map: null };
    },
    resolveId: (id) => (id === entry ? id : undefined),
    load: (id) =>
      id === entry
        ? `import 'zone.js'; import '@angular/compiler'; import '/styles/main.css'; import '/@fs${resolve('demo/stand-ins.ts')}'; import '/main.ts';`
        : undefined,
    configureServer: (server) => {
      server.middlewares.use('/sqlite', (request, response) => {
        response.setHeader('Content-Type', 'application/wasm');
        createReadStream(`node_modules/sql.js/dist/${request.url?.match(/[\w-]+\.wasm/)?.[0]}`).pipe(response);
      });
    },
    transformIndexHtml: (html) => ({
      html: html.replace("script-src 'self'", "script-src 'self' 'unsafe-eval'").replace("connect-src 'self'", "connect-src 'self' ws:"),
      tags: [{ tag: 'script', attrs: { type: 'module', src: entry }, injectTo: 'body' }],
    }),
  };
}

// The tests run in a distant time zone, so that code which takes the day from the device's clock gets a wrong one and fails.
process.env['TZ'] ??= 'Asia/Tokyo';

const port = Number(process.env['PORT'] ?? 8100);
const bank = `http://localhost:${process.env['BANK_PORT'] ?? port + 1}`;

export default defineConfig({
  root: 'src',
  publicDir: 'public',
  plugins: [angular()],
  resolve: { alias: { tslib: 'tslib/tslib.es6.mjs' } },
  // Converts async functions as the production build does, because zone.js can't track native ones.
  esbuild: { target: 'es2022', supported: { 'async-await': false } },
  server: {
    port,
    strictPort: true,
    proxy: Object.fromEntries(['/vexobm', '/avisos', '/a.php', '/chat', '/maps', '/sitio'].map((path) => [path, bank])),
  },
  optimizeDeps: { include: ['zone.js', '@angular/compiler'], entries: ['main.ts', 'app/**/*.ts', '!**/*.spec.ts'] },
  test: {
    root: '.',
    include: ['{src,demo}/**/*.spec.ts'],
    environment: 'jsdom',
    setupFiles: ['src/testing/setup.ts'],
    pool: 'threads',
    isolate: false,
    // The first test of a file also waits for its screens to compile, on a machine that may be busy.
    testTimeout: 30_000,
    deps: { optimizer: { web: { enabled: true } } },
  },
});
