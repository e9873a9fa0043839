/*
 * Shows the outcome of creating a surplus payment and lets the customer sign it. It hands the
 * entrega parameter to the shared signing screen, with the states where cancelling and the exits
 * lead.
 */
import { Component } from '@angular/core';
import { screenParams } from '../core/navigation/navigation.service';
import { PantallaFirmaComponent, AjustesFirma, irAlInicio } from '../segundo-factor';

const menu = 'banca.transferencias.menu';

@Component({
  imports: [PantallaFirmaComponent],
  template: `
    <app-pantalla-firma
      titulo="Confirmación de solcitud"
      volver="banca.pago-excedentes.cuentaDebitar"
      [ajustes]="ajustes"
      [entrega]="entrega"
    />
  `,
})
export class PagoExcedentesSFCtrl {
  readonly entrega = screenParams<'banca.pago-excedentes.sf'>().entrega;

  readonly ajustes: AjustesFirma = {
    cancelar: { state: menu },
    salidas: [{ texto: 'Volver al menú', state: menu }, irAlInicio],
    tituloCreada: 'Operación exitosa',
  };
}
