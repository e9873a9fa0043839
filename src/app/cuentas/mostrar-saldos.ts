import { Injectable, inject } from '@angular/core';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';

const name = 'showAmountsHome';

/** The customer's choice to see the amounts on the home, kept on the device. Hidden until it is known. */
@Injectable()
export class MostrarSaldos {
  private readonly database = inject(SqliteWrapService);
  showAmountsHome = false;

  async leer(): Promise<void> {
    if (await this.database.existsPreferency(name)) {
      const preferencia = await this.database.getPreferencyByName(name);
      this.showAmountsHome = String(preferencia?.active).toLowerCase() === 'true';
    } else {
      const description = 'show or hidde the amoounts of each account';
      await this.database.insertPreferency({ section: 'cuentas', active: true, name, description });
      this.showAmountsHome = true;
    }
  }

  async cambiar(): Promise<void> {
    await this.database.updatePreferency({ active: !this.showAmountsHome, name });
    this.showAmountsHome = !this.showAmountsHome;
  }
}
