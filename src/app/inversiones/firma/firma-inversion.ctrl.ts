import { Component } from '@angular/core';
import { onBackButton } from '../../core/navigation/back-button';
import { screenParams } from '../../core/navigation/navigation.service';
import { PantallaFirmaComponent, RespuestaCreacion, leerCreacion } from '../../segundo-factor';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import { firmas } from './firmas';

export interface FirmaParams {
  tipo: keyof typeof firmas;
  /** What the create call answered. */
  operacion?: RespuestaCreacion;
  /** Rows about the operation to show with the result. */
  detalle?: Fila[];
}

/** The signing screen of all investment operations. */
@Component({
  imports: [FilasComponent, PantallaFirmaComponent],
  template: `
    <app-pantalla-firma [titulo]="firma.titulo" [ajustes]="firma.ajustes" [entrega]="entrega">
      @if (params.detalle; as filas) {
        <ng-template #detalle><app-filas [filas]="filas" /></ng-template>
      }
    </app-pantalla-firma>
  `,
})
export class FirmaInversionCtrl {
  readonly params: FirmaParams = screenParams<'banca.monex.segundo-factor'>();
  readonly firma = firmas[this.params.tipo];
  readonly entrega = leerCreacion(this.params.operacion, { tipoOperacion: this.firma.ajustes.codigoOperacion });

  constructor() {
    // If the operation links bank accounts to a custody account or unlinks them, the phone's back button does nothing: the customer
    // leaves with the screen's own buttons.
    if (this.params.tipo === 'vinculacion') onBackButton(() => undefined);
  }
}
