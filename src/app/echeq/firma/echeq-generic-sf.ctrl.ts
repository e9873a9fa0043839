import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { Entrega, PantallaFirmaComponent, SigningHost, irAlInicio } from '../../segundo-factor';
import type { Datos } from '../campos/datos';
import { DatosComponent } from '../campos/datos.component';
import { Host, hosts } from './hosts';

export interface FirmaParams {
  entrega: Entrega;
  /** What the result repeats of the operation, if anything. */
  detalle?: Datos;
}

const volverAlMenu = { texto: 'Volver al Menú', state: 'banca.cheques.menu' };

/** Has any eCheq operation signed, or shows how it has ended already. */
@Component({
  selector: 'echeq-confirma',
  imports: [DatosComponent, PantallaFirmaComponent],
  template: `
    <app-pantalla-firma titulo="Confirmar" [host]="host" [entrega]="params.entrega">
      @if (params.detalle; as datos) {
        <ng-template #detalle><echeq-datos [datos]="datos" /></ng-template>
      }
    </app-pantalla-firma>
  `,
})
export class EcheqGenericSFCtrl {
  readonly params = screenParams<Host>();
  readonly host: SigningHost = {
    boton: hosts[inject(NavigationService).current as Host],
    cancelar: { state: volverAlMenu.state },
    salidas: [volverAlMenu, irAlInicio],
    salidasActivacion: [volverAlMenu, irAlInicio],
  };
}
