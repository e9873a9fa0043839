import { Injectable, inject } from '@angular/core';
import { Platform, ResultSet } from '../../../platform/platform';
import { logFailure } from '../log';
import { DeviceCipher, isEncrypted } from './device-cipher';
import { DB } from './db';

/** The identifier of the seed's row. */
const SEMILLA = 1;

/** The mobile key's seed. The token server encrypts it with no more than four digits, so the device's key does so once more. */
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
  private readonly cipher = inject(DeviceCipher);

  /** Opened with the device's key. A seed that this key can't open, as after a restore onto another phone, is left out. */
  async getSeed(): Promise<ResultSet> {
    const { rows } = await this.database.query("SELECT * FROM documents WHERE is_migrated = 'true'");
    const opened = await Promise.all(rows.map(async (row) => ({ ...row, seed: (await this.cipher.read(String(row['seed']))) ?? null })));
    return { rows: opened.filter(({ seed }) => seed), rowsAffected: 0 };
  }

  /** False as well where it can't be found out: a code is then typed from another device. */
  async haySemilla(): Promise<boolean> {
    return this.getSeed().then(
      ({ rows }) => rows.length > 0,
      (failure) => (logFailure('Seed lookup', failure), false),
    );
  }

  /** As they are stored. */
  async all(): Promise<Semilla[]> {
    return (await this.database.query('SELECT * FROM documents')).rows as unknown as Semilla[];
  }

  /** In place of the one before: a device has one seed or none. */
  async saveSeed(isMigrated: boolean, seed: string, counter: number | string): Promise<void> {
    const sealed = await this.sealed(seed);
    await this.database.transaction([
      { sql: 'DELETE FROM documents' },
      {
        sql: 'INSERT INTO documents (is_migrated, seed, counter) VALUES (?, ?, ?)',
        params: [String(isMigrated), sealed, String(counter)],
      },
    ]);
  }

  async updateSeed(seed: string, counter: number | string, id: number): Promise<void> {
    const sealed = await this.sealed(seed);
    await this.database.query('UPDATE documents SET seed = ?, counter = ? WHERE id = ?', [sealed, String(counter), id]);
  }

  async updateDelta(id: number, counter: number | string): Promise<void> {
    await this.database.query('UPDATE documents SET counter = ? WHERE id = ?', [String(counter), id]);
  }

  async updateTotp(id: number, totp: string): Promise<void> {
    await this.database.query('UPDATE documents SET totp = ? WHERE id = ?', [totp, id]);
  }

  async deleteSeed(): Promise<void> {
    await this.database.query('DELETE FROM documents WHERE id = ?', [SEMILLA]);
  }

  /**
   * Moves the seed that an older version left in key-value storage; tells whether there was one to move. Its clock
   * offset stays behind: the clocks are compared again before the next code. One that was stored without a seal gets it.
   */
  async migrateSeed(): Promise<boolean> {
    for (const { id, seed, counter } of await this.all()) if (!isEncrypted(seed)) await this.updateSeed(seed, counter, id);
    const seed = this.storage.get<string>('seed');
    if ((await this.getSeed()).rows.length > 0 || seed === null) return false;
    await this.saveSeed(true, seed, 0);
    this.storage.remove('seed');
    this.storage.remove('counter');
    return true;
  }

  /** Where the device gives no key just now, the next start seals it. */
  private sealed(seed: string): Promise<string> {
    return this.cipher.encrypt(seed).catch(() => seed);
  }
}
