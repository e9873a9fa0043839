/*
 * Builds the list of plug-ins and methods that `phone.ts` puts into the page's start script as
 * JSON. The names come from searching the Java, Kotlin, Swift and Objective-C files of the
 * installed packages with regular expressions, so the list follows the installed plug-ins. Paths
 * are relative, so the process must run in the folder that holds `package.json` and
 * `node_modules`.
 */
import { existsSync, readFileSync, readdirSync } from 'node:fs';
import type { System } from './phone';

/** Describes a plug-in to the page, which can call only the methods listed here. */
export interface Header {
  name: string;
  methods: { name: string; rtype?: string }[];
}

/**
 * Both systems use the group names `name` and `type`, which `headersOf` reads. `method` needs the
 * `g` flag, because `matchAll` throws without it.
 */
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

/** The methods that every plug-in has. */
const inherited = [
  { name: 'addListener' },
  { name: 'removeListener' },
  ...['removeAllListeners', 'checkPermissions', 'requestPermissions'].map((name) => ({ name, rtype: 'promise' })),
];

/** Reads the phone's plug-ins and their methods from the native source code. */
export function headersOf(system: System): Header[] {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8')) as { dependencies: object };
  const { files, plugin, method } = sources[system];
  const plugins = Object.keys(dependencies).flatMap((dependency) => {
    const folder = `node_modules/${dependency}/${system}`;
    // A dependency without a folder for this system adds no header.
    if (!existsSync(folder)) return [];
    const source = (readdirSync(folder, { recursive: true }) as string[])
      .filter((file) => files.test(file))
      .map((file) => readFileSync(`${folder}/${file}`, 'utf8'))
      .join('\n');
    // `RETURN_CALLBACK` becomes `callback`; an Android annotation without a return type becomes
    // `promise`.
    const own = [...source.matchAll(method)].map(({ groups }) => ({
      name: groups!['name'],
      rtype: (groups!['type'] ?? 'promise').toLowerCase(),
    }));
    // Takes the first plug-in name in the joined source, and throws if there is none.
    return { name: plugin.exec(source)!.groups!['name'], methods: [...inherited, ...own] };
  });
  // Plug-ins that are part of Capacitor itself.
  const own = Object.entries({ CapacitorHttp: 'request', SystemBars: 'setStyle' });
  // These two get a single method each, without the inherited ones.
  return [...own.map(([name, method]) => ({ name, methods: [{ name: method, rtype: 'promise' }] })), ...plugins];
}
