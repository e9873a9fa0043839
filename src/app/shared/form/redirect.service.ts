import { Injectable, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import type { StateName } from '../../core/navigation/states';
import { PopupService } from '../../core/popup/popup.service';

/** The way back from a form. */
@Injectable({ providedIn: 'root' })
export class RedirectService {
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);

  /** Asks first where the customer has changed the form. */
  async mensajeRedirect(state: StateName, form?: { dirty: boolean | null }, params?: object): Promise<void> {
    if (form?.dirty && !(await this.popups.confirm('¿Está seguro que desea abandonar la operación?'))) return;
    this.navigation.go(state, params);
  }
}
