import { inject } from '@angular/core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { CuentasComitentesResource } from '../cuentas-comitentes.resource';

/** What every screen of the investments works with. */
export abstract class PantallaInversion {
  protected readonly comitentes = inject(CuentasComitentesResource);
  protected readonly popups = inject(PopupService);
  protected readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly user = inject(UserService).user;

  /** The title is for the bank's own words; the generic text is always an "Aviso". */
  protected avisar(fallo: unknown, titulo = 'Aviso'): void {
    void this.popups.failure(fallo, undefined, reasonOf(fallo) ? titulo : 'Aviso');
  }
}
