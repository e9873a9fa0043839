import { Injectable, inject } from '@angular/core';
import { logFailure } from '../log';
import { DeviceCipher } from '../database/device-cipher';
import { ModoSQLiteCore } from './modo-sqlite-core';

/** The tokens by which the bank knows this device's wallet; the newest one counts. They outlive the session. */
@Injectable({ providedIn: 'root' })
export class ModoTokenDBService {
  private readonly database = inject(ModoSQLiteCore);
  private readonly cipher = inject(DeviceCipher);

  /** An empty text if the device has no token, or can't decrypt it. */
  async getToken(): Promise<string> {
    const { rows } = await this.database.query('SELECT token FROM tokens_billetera ORDER BY fecha DESC, rowid DESC LIMIT 1');
    return (await this.cipher.read(String(rows[0]?.['token'] ?? ''))) ?? '';
  }

  /** Never rejects: the bank has already created the token, and a customer without it can get a new one. */
  async setToken(token: string | null | undefined): Promise<void> {
    if (!token) return;
    try {
      await this.database.query('INSERT INTO tokens_billetera (token, fecha) VALUES (?, ?)', [
        await this.cipher.encrypt(token),
        Date.now(),
      ]);
    } catch (failure) {
      logFailure('Wallet token', failure);
    }
  }

  /** Never rejects: the bank has withdrawn the token already. */
  async clearToken(): Promise<void> {
    await this.database.query('DELETE FROM tokens_billetera').catch((failure) => logFailure('Wallet token', failure));
  }
}
