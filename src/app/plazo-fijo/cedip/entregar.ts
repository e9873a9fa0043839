import { inject } from '@angular/core';
import { evenIfRefused } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { whileShown } from '../../core/while-shown';
import type { RespuestaCreacion } from '../../segundo-factor';
import type { FirmaCedip } from './cedip-sf.ctrl';

/**
 * Returns a function that waits for the bank's answer to an operation. Needs an injection context. An answer with status 200,
 * even a refusal, opens the signing screen; any other failure shows an alert and returns false.
 */
export function entregador() {
  const navigation = inject(NavigationService);
  const popups = inject(PopupService);
  const shown = whileShown();
  return async (data: FirmaCedip['data'], pedido: Promise<RespuestaCreacion | undefined>): Promise<boolean> => {
    try {
      navigation.go('banca.plazofijo.segundofactorcedip', { data, operacion: await shown(evenIfRefused(pedido)) });
      return true;
    } catch (fallo) {
      void popups.failure(fallo);
      return false;
    }
  };
}
