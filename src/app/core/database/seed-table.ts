import { Injectable, inject } from '@angular/core';
import { Platform, ResultSet } from '../../../platform/platform';
import { logFailure } from '../log';
import { DeviceCipher, isEncrypted } from './device-cipher';
import { DB } from './db';

/** The identifier of the seed's row. */
const SEMILLA = 1;

/** The mobile key's seed. The token server encrypts it with only four digits, so it is encrypted again with the device's key. */
export interface Semilla {
  id: number;
  is_migrated: string;
  seed: string;
  /** How far the device's clock runs ahead of the token server's, in milliseconds. */
  counter: string;
  /** Empty until the code generator has compared the clocks for its first code. */
  totp: string | null;
}

@Injectable({ providedIn: 'root' })
export class Document {
  private readonly database = inject(DB);
  private readonly storage = inject(Platform).storage;
  private readonly cipher = inject(DeviceCipher);

  /** Decrypts the seed with the device's key. Leaves out a seed that this key can't decrypt, for example because the old key is lost. */
  async getSeed(): Promise<ResultSet> {
    const { rows } = await this.database.query("SELECT * FROM documents WHERE is_migrated = 'true'");
    const opened = await Promise.all(rows.map(async (row) => ({ ...row, seed: (await this.cipher.read(String(row['seed']))) ?? null })));
    return { rows: opened.filter(({ seed }) => seed), rowsAffected: 0 };
  }

  /** Also false if the database can't be read: the customer then types a code from another device. */
  async haySemilla(): Promise<boolean> {
    return this.getSeed().then(
      ({ rows }) => rows.length > 0,
      (failure) => (logFailure('Seed lookup', failure), false),
    );
  }

  /** The rows as they are stored, with the encrypted seed. */
  async all(): Promise<Semilla[]> {
    return (await this.database.query('SELECT * FROM documents')).rows as unknown as Semilla[];
  }

  /** Replaces the previous seed, because a device has only one. */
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
   * Moves the seed that an older version left in key-value storage, and returns whether it did. The clock offset is not moved:
   * the code generator compares the clocks again. Also encrypts a seed that was stored without encryption.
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

  /** If the device's key is not available now, the seed is encrypted at the next start. */
  private sealed(seed: string): Promise<string> {
    return this.cipher.encrypt(seed).catch(() => seed);
  }
}
