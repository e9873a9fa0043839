import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { Entrega, PantallaFirmaComponent } from '../../segundo-factor';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import { hostEcheq } from './host';
import { Host, hosts } from './hosts';

export interface FirmaParams {
  entrega: Entrega;
  /** Rows about the operation to show with the result. */
  detalle?: Fila[];
}

/** The signing screen of all eCheq operations. If the operation has already ended, it shows the result at once. */
@Component({
  imports: [FilasComponent, PantallaFirmaComponent],
  template: `
    <app-pantalla-firma titulo="Confirmar" [host]="host" [entrega]="params.entrega">
      @if (params.detalle; as datos) {
        <ng-template #detalle><app-filas [filas]="datos" /></ng-template>
      }
    </app-pantalla-firma>
  `,
})
export class EcheqGenericSFCtrl {
  readonly params = screenParams<Host>();
  readonly host = { ...hostEcheq, boton: hosts[inject(NavigationService).current as Host] };
}
