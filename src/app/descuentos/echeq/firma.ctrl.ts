/*
 * Hands the delivery received from the previous screen, together with the eCheq settings, to the
 * shared signing screen.
 */
import { Component } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { ajustesEcheq } from '../../echeq';
import { PantallaFirmaComponent } from '../../segundo-factor';

@Component({
  imports: [PantallaFirmaComponent],
  template: `
    <app-pantalla-firma
      titulo="Operación pendiente de firma"
      tituloResultado="Descuento y Negociación"
      [ajustes]="ajustes"
      [entrega]="entrega"
    />
  `,
})
export class FirmarDescuentoCtrl {
  readonly entrega = screenParams<'banca.echeq.firmarEnvioDescuento'>().entrega;
  /**
   * Kept as a field because a template can only reach members of its component, not imports.
   */
  readonly ajustes = ajustesEcheq;
}
