/*
 * Decides whether a notice may show now, and records the day when it does. The caller first asks
 * for a turn by business key, and then hands that same turn back to have the view stored. A failed
 * read gives a turn that neither shows nor writes anything.
 */
import { Injectable, inject } from '@angular/core';
import { logFailure } from '../log';
import { DB } from './db';

const DAY = 86_400_000;

export interface Turno {
  canShow: boolean;
  isFirstTime: boolean;
}

/** The last day, in UTC, on which each migration notice of the accounts home was seen. */
@Injectable({ providedIn: 'root' })
export class MigracionPopup {
  private readonly database = inject(DB);

  /** A notice can show several times on one day, and then stays hidden for three days. */
  async hasToViewToday(businessPk: string): Promise<Turno> {
    try {
      const { rows } = await this.database.query('SELECT ultimaVista FROM migracionpopup WHERE businesspk = ?', [businessPk]);
      if (!rows.length) return { canShow: true, isFirstTime: true };
      // The stored day counts from midnight UTC. Seen on the 24th, at 15:00 on the 24th 15 hours
      // make 1, on the 25th 39 hours make 2, and on the 28th 111 hours make 5.
      const days = Math.ceil(Math.abs(Date.now() - Date.parse(String(rows[0]['ultimaVista']))) / DAY);
      return { canShow: days <= 1 || days > 4, isFirstTime: false };
    } catch (failure) {
      logFailure('Last view of a notice', failure);
      return { canShow: false, isFirstTime: false };
    }
  }

  async markAsViewedToday(idPopup: number, businessPk: string, { canShow, isFirstTime }: Turno): Promise<void> {
    const today = new Date().toISOString().slice(0, 10);
    try {
      if (isFirstTime) {
        await this.database.query(
          `INSERT INTO migracionpopup (idPopup, businesspk, ultimaVista) SELECT ?, ?, ?
           WHERE NOT EXISTS (SELECT 1 FROM migracionpopup WHERE businesspk = ?)`,
          [idPopup, businessPk, today, businessPk],
        );
      } else if (canShow) {
        // A hidden notice must not move the date, or its rest would start over at each visit.
        await this.database.query('UPDATE migracionpopup SET ultimaVista = ? WHERE businesspk = ?', [today, businessPk]);
      }
    } catch (failure) {
      logFailure('View of a notice', failure);
    }
  }
}
