/*
 * Answers the calls of the plug-ins SecureStoragePlugin and CapacitorSQLite out of two maps that
 * belong to the phone, with sql.js as the database engine. The open connections are held apart
 * from them, by one call of `storage`: a further call for the same phone starts without
 * connections but finds the old data. Statements from query, run and executeSet all go through
 * `rows`, which refuses them until createConnection was called, and open puts a new database where
 * none is stored yet.
 */
import initSqlJs, { SqlValue } from 'sql.js';
import { Phone, Refusal, StandIn } from './phone';

/**
 * Loaded once for the module; every `open` awaits this same promise.
 */
const sql = initSqlJs();

/** The databases and secrets, which the phone keeps when the application closes. */
export const storage = (phone: Phone): Record<string, StandIn> => {
  const { databases, isIOS, secrets } = phone;
  const connections = new Set<string>();
  // The folder for iOS is the one in `capacitor.config.ts`.
  const fileOf = (name: string) => `${isIOS ? 'Library/Database' : 'databases'}/${name}SQLite.db`;

  // Runs one statement to its end and returns its rows as objects; `call` only starts the messages
  // of failure. If a connection was created but its database is not in the map, the TypeError is
  // caught below and becomes a Refusal too.
  const rows = (call: string, name: string, statement: string, values: SqlValue[]) => {
    if (!connections.has(name)) throw new Refusal(`${call}: No available connection for database ${name}`);
    try {
      const prepared = databases.get(fileOf(name))!.prepare(statement, values);
      const found = [];
      while (prepared.step()) found.push(prepared.getAsObject());
      prepared.free();
      return found;
    } catch (failure) {
      throw new Refusal(`${call}: ${(failure as Error).message}`);
    }
  };

  return {
    'SecureStoragePlugin.keys': () => ({ value: [...secrets.keys()] }),
    'SecureStoragePlugin.get': ({ key }) => {
      // Compared with undefined, so that an empty string counts as a stored value.
      if (secrets.get(key) === undefined) throw new Refusal('Item with given key does not exist');
      return { value: secrets.get(key) };
    },
    'SecureStoragePlugin.set': ({ key, value }) => ({ value: !!secrets.set(key, value) }),
    'CapacitorSQLite.checkConnectionsConsistency': ({ dbNames }) => {
      // Compares the numbers, not the names. An empty list gives false even without connections,
      // and false drops all connections, so they must be created again.
      const result = dbNames.length > 0 && dbNames.length === connections.size;
      if (!result) connections.clear();
      return { result };
    },
    'CapacitorSQLite.isDatabase': ({ database }) => ({ result: databases.has(fileOf(database)) }),
    'CapacitorSQLite.moveDatabasesAndAddSuffix': ({ folderPath, dbNameList }) => {
      const folder = folderPath === 'default' ? (isIOS ? 'Documents' : 'databases') : folderPath;
      if (!isIOS && folder !== 'databases') throw new Refusal(`Folder ${folder} does not exist`);
      for (const name of dbNameList) {
        // The same database object gets a new key: on iOS `Documents/x` becomes
        // `Library/Database/xSQLite.db`. Names without a database are passed over.
        const older = databases.get(`${folder}/${name}`);
        if (older) databases.set(fileOf(name), older);
        databases.delete(`${folder}/${name}`);
      }
    },
    'CapacitorSQLite.createConnection': ({ database }) => {
      if (connections.has(database)) throw new Refusal(`CreateConnection: Connection ${database} already exists`);
      connections.add(database);
    },
    'CapacitorSQLite.open': async ({ database }) => {
      const { Database } = await sql;
      const file = fileOf(database);
      // A stored database is kept, so its tables outlive the connection.
      if (!databases.has(file)) databases.set(file, new Database());
    },
    'CapacitorSQLite.query': ({ database, statement, values }) => {
      const found = rows('Query', database, statement, values);
      // On iOS the first row has the column names; the plug-in's script removes it.
      return { values: isIOS && found.length ? [{ ios_columns: Object.keys(found[0]) }, ...found] : found };
    },
    'CapacitorSQLite.run': ({ database, statement, values }) => {
      rows('Run', database, statement, values);
      return { changes: { changes: databases.get(fileOf(database))!.getRowsModified(), lastId: 1, values: [] } };
    },
    'CapacitorSQLite.executeSet': ({ database, set }) => {
      if (!set.length) throw new Refusal('ExecuteSet: Must provide a non-empty set of SQL statements');
      // Stands before the try, because there is nothing to roll back if BEGIN itself fails.
      rows('ExecuteSet', database, 'BEGIN', []);
      try {
        for (const { statement, values } of set) rows('ExecuteSet', database, statement, values);
        rows('ExecuteSet', database, 'COMMIT', []);
      } catch (failure) {
        rows('ExecuteSet', database, 'ROLLBACK', []);
        throw failure;
      }
      // Counts the statements of the set, not the changed rows as `run` does.
      return { changes: { changes: set.length, lastId: 1, values: [] } };
    },
  };
};
