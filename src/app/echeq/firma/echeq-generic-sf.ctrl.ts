import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { Entrega, PantallaFirmaComponent } from '../../segundo-factor';
import { Fila, FilasComponent } from '../../shared/dato/filas.component';
import { ajustesEcheq } from './ajustes';
import { PantallaFirma, botones } from './botones';

export interface FirmaParams {
  entrega: Entrega;
  /** Rows about the operation to show with the result. */
  detalle?: Fila[];
}

/** The signing screen of eCheq operations. If the operation has already ended, it shows the result at once. */
@Component({
  imports: [FilasComponent, PantallaFirmaComponent],
  template: `
    <app-pantalla-firma titulo="Confirmar" [ajustes]="ajustes" [entrega]="params.entrega">
      @if (params.detalle; as datos) {
        <ng-template #detalle><app-filas [filas]="datos" /></ng-template>
      }
    </app-pantalla-firma>
  `,
})
export class EcheqGenericSFCtrl {
  readonly params = screenParams<PantallaFirma>();
  readonly ajustes = { ...ajustesEcheq, boton: botones[inject(NavigationService).current as PantallaFirma] };
}
