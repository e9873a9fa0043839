import initSqlJs, { Database, SqlValue } from 'sql.js';
import { Phone, Refusal, StandIn } from './phone';

const sql = initSqlJs();

/** What the phone keeps between two starts: databases and secrets. */
export const storage = (phone: Phone): Record<string, StandIn> => {
  const secrets = new Map<string, string>();
  const databases = new Map<string, Database>();
  const connections = new Set<string>();

  const rows = (name: string, statement: string, values: SqlValue[]) => {
    const database = databases.get(name);
    if (!database || !connections.has(name)) throw new Refusal(`No available connection for database ${name}`);
    const prepared = database.prepare(statement, values);
    const found = [];
    while (prepared.step()) found.push(prepared.getAsObject());
    prepared.free();
    return found;
  };

  return {
    'SecureStoragePlugin.keys': () => ({ value: [...secrets.keys()] }),
    'SecureStoragePlugin.get': ({ key }) => {
      if (!secrets.has(key)) throw new Refusal('Item with given key does not exist');
      return { value: secrets.get(key) };
    },
    'SecureStoragePlugin.set': ({ key, value }) => ({ value: !!secrets.set(key, value) }),
    'CapacitorSQLite.checkConnectionsConsistency': ({ dbNames }) => {
      const result = dbNames.length > 0 && dbNames.length === connections.size;
      if (!result) connections.clear();
      return { result };
    },
    'CapacitorSQLite.moveDatabasesAndAddSuffix': () => {
      throw new Refusal('moveDatabasesAndAddSuffix: Folder does not exist');
    },
    'CapacitorSQLite.createConnection': ({ database }) => {
      if (connections.has(database)) throw new Refusal(`CreateConnection: Connection ${database} already exists`);
      connections.add(database);
    },
    'CapacitorSQLite.open': async ({ database }) => {
      const { Database } = await sql;
      if (!databases.has(database)) databases.set(database, new Database());
    },
    'CapacitorSQLite.query': ({ database, statement, values }) => {
      const found = rows(database, statement, values);
      // An iPhone names the columns first; the plug-in's script takes them out again.
      return { values: phone.isIOS && found.length ? [{ ios_columns: Object.keys(found[0]) }, ...found] : found };
    },
    'CapacitorSQLite.run': ({ database, statement, values }) => {
      rows(database, statement, values);
      return { changes: { changes: databases.get(database)!.getRowsModified(), lastId: 1, values: [] } };
    },
    'CapacitorSQLite.executeSet': ({ database, set }) => {
      rows(database, 'BEGIN', []);
      try {
        for (const { statement, values } of set) rows(database, statement, values);
        rows(database, 'COMMIT', []);
      } catch (failure) {
        rows(database, 'ROLLBACK', []);
        throw new Refusal(`ExecuteSet: ${String(failure)}`);
      }
      return { changes: { changes: set.length, lastId: 1, values: [] } };
    },
  };
};
