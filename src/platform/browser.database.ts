import type { SqlJsStatic } from 'sql.js';
import type { Database } from './platform';
import { sqlite } from './sqlite';

const STORE = 'databases';
const DEVICE_KEY = 'device-key';
const AES = { name: 'AES-GCM', length: 256 };
let engine: Promise<SqlJsStatic> | undefined;

/**
 * SQLite in the page, stored in IndexedDB. Other windows write there too, so each query or transaction loads the newest copy
 * within one transaction of IndexedDB, which makes other windows wait.
 */
export async function openBrowserDatabase(name: string): Promise<Database> {
  const [sql, store] = await Promise.all([loadEngine(), openStore()]);
  return sqlite(async (action, writes) => {
    const copies = store.transaction(STORE, writes ? 'readwrite' : 'readonly').objectStore(STORE);
    const engine = new sql.Database(await done(copies.get(name) as IDBRequest<Uint8Array | undefined>));
    try {
      const result = action(engine);
      if (writes) await done(copies.put(engine.export(), name));
      return result;
    } finally {
      engine.close();
    }
  });
}

export async function isStored(name: string): Promise<boolean> {
  return (await done((await openStore()).transaction(STORE).objectStore(STORE).count(name))) > 0;
}

/** The browser stores the key as an object whose bytes no script can read. */
export async function browserKey(): Promise<CryptoKey> {
  const [store, key] = await Promise.all([openStore(), crypto.subtle.generateKey(AES, false, ['encrypt', 'decrypt'])]);
  // One transaction, so that two windows can't each store a key of their own.
  const keys = store.transaction(STORE, 'readwrite').objectStore(STORE);
  const stored = keys.get(DEVICE_KEY) as IDBRequest<CryptoKey | undefined>;
  stored.addEventListener('success', () => stored.result ?? keys.add(key, DEVICE_KEY));
  return (await done(stored)) ?? key;
}

function loadEngine(): Promise<SqlJsStatic> {
  return (engine ??= downloadEngine().catch((failure) => {
    engine = undefined;
    throw failure;
  }));
}

/**
 * Downloads SQLite here, because a failed download inside the library throws an error that nobody can catch. `no-cache`
 * avoids the file of an older build, which has the same name.
 */
async function downloadEngine(): Promise<SqlJsStatic> {
  const engine = fetch('sqlite/sql-wasm-browser.wasm', { cache: 'no-cache' });
  const [{ default: initSqlJs }, answer] = await Promise.all([import('sql.js'), engine]);
  if (!answer.ok) throw new Error('SQLite could not be downloaded');
  return initSqlJs({ wasmBinary: await answer.arrayBuffer() });
}

function openStore(): Promise<IDBDatabase> {
  const request = indexedDB.open('orvalenta', 1);
  request.onupgradeneeded = () => request.result.createObjectStore(STORE);
  return done(request);
}

const done = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error ?? new Error('The store of the browser failed'));
  });
