/*
 * Keeps the switch in the `showSaldo` table through plain SQL, holding no copy in memory.
 */
import { Injectable, inject } from '@angular/core';
import { ModoSQLiteCore } from '../../core/modo/modo-sqlite-core';

/** Whether balances show: one row in the wallet's database. */
@Injectable({ providedIn: 'root' })
export class ViewSaldoService {
  private readonly database = inject(ModoSQLiteCore);

  async getViewSaldo(): Promise<{ id: number; status: number } | null> {
    const { rows } = await this.database.query('SELECT * FROM showSaldo');
    return (rows[0] as { id: number; status: number } | undefined) ?? null;
  }

  /**
   * Adds a row on each call and stores the number as given.
   */
  async guardar(status: number): Promise<number> {
    return (await this.database.query('INSERT INTO showSaldo (status) VALUES (?)', [status])).rowsAffected;
  }

  /**
   * Updates whatever rows exist. On an empty table it changes nothing and returns 0, so `guardar`
   * must come first.
   */
  async actualizar(valor: number): Promise<number> {
    return (await this.database.query('UPDATE showSaldo SET status = ?', [valor === 1 ? 1 : 0])).rowsAffected;
  }
}
