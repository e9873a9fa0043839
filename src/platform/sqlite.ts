import type { Database as Engine, SqlJsStatic } from 'sql.js';
import type { Database, ResultSet, SqlValue } from './platform';

/** SQLite in memory; `changed` gets the bytes after every change. */
export function sqlite(
  sql: SqlJsStatic,
  bytes?: Uint8Array,
  changed: (bytes: Uint8Array) => Promise<void> = async () => undefined,
): Database {
  const engine: Engine = new sql.Database(bytes);

  const run = (text: string, params: SqlValue[] = []): ResultSet => {
    const statement = engine.prepare(text, params);
    try {
      const rows = [];
      while (statement.step()) rows.push(statement.getAsObject() as Record<string, SqlValue>);
      return { rows, rowsAffected: engine.getRowsModified() };
    } finally {
      statement.free();
    }
  };

  return {
    async query(text, params) {
      const result = run(text, params);
      if (!/^\s*(select|pragma)/i.test(text)) await changed(engine.export());
      return result;
    },
    async transaction(statements) {
      run('BEGIN');
      try {
        for (const { sql: text, params } of statements) run(text, params);
        run('COMMIT');
      } catch (failure) {
        run('ROLLBACK');
        throw failure;
      }
      await changed(engine.export());
    },
  };
}
