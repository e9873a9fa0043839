import { Component } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { PantallaFirmaComponent, SigningHost, irAlInicio } from '../../segundo-factor';

@Component({
  imports: [PantallaFirmaComponent],
  template:
    '<app-pantalla-firma titulo="Firma del descuento" volver="banca.cheques.menuChequesFisicos" [host]="host" [entrega]="entrega" />',
})
export class ChequesCpdSF {
  readonly entrega = screenParams<'banca.cheques.segundofactorCPD'>().entrega;
  readonly host: SigningHost = {
    cancelar: { state: 'banca.cheques.menuChequesFisicos' },
    salidas: [irAlInicio],
    tituloCreada: 'Firma del descuento',
  };
}
