import { Injectable, inject } from '@angular/core';
import { DeviceCipher } from '../core/database/device-cipher';
import { ModoSQLiteCore } from '../core/modo/modo-sqlite-core';

/** The cards' security codes that one QR payment keeps for the next. */
@Injectable({ providedIn: 'root' })
export class ModoTarjetasDBService {
  private readonly database = inject(ModoSQLiteCore);
  private readonly cipher = inject(DeviceCipher);

  /** `fechaIngreso` is in epoch milliseconds. A code that can't be read any more makes room for a new one. */
  async getTarjeta(cardId: string): Promise<{ cardId: string; cvv: string; fechaIngreso: number | null } | null> {
    const [row] = (await this.database.query('SELECT * FROM tarjetas WHERE cardId = ?', [String(cardId)])).rows;
    if (!row) return null;
    const cvv = await this.cipher.decrypt(String(row['cvv']));
    if (cvv !== undefined) return { cardId, cvv, fechaIngreso: row['fechaIngreso'] as number | null };
    await this.borrarTarjeta(cardId);
    return null;
  }

  /** Rejects where the card has a code already, which stays. */
  async guardarTarjeta(cardId: string, cvv: string): Promise<number> {
    const values = [String(cardId), await this.cipher.encrypt(String(cvv)), Date.now()];
    return (await this.database.query('INSERT INTO tarjetas (cardId, cvv, fechaIngreso) VALUES (?, ?, ?)', values)).rowsAffected;
  }

  async borrarTarjeta(cardId: string): Promise<number> {
    return (await this.database.query('DELETE FROM tarjetas WHERE cardId = ?', [String(cardId)])).rowsAffected;
  }
}
