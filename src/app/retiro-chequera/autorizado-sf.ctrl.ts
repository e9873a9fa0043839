/*
 * Shows the signing widget for a cheque book authorization, with the `entrega` that the
 * confirmation screen passed on. Cancelling and the only result button both lead back to the
 * authorization screen, so they share one state name.
 */
import { Component } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { screenParams } from '../core/navigation/navigation.service';
import { PantallaFirmaComponent, AjustesFirma } from '../segundo-factor';

const state = 'banca.retiroChequera.autorizacion';

@Component({
  imports: [PantallaFirmaComponent],
  template: '<app-pantalla-firma titulo="Retiro de Chequeras" [ajustes]="ajustes" [entrega]="entrega" />',
})
export class AutorizadoSFCtrl {
  readonly entrega = screenParams<'banca.retiroChequera.segundo-factor'>().entrega;
  readonly ajustes: AjustesFirma = {
    boton: 'Confirmar',
    cancelar: { state },
    salidas: [{ texto: 'Volver', state }],
    codigoOperacion: CONST_CORE.codigoOperacion.AUTORIZACION_RETIRO,
  };
}
