/*
 * Turns SQL texts into actions for the caller's `use`, which supplies the engine. A transaction is
 * one action, so its statements run without a pause between them.
 */
import type { Database as Engine } from 'sql.js';
import type { Database, ResultSet, SqlValue } from './platform';

/** SQLite in memory. `use` runs an action on the engine, and stores the database if the action `writes`. */
export function sqlite(use: <T>(action: (engine: Engine) => T, writes: boolean) => Promise<T>): Database {
  return {
    // `INSERT …` gives true, ` select 1` false.
    query: (text, params) => use((engine) => run(engine, text, params), !/^\s*(select|pragma)/i.test(text)),
    transaction: (statements) =>
      use((engine) => {
        run(engine, 'BEGIN');
        try {
          for (const { sql, params } of statements) run(engine, sql, params);
          run(engine, 'COMMIT');
        } catch (failure) {
          // Undoes the statements before the failed one; `use` still gets the error.
          run(engine, 'ROLLBACK');
          throw failure;
        }
      }, true),
  };
}

function run(engine: Engine, text: string, params: SqlValue[] = []): ResultSet {
  const statement = engine.prepare(text, params);
  try {
    const rows = [];
    while (statement.step()) rows.push(statement.getAsObject() as Record<string, SqlValue>);
    return { rows, rowsAffected: engine.getRowsModified() };
  } finally {
    // Garbage collection doesn't release a statement's memory, even after `step` throws.
    statement.free();
  }
}
