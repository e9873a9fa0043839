import { Injectable, inject } from '@angular/core';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';
import { logFailure } from '../core/log';

const name = 'showAmountsHome';

/** The customer's choice to see the amounts on the home, kept on the device. Hidden until it is known. */
@Injectable()
export class MostrarSaldos {
  private readonly database = inject(SqliteWrapService);
  showAmountsHome = false;

  leer(): Promise<void> {
    return this.tomar(async () => {
      if (await this.database.existsPreferency(name)) {
        const preferencia = await this.database.getPreferencyByName(name);
        return String(preferencia?.active).toLowerCase() === 'true';
      }
      const description = 'show or hidde the amoounts of each account';
      await this.database.insertPreferency({ section: 'cuentas', active: true, name, description });
      return true;
    });
  }

  cambiar(): Promise<void> {
    const active = !this.showAmountsHome;
    return this.tomar(async () => {
      await this.database.updatePreferency({ active, name });
      return active;
    });
  }

  /** The device's word counts: what it can't read or keep changes nothing. */
  private async tomar(eleccion: () => Promise<boolean>): Promise<void> {
    try {
      this.showAmountsHome = await eleccion();
    } catch (failure) {
      logFailure('Preference', failure);
    }
  }
}
