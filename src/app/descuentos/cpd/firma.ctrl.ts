/*
 * Signs a created paper cheque discount: it hands the entrega from the detail screen and the fixed
 * settings to the shared signing component, which does the work. Cancelling leads back to the
 * paper cheques menu.
 */
import { Component } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { PantallaFirmaComponent, AjustesFirma, irAlInicio } from '../../segundo-factor';

@Component({
  imports: [PantallaFirmaComponent],
  template:
    '<app-pantalla-firma titulo="Firma del descuento" volver="banca.cheques.menuChequesFisicos" [ajustes]="ajustes" [entrega]="entrega" />',
})
export class ChequesCpdSF {
  readonly entrega = screenParams<'banca.cheques.segundofactorCPD'>().entrega;
  readonly ajustes: AjustesFirma = {
    cancelar: { state: 'banca.cheques.menuChequesFisicos' },
    salidas: [irAlInicio],
    tituloCreada: 'Firma del descuento',
  };
}
