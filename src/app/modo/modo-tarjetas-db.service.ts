import { Injectable, inject } from '@angular/core';
import { DeviceCipher } from '../core/database/device-cipher';
import { ModoSQLiteCore } from '../core/modo/modo-sqlite-core';

/** Stores the cards' security codes for the next QR payment. */
@Injectable({ providedIn: 'root' })
export class ModoTarjetasDBService {
  private readonly database = inject(ModoSQLiteCore);
  private readonly cipher = inject(DeviceCipher);

  /** `fechaIngreso` is in epoch milliseconds. A code that can't be decrypted any more is deleted, so that a new one can be stored. */
  async getTarjeta(cardId: string): Promise<{ cardId: string; cvv: string; fechaIngreso: number | null } | null> {
    const [row] = (await this.database.query('SELECT * FROM tarjetas WHERE cardId = ?', [String(cardId)])).rows;
    if (!row) return null;
    const cvv = await this.cipher.decrypt(String(row['cvv']));
    if (cvv !== undefined) return { cardId, cvv, fechaIngreso: row['fechaIngreso'] as number | null };
    await this.borrarTarjeta(cardId);
    return null;
  }

  /** Rejects if the card already has a code, which doesn't change. */
  async guardarTarjeta(cardId: string, cvv: string): Promise<number> {
    const values = [String(cardId), await this.cipher.encrypt(String(cvv)), Date.now()];
    return (await this.database.query('INSERT INTO tarjetas (cardId, cvv, fechaIngreso) VALUES (?, ?, ?)', values)).rowsAffected;
  }

  async borrarTarjeta(cardId: string): Promise<number> {
    return (await this.database.query('DELETE FROM tarjetas WHERE cardId = ?', [String(cardId)])).rowsAffected;
  }
}
