import { inject } from '@angular/core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { listaDe } from '../../shared/list/rows';
import { CuentaConSaldos, CuentasComitentesResource } from '../cuentas-comitentes.resource';

/** What every screen of the investments works with. */
export abstract class PantallaInversion {
  protected readonly comitentes = inject(CuentasComitentesResource);
  protected readonly popups = inject(PopupService);
  protected readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly user = inject(UserService).user;

  /** One without its number can't be opened. */
  protected async cuentasDe(saldos: Promise<{ cuentas?: CuentaConSaldos[] }>): Promise<CuentaConSaldos[]> {
    return listaDe((await saldos)?.cuentas).filter(({ nroCuenta }) => nroCuenta);
  }

  /** The title is for the bank's own words; the generic text is always an "Aviso". */
  protected avisar(fallo: unknown, titulo = 'Aviso'): void {
    void this.popups.failure(fallo, undefined, reasonOf(fallo) ? titulo : 'Aviso');
  }
}
