import { inject } from '@angular/core';
import { Database, Platform, ResultSet, SqlValue, Statement } from '../../../platform/platform';
import { logFailure } from '../log';

export interface Schema {
  name: string;
  tables: { name: string; columns: { name: string; type: string }[] }[];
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
    await this.database();
    return true;
  }

  async query(sql: string, params: SqlValue[] = []): Promise<ResultSet> {
    return (await this.database()).query(sql, params);
  }

  /** All statements or none. */
  async transaction(statements: Statement[]): Promise<void> {
    await (await this.database()).transaction(statements);
  }

  private database(): Promise<Database> {
    return (this.opened ??= this.open());
  }

  private async open(): Promise<Database> {
    const { name, tables } = this.schema;
    const database = await this.platform.openDatabase(name);
    await database.transaction(
      tables.map(({ name, columns }) => ({
        sql: `CREATE TABLE IF NOT EXISTS ${name} (${columns.map((column) => `${column.name} ${column.type}`).join(', ')})`,
      })),
    );
    await this.addMissingColumns(database).catch((failure) => logFailure(`Columns of ${name}`, failure));
    return database;
  }

  private async addMissingColumns(database: Database): Promise<void> {
    for (const { name, columns } of this.schema.tables) {
      const { rows } = await database.query(`PRAGMA table_info(${name})`);
      const missing = columns.filter((column) => !rows.some((row) => row['name'] === column.name));
      for (const column of missing) await database.query(`ALTER TABLE ${name} ADD COLUMN ${column.name} ${column.type}`);
    }
  }
}
