import { Injectable, inject } from '@angular/core';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';
import { ClaveMovilService } from './clave-movil.service';

@Injectable({ providedIn: 'root' })
export class ClaveMovilTotp {
  private readonly claveMovil = inject(ClaveMovilService);
  private readonly database = inject(SqliteWrapService);

  /** Compares this device's clock with the token server's again; does nothing where no seed is stored. */
  async getAndsaveDelta(): Promise<number | undefined> {
    const found = await this.database.getSeed();
    if (!this.database.existsSeed(found)) return undefined;
    const { delta } = await this.claveMovil.getTimeDelta();
    void this.database.updateDelta(this.database.seed(found).id, delta).catch(() => undefined);
    return delta;
  }
}
