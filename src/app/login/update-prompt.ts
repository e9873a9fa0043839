import { Injectable, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import type { ErrorBody } from '../core/http/error-body';
import { PopupService } from '../core/popup/popup.service';
import { AppUpdateService } from '../shared/nueva-app/app-update.service';

/** Asks the customer to update a version that the bank no longer accepts, or to use the browser until the store has the new one. */
@Injectable()
export class UpdatePrompt {
  private readonly platform = inject(Platform);
  private readonly popups = inject(PopupService);
  private readonly update = inject(AppUpdateService);

  show({ androidValido, iOSActivo }: ErrorBody): void {
    const { installedOn } = this.platform;
    const pending =
      installedOn === 'android' && androidValido === false
        ? 'Google play para Android'
        : installedOn === 'ios' && iOSActivo === false
          ? 'el App Store de Apple'
          : undefined;
    const text = pending
      ? `Aplicación en proceso de actualización en ${pending}. Rogamos utilizar momentáneamente la versión web móvil. `
      : 'Para continuar operando es necesario actualizar la aplicación Orvalenta Móvil Empresas. ¿Desea actualizarla ahora? ';
    this.popups.ask(text, '', [{ text: 'No' }, { text: 'Si', onTap: () => (pending ? this.update.goWeb() : this.update.updateApp()) }]);
  }
}
