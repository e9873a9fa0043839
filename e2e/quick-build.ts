import { Plugin, build } from 'esbuild';
import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { declareSignals } from '../scripts/signals';

const read = (file: string) => readFileSync(file, 'utf8');

const inlineViews: Plugin = {
  name: 'inline-views',
  setup: ({ onLoad }) =>
    onLoad({ filter: /\.ts$/ }, ({ path }) => ({
      loader: 'ts',
      contents: declareSignals(read(path), path).replace(
        /(template|style)Url:\s*'([^']+)'/g,
        (_, kind: string, view: string) => `${kind === 'style' ? 'styles' : kind}: ${JSON.stringify(read(join(dirname(path), view)))}`,
      ),
    })),
};

/**
 * Bundles the application for browser tests, unless the variable `WWW` already names a build. It takes a second, however many
 * screens there are: nothing is checked, and the browser compiles only the screens that it shows.
 */
export default async function quickBuild(): Promise<(() => void) | undefined> {
  if (process.env['WWW']) return undefined;
  const www = mkdtempSync(join(tmpdir(), 'orvalenta-'));
  await build({
    stdin: { contents: "import 'zone.js'; import '@angular/compiler'; import './styles/main.css'; import('./main');", resolveDir: 'src' },
    outdir: www,
    bundle: true,
    splitting: true,
    format: 'esm',
    conditions: ['style', 'module'],
    minifyWhitespace: true,
    minifySyntax: true,
    external: ['firebase/messaging', 'fs', 'path', 'crypto'],
    // As in the production build: without the checks of Angular's development mode, and without native async functions, which
    // zone.js can't track.
    define: { ngDevMode: 'false' },
    supported: { 'async-await': false, 'async-generator': false, 'for-await': false },
    plugins: [inlineViews],
    logLevel: 'error',
  });
  cpSync('src/public', www, { recursive: true });
  cpSync('node_modules/sql.js/dist/sql-wasm-browser.wasm', join(www, 'sqlite/sql-wasm-browser.wasm'));
  const page = read('src/index.html')
    .replace("script-src 'self'", "$& 'unsafe-eval'")
    .replace('</head>', '<link rel="stylesheet" href="stdin.css" /><script type="module" src="stdin.js"></script>$&');
  writeFileSync(join(www, 'index.html'), page);
  process.env['WWW'] = www;
  return () => rmSync(www, { recursive: true });
}
