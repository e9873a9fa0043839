import { inject } from '@angular/core';
import { PopupService } from '../core/popup/popup.service';
import { whileShown } from '../core/while-shown';
import { CargaVirtualResource } from './carga-virtual.resource';
import { TarjetaDebito } from './tarjeta-debito';

/**
 * For a controller, while it is being built. The list, the adhesion form and the confirmation are entered only while the
 * bank lists the categories for this card: the returned function asks, and tells the customer why not.
 */
export function servicioDisponible(): () => Promise<boolean> {
  const resource = inject(CargaVirtualResource);
  const tarjeta = inject(TarjetaDebito);
  const popups = inject(PopupService);
  const shown = whileShown();
  return async () => {
    try {
      await shown(resource.getRubros({ numeroTarjeta: await tarjeta.numero }));
      return true;
    } catch (failure) {
      void popups.failure(failure);
      return false;
    }
  };
}
