import { existsSync, readFileSync, readdirSync } from 'node:fs';
import type { System } from './phone';

/** A plug-in as the native half tells the page of it: the page can call nothing else. */
export interface Header {
  name: string;
  methods: { name: string; rtype?: string }[];
}

const sources = {
  android: {
    files: /\.(java|kt)$/,
    plugin: /@CapacitorPlugin\(\s*(?:name = )?"(?<name>\w+)"/,
    method:
      /@PluginMethod(?:\(returnType = PluginMethod\.RETURN_(?<type>\w+)\))?\s*(?:@\w+(?:\(.*\))?\s*)*(?:override )?(?:public void|fun) (?<name>\w+)/g,
  },
  ios: {
    files: /\.(swift|m)$/,
    plugin: /(?:jsName = |CAP_PLUGIN\(\w+, )"(?<name>\w+)"/,
    method: /(?:name: "|#selector\(|CAP_PLUGIN_METHOD\()(?<name>\w+)(?:\(_:\))?["),]+ (?:returnType: )?CAPPluginReturn(?<type>\w+)/g,
  },
};

/** What every plug-in has. */
const inherited = [
  { name: 'addListener' },
  { name: 'removeListener' },
  ...['removeAllListeners', 'checkPermissions', 'requestPermissions'].map((name) => ({ name, rtype: 'promise' })),
];

/** The plug-ins of a phone, as their native sources export them. */
export function headersOf(system: System): Header[] {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8')) as { dependencies: object };
  const { files, plugin, method } = sources[system];
  const plugins = Object.keys(dependencies).flatMap((dependency) => {
    const folder = `node_modules/${dependency}/${system}`;
    if (!existsSync(folder)) return [];
    const source = (readdirSync(folder, { recursive: true }) as string[])
      .filter((file) => files.test(file))
      .map((file) => readFileSync(`${folder}/${file}`, 'utf8'))
      .join('\n');
    const own = [...source.matchAll(method)].map(({ groups }) => ({
      name: groups!['name'],
      rtype: (groups!['type'] ?? 'promise').toLowerCase(),
    }));
    return { name: plugin.exec(source)!.groups!['name'], methods: [...inherited, ...own] };
  });
  // Capacitor's own.
  const own = Object.entries({ CapacitorHttp: 'request', SystemBars: 'setStyle' });
  return [...own.map(([name, method]) => ({ name, methods: [{ name: method, rtype: 'promise' }] })), ...plugins];
}
