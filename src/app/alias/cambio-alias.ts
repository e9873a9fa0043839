import { inject } from '@angular/core';
import { listen } from '../core/events/event.service';
import { evenIfRefused, takeReason } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { whileShown } from '../core/while-shown';
import { AccionAlias, AliasService, CuentaAlias } from './alias.service';

export interface SeleccionAlias {
  /** The list gets these accounts back when the customer returns to it. */
  cuentas: CuentaAlias[];
  cuentaSelecc: CuentaAlias;
}

export interface CambioAlias extends SeleccionAlias {
  accion: AccionAlias;
  /** The new alias, or the alias to delete. */
  alias?: string;
}

/** Returns the action that requests the challenge and opens the signature. Needs an injection context. */
export function pedirFirma() {
  const service = inject(AliasService);
  const navigation = inject(NavigationService);
  const popups = inject(PopupService);
  const shown = whileShown();
  listen('session:userBlocked', (fallo) => popups.inform(takeReason(fallo), 'SegundoFactor'));

  return oneAtATime(async (dataAlias: CambioAlias) => {
    const response = await shown(evenIfRefused(service.solicitarFirma({ idCuenta: dataAlias.cuentaSelecc.id })));
    navigation.go('banca.alias.segundoFactor', { response, dataAlias });
  });
}
