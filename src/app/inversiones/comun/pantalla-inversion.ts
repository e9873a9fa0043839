import { inject } from '@angular/core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { listaDe } from '../../shared/list/listas';
import { CuentaConSaldos, CuentasComitentesResource } from '../cuentas-comitentes.resource';

/** Base class of the investment screens, with the services that all of them use. */
export abstract class PantallaInversion {
  protected readonly comitentes = inject(CuentasComitentesResource);
  protected readonly popups = inject(PopupService);
  protected readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly user = inject(UserService).user;

  /** Leaves out accounts without a number, because they can't be opened. */
  protected async cuentasDe(saldos: Promise<{ cuentas?: CuentaConSaldos[] }>): Promise<CuentaConSaldos[]> {
    return listaDe((await saldos)?.cuentas).filter(({ nroCuenta }) => nroCuenta);
  }

  /** Shows a failure in an alert. `titulo` is used only for the bank's own message: the generic one always has the title "Aviso". */
  protected avisar(fallo: unknown, titulo = 'Aviso'): void {
    void this.popups.failure(fallo, undefined, reasonOf(fallo) ? titulo : 'Aviso');
  }
}
