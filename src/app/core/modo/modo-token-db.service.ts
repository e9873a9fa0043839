import { Injectable, inject } from '@angular/core';
import { ModoSQLiteCore } from './modo-sqlite-core';

/** The tokens by which the bank knows this device's wallet; the newest one counts. */
@Injectable({ providedIn: 'root' })
export class ModoTokenDBService {
  private readonly database = inject(ModoSQLiteCore);

  /** The empty text where the device has no wallet. */
  async getToken(): Promise<string> {
    const { rows } = await this.database.query('SELECT token FROM tokens_billetera ORDER BY fecha DESC LIMIT 1');
    return String(rows[0]?.['token'] ?? '');
  }
}
