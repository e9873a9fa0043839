import type { Database } from './platform';
import { sqlite } from './sqlite';

const STORE = 'databases';

/** SQLite in the page; its bytes are kept in the browser's own store, so that they survive a reload. */
export async function openBrowserDatabase(name: string): Promise<Database> {
  const { default: initSqlJs } = await import('sql.js');
  const [sql, store] = await Promise.all([initSqlJs({ locateFile: (file) => `sqlite/${file}` }), openStore()]);
  const bytes = await done(store.transaction(STORE).objectStore(STORE).get(name) as IDBRequest<Uint8Array | undefined>);
  return sqlite(sql, bytes, async (changed) => {
    await done(store.transaction(STORE, 'readwrite').objectStore(STORE).put(changed, name));
  });
}

export async function isStored(name: string): Promise<boolean> {
  return (await done((await openStore()).transaction(STORE).objectStore(STORE).count(name))) > 0;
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
