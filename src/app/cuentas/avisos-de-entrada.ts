import { Injectable, inject } from '@angular/core';
import { AvisosService } from '../avisos';
import { UserService } from '../core/user/user.service';
import { SegurosService } from '../seguros';

/** What the bank shows over the home, one after the other. A first signature that is still missing comes before all of it. */
@Injectable({ providedIn: 'root' })
export class AvisosDeEntrada {
  private readonly users = inject(UserService);
  private readonly seguros = inject(SegurosService);
  private readonly avisos = inject(AvisosService);

  async mostrar(login: boolean): Promise<void> {
    const { user } = this.users;
    if (user.firmaPrimerIngreso) return;
    if (user.mostrarPopupSeguros) {
      // Once in a session.
      user.mostrarPopupSeguros = false;
      await this.seguros.mostrarAvisosSeguro();
    }
    if (login && !user.tienePopup) await this.avisos.mostrarAvisos();
  }
}
