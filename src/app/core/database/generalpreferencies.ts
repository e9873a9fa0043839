/*
 * Reads and writes named on/off settings in one table of the shared database. Callers pass flags
 * as booleans, but rows hold the texts "true" and "false", so a reader must compare text. Rows are
 * found by name, and an update does not create a missing row, so a setting has to be inserted
 * first.
 */
import { Injectable, inject } from '@angular/core';
import type { ResultSet } from '../../../platform/platform';
import { logFailure } from '../log';
import { DB } from './db';

export interface Preferencia {
  id: number;
  section: string;
  /** "true" in any letter case when it is on. */
  active: string;
  name: string;
  description: string;
}

/** The customer's settings for the screens, such as hidden amounts. */
@Injectable({ providedIn: 'root' })
export class Generalpreferencies {
  private readonly database = inject(DB);

  getAll(): Promise<ResultSet> {
    return this.database.query('SELECT * FROM generalpreferencies');
  }

  async getByName(name: string): Promise<Preferencia | undefined> {
    const { rows } = await this.database.query('SELECT * FROM generalpreferencies WHERE name = ?', [name]);
    return rows[0] as unknown as Preferencia | undefined;
  }

  /** Also false if the database can't be read. */
  async exists(name: string): Promise<boolean> {
    try {
      // Without the await, the promise itself would count as true and a failed read would escape
      // the catch.
      return !!(await this.getByName(name));
    } catch (failure) {
      logFailure('Preference', failure);
      return false;
    }
  }

  async insert({ section, active, name, description }: Omit<Preferencia, 'id' | 'active'> & { active: boolean }): Promise<void> {
    const sql = 'INSERT INTO generalpreferencies (section, active, name, description) VALUES (?, ?, ?, ?)';
    // The text "false" is truthy in JavaScript, so a stored flag can't be tested as a boolean.
    await this.database.query(sql, [section, String(active), name, description]);
  }

  async update({ active, name }: { active: boolean; name: string }): Promise<void> {
    await this.database.query('UPDATE generalpreferencies SET active = ? WHERE name = ?', [String(active), name]);
  }
}
