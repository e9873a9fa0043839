import { Injectable, inject } from '@angular/core';
import { Platform, ResultSet } from '../../../platform/platform';
import { CONST_CORE } from '../config/const-core';
import { DB } from './db';

/** The mobile key's seed, encrypted as the token server sent it. */
export interface Semilla {
  id: number;
  is_migrated: string;
  seed: string;
  /** How far the device's clock runs ahead of the token server's, in milliseconds. */
  counter: string;
  /** Empty until a code has been shown after the clocks were compared. */
  totp: string | null;
}

@Injectable({ providedIn: 'root' })
export class Document {
  private readonly database = inject(DB);
  private readonly storage = inject(Platform).storage;

  getSeed(): Promise<ResultSet> {
    return this.database.query("SELECT * FROM documents WHERE is_migrated = 'true'");
  }

  async all(): Promise<Semilla[]> {
    return (await this.database.query('SELECT * FROM documents')).rows as unknown as Semilla[];
  }

  /** In place of the one before: a device has one seed or none. */
  saveSeed(isMigrated: boolean, seed: string, counter: number | string): Promise<void> {
    return this.database.transaction([
      { sql: 'DELETE FROM documents' },
      {
        sql: 'INSERT INTO documents (is_migrated, seed, counter) VALUES (?, ?, ?)',
        params: [String(isMigrated), seed, String(counter)],
      },
    ]);
  }

  async updateSeed(seed: string, counter: number | string, id: number): Promise<void> {
    await this.database.query('UPDATE documents SET seed = ?, counter = ? WHERE id = ?', [seed, String(counter), id]);
  }

  async updateDelta(id: number, counter: number | string): Promise<void> {
    await this.database.query('UPDATE documents SET counter = ? WHERE id = ?', [String(counter), id]);
  }

  async updateTotp(id: number, totp: string): Promise<void> {
    await this.database.query('UPDATE documents SET totp = ? WHERE id = ?', [totp, id]);
  }

  async deleteSeed(): Promise<void> {
    await this.database.query('DELETE FROM documents WHERE id = ?', [CONST_CORE.sqlite.keySeed]);
  }

  /**
   * Moves the seed that an older version left in key-value storage; tells whether there was one to move. Its clock
   * offset stays behind: the clocks are compared again before the next code.
   */
  async migrateSeed(): Promise<boolean> {
    const seed = this.storage.get<string>('seed');
    if ((await this.getSeed()).rows.length > 0 || seed === null) return false;
    await this.saveSeed(true, seed, 0);
    this.storage.remove('seed');
    this.storage.remove('counter');
    return true;
  }
}
