import type { SqlJsStatic } from 'sql.js';
import type { Database } from './platform';
import { sqlite } from './sqlite';

const STORE = 'databases';
let engine: Promise<SqlJsStatic> | undefined;

/** SQLite in the page; its bytes are kept in the browser's own store, so that they survive a reload. */
export async function openBrowserDatabase(name: string): Promise<Database> {
  const [sql, store] = await Promise.all([(engine ??= loadEngine()), openStore()]);
  const bytes = await done(store.transaction(STORE).objectStore(STORE).get(name) as IDBRequest<Uint8Array | undefined>);
  return sqlite(sql, bytes, async (changed) => {
    await done(store.transaction(STORE, 'readwrite').objectStore(STORE).put(changed, name));
  });
}

export async function isStored(name: string): Promise<boolean> {
  return (await done((await openStore()).transaction(STORE).objectStore(STORE).count(name))) > 0;
}

/** The library would answer a failed download of its own with an error that nobody can catch. */
async function loadEngine(): Promise<SqlJsStatic> {
  const [{ default: initSqlJs }, answer] = await Promise.all([import('sql.js'), fetch('sqlite/sql-wasm-browser.wasm')]);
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
