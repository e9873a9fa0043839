/*
 * Fetches the reference rate and opens the account screen with it, or shows an alert.
 */
import { inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { alreadyReported } from '../../core/http/error-body';
import { reasonOf } from '../../core/http/outcome';
import { readDecimal } from '../../core/money';
import { NavigationService } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { DescuentosResource } from '../descuentos.resource';

/** Starts a discount of paper cheques. It needs the bank's rate: without one, only an alert shows. */
export async function descontarCpd(): Promise<void> {
  // All three are injected before the first await, because inject() only works synchronously
  // within an injection context.
  const [resource, navigation, popups] = [inject(DescuentosResource), inject(NavigationService), inject(PopupService)];
  const avisar = (texto: string = CONST_CORE.mensajeError.generico) => popups.getAlert(texto, 'Aviso', [{ text: 'Volver' }]);
  try {
    const tasaCpd = readDecimal((await resource.getTasaCpd())?.tasa);
    // Tests for NaN and not for a falsy value, so a rate of 0 still goes on.
    if (Number.isNaN(tasaCpd)) void avisar();
    else navigation.go('banca.cheques.seleccionarCuentaCpd', { tasaCpd });
  } catch (fallo) {
    // If reasonOf gives undefined, the default parameter supplies the generic text.
    if (!alreadyReported(fallo)) void avisar(reasonOf(fallo));
  }
}
