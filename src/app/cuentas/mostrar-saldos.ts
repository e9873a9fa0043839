import { Injectable, inject } from '@angular/core';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';
import { logFailure } from '../core/log';
import { oneAtATime } from '../core/one-at-a-time';

const name = 'showAmountsHome';
const description = 'show or hidde the amoounts of each account';

/** The customer's choice to see the amounts on the home, stored on the device. The amounts are hidden until the choice has been read. */
@Injectable()
export class MostrarSaldos {
  private readonly database = inject(SqliteWrapService);
  showAmountsHome = false;

  leer(): Promise<void> {
    return this.tomar(async () => {
      const preferencia = await this.database.getPreferencyByName(name);
      return !preferencia || String(preferencia.active).toLowerCase() === 'true';
    });
  }

  /** Only a tap saves the setting. The default value isn't saved, because the first write in a browser downloads SQLite. */
  readonly cambiar = oneAtATime(() => {
    const active = !this.showAmountsHome;
    return this.tomar(async () => {
      if (await this.database.existsPreferency(name)) await this.database.updatePreferency({ active, name });
      else await this.database.insertPreferency({ section: 'cuentas', active, name, description });
      return active;
    });
  });

  /** Changes the setting only after the device has read or saved it. */
  private async tomar(eleccion: () => Promise<boolean>): Promise<void> {
    try {
      this.showAmountsHome = await eleccion();
    } catch (fallo) {
      logFailure('Preference', fallo);
    }
  }
}
