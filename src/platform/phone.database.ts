import { CapacitorSQLite, SQLiteConnection } from '@capacitor-community/sqlite';
import type { Database, SqlValue } from './platform';

const sqlite = new SQLiteConnection(CapacitorSQLite);
/** The page before this one, if it was loaded anew, has left its connections open: they would refuse ours. */
let leftOpen: Promise<unknown> | undefined;

export async function openPhoneDatabase(name: string): Promise<Database> {
  await (leftOpen ??= sqlite.checkConnectionsConsistency().catch(() => undefined));
  // Older versions of the application kept the file elsewhere; on a new phone there is none to move.
  await sqlite.moveDatabasesAndAddSuffix('default', [name]).catch(() => undefined);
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
      await database.executeSet(statements.map(({ sql, params = [] }) => ({ statement: sql, values: params })));
    },
  };
}
