/*
 * Stores ATMs as JSON texts in a local SQL table, one row for each key. Both writing and reading
 * go through `open`, which prepares the database at its first use.
 */
import { Injectable, inject } from '@angular/core';
import { Database, Platform } from '../../../platform/platform';
import type { DocumentStore } from '../../core/database/db.service';
import type { Cajero } from './cajero.resource';

/** Every ATM that the phone has received, in its latest version. */
@Injectable({ providedIn: 'root' })
export class CajerosStore implements DocumentStore<Cajero> {
  private readonly platform = inject(Platform);
  private database?: Database;

  put(cajero: Cajero): Promise<void> {
    return this.bulkDocs([cajero]);
  }

  async bulkDocs(cajeros: Cajero[]): Promise<void> {
    const sql = 'INSERT OR REPLACE INTO cajeros (id, doc) VALUES (?, ?)';
    // An ATM without an id gets its coordinates as key, for example "-34.6,-58.4". The key must
    // stay the same between answers, or the replacement above would add a second row.
    const clave = ({ id, latitude, longitude }: Cajero) => String(id ?? [latitude, longitude]);
    await (await this.open()).transaction(cajeros.map((cajero) => ({ sql, params: [clave(cajero), JSON.stringify(cajero)] })));
  }

  async allDocs(): Promise<{ rows: { doc: Cajero }[] }> {
    const { rows } = await (await this.open()).query('SELECT doc FROM cajeros');
    return { rows: rows.map(({ doc }) => ({ doc: JSON.parse(String(doc)) })) };
  }

  private async open(): Promise<Database> {
    if (this.database) return this.database;
    const database = await this.platform.openDatabase('cajeros');
    await database.query('CREATE TABLE IF NOT EXISTS cajeros (id TEXT PRIMARY KEY, doc TEXT NOT NULL)');
    // Remembered only once the table exists, so after a failure the next call tries again.
    return (this.database = database);
  }
}
