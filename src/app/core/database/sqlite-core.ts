import { inject } from '@angular/core';
import { Database, Platform, ResultSet, SqlValue, Statement } from '../../../platform/platform';
import { inTime } from '../in-time';
import { logFailure } from '../log';

export interface Schema {
  name: string;
  /** The columns of each table, with their names and declarations. */
  tables: Record<string, Record<string, string>>;
}

/** Time limits in milliseconds. Writing may take longer, because in a browser the first write downloads SQLite. */
const [READ_LIMIT, WRITE_LIMIT] = [5000, 30_000];

/**
 * One local database, opened when it is first used. Its schema only grows: missing tables and columns are added, and
 * nothing is dropped or changed. A new column therefore needs no more than its line in the schema.
 */
export abstract class SqliteCore {
  protected abstract readonly schema: Schema;
  private readonly platform = inject(Platform);
  private opened?: Promise<Database>;

  async initialize(): Promise<true> {
    if (!(await this.isBlank())) await this.database();
    return true;
  }

  async query(sql: string, params: SqlValue[] = []): Promise<ResultSet> {
    const reads = /^\s*select/i.test(sql);
    return inTime(this.run(sql, params, reads), reads ? READ_LIMIT : WRITE_LIMIT);
  }

  /** All statements or none. */
  async transaction(statements: Statement[]): Promise<void> {
    await inTime(
      this.database().then((database) => database.transaction(statements)),
      WRITE_LIMIT,
    );
  }

  private async run(sql: string, params: SqlValue[], reads: boolean): Promise<ResultSet> {
    if (reads && (await this.isBlank())) return { rows: [], rowsAffected: 0 };
    return (await this.database()).query(sql, params);
  }

  /** Whether this browser has not stored this database yet: a query then returns no rows, without downloading SQLite. */
  private async isBlank(): Promise<boolean> {
    const stored = this.opened ?? (await this.platform.mayHaveDatabase?.(this.schema.name)) ?? true;
    return !stored && !this.opened;
  }

  /** A database that could not be opened is tried again at the next call. */
  private database(): Promise<Database> {
    return (this.opened ??= inTime(this.open(), WRITE_LIMIT).catch((failure) => {
      this.opened = undefined;
      throw failure;
    }));
  }

  private async open(): Promise<Database> {
    const { name, tables } = this.schema;
    const database = await this.platform.openDatabase(name);
    await database.transaction(
      Object.entries(tables).map(([table, columns]) => {
        const declared = Object.entries(columns).map((column) => column.join(' '));
        return { sql: `CREATE TABLE IF NOT EXISTS ${table} (${declared.join(', ')})` };
      }),
    );
    await this.addMissingColumns(database).catch((failure) => logFailure(`Columns of ${name}`, failure));
    return database;
  }

  private async addMissingColumns(database: Database): Promise<void> {
    for (const [table, columns] of Object.entries(this.schema.tables)) {
      const { rows } = await database.query(`PRAGMA table_info(${table})`);
      const missing = Object.entries(columns).filter(([name]) => !rows.some((row) => row['name'] === name));
      for (const column of missing) await database.query(`ALTER TABLE ${table} ADD COLUMN ${column.join(' ')}`);
    }
  }
}
