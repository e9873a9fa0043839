import { CapacitorSQLite, SQLiteConnection } from '@capacitor-community/sqlite';
import { Capacitor } from '@capacitor/core';
import type { Database, SqlValue } from './platform';

const sqlite = new SQLiteConnection(CapacitorSQLite);
/** Closes the connections that were left open by a reload of the page: they would block new ones. */
let leftOpen: Promise<unknown> | undefined;
const databases = new Map<string, Promise<Database>>();
/** Folder in which older versions stored the databases. On an iPhone it isn't the plug-in's folder. */
const olderFolder = Capacitor.getPlatform() === 'ios' ? 'Library/LocalDatabase' : 'default';

/** Opens each database only once: callers share the connection, even if they ask at the same moment. */
export function openPhoneDatabase(name: string): Promise<Database> {
  const database =
    databases.get(name) ??
    open(name).catch((failure) => {
      databases.delete(name);
      throw failure;
    });
  databases.set(name, database);
  return database;
}

async function open(name: string): Promise<Database> {
  await (leftOpen ??= sqlite.checkConnectionsConsistency().catch(() => undefined));
  // Takes over the database of an older version, unless there is a new one, which would be replaced. Ignore a failure: on a new phone
  // there is nothing to move.
  if (!(await sqlite.isDatabase(name)).result) await sqlite.moveDatabasesAndAddSuffix(olderFolder, [name]).catch(() => undefined);
  const known = (await sqlite.isConnection(name, false)).result;
  const database = await (known ? sqlite.retrieveConnection(name, false) : sqlite.createConnection(name, false, 'no-encryption', 1, false));
  await database.open();
  return {
    async query(sql, params = []) {
      if (/^\s*(select|pragma)/i.test(sql)) {
        const { values = [] } = await database.query(sql, params);
        return { rows: values as Record<string, SqlValue>[], rowsAffected: 0 };
      }
      const { changes } = await database.run(sql, params);
      return { rows: [], rowsAffected: changes?.changes ?? 0 };
    },
    async transaction(statements) {
      // The plug-in refuses an empty set.
      if (statements.length) await database.executeSet(statements.map(({ sql, params = [] }) => ({ statement: sql, values: params })));
    },
  };
}
