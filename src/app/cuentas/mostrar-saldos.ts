import { Injectable, inject } from '@angular/core';
import { Generalpreferencies } from '../core/database/generalpreferencies';
import { logFailure } from '../core/log';
import { oneAtATime } from '../core/one-at-a-time';

const name = 'showAmountsHome';
const description = 'show or hidde the amoounts of each account';

/** The customer's choice to see the amounts on the home, kept on the device. Hidden until it is known. */
@Injectable()
export class MostrarSaldos {
  private readonly preferencias = inject(Generalpreferencies);
  showAmountsHome = false;

  leer(): Promise<void> {
    return this.tomar(async () => {
      const preferencia = await this.preferencias.getByName(name);
      return !preferencia || String(preferencia.active).toLowerCase() === 'true';
    });
  }

  /** Only a choice is written: in a browser the first write downloads SQLite. */
  readonly cambiar = oneAtATime(() => {
    const active = !this.showAmountsHome;
    return this.tomar(async () => {
      if (await this.preferencias.exists(name)) await this.preferencias.update({ active, name });
      else await this.preferencias.insert({ section: 'cuentas', active, name, description });
      return active;
    });
  });

  /** The device's word counts: what it can't read or keep changes nothing. */
  private async tomar(eleccion: () => Promise<boolean>): Promise<void> {
    try {
      this.showAmountsHome = await eleccion();
    } catch (failure) {
      logFailure('Preference', failure);
    }
  }
}
