import { inject } from '@angular/core';
import { Database, Platform, ResultSet, SqlValue, Statement } from '../../../platform/platform';
import { logFailure } from '../log';

export interface Schema {
  name: string;
  /** By the table's name, its columns: each one's name and declaration. */
  tables: Record<string, Record<string, string>>;
}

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
    if (/^\s*select/i.test(sql) && (await this.isBlank())) return { rows: [], rowsAffected: 0 };
    return (await this.database()).query(sql, params);
  }

  /** All statements or none. */
  async transaction(statements: Statement[]): Promise<void> {
    await (await this.database()).transaction(statements);
  }

  /** In a browser that never stored it, nothing is found in it: SQLite is not downloaded before something is written. */
  private async isBlank(): Promise<boolean> {
    const stored = this.opened ?? (await this.platform.mayHaveDatabase?.(this.schema.name)) ?? true;
    return !stored && !this.opened;
  }

  private database(): Promise<Database> {
    return (this.opened ??= this.open());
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
