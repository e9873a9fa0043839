import { inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import type { StateName } from '../../core/navigation/states';
import { PopupService } from '../../core/popup/popup.service';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';

const alFirmante =
  'Le solicitamos que actualice la siguiente Encuesta a fin de mantener vigente su Perfil de Inversor en nuestra base de datos.';
const alOperador =
  'No es posible ingresar la operación hasta tanto un firmante de la cuenta ingrese al módulo Ahorro e Inversiones y actualice el Test.';

/**
 * Returns a function that checks whether the customer may invest. Needs an injection context. If the investor's survey has
 * expired, a signer must complete it and then continues to `route`; an operator who isn't a signer returns to the investments
 * menu.
 */
export function controlEncuesta(route: StateName): (encuestaVigente?: string) => Promise<boolean> {
  const popups = inject(PopupService);
  const navigation = inject(NavigationService);
  const { operadorFirmante } = inject(UserService).user;
  const shown = whileShown();

  return async (encuestaVigente) => {
    const firmante = Number(operadorFirmante ?? NaN);
    if (encuestaVigente !== 'N' || (firmante !== 1 && firmante !== 0)) return true;
    await shown(firmante ? popups.inform(alFirmante) : popups.inform(alOperador, 'Test al inversor desactualizado'));
    if (firmante) navigation.go('banca.cuentaComitente.encuesta', { route });
    else navigation.go('banca.inversiones');
    return false;
  };
}
