import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';

/** For the foot of a screen: cards are paid among the bills that are due. */
@Component({
  selector: 'pagar-tarjetas',
  template: `
    <div class="barra-seleccion">
      <button type="button" class="boton" (click)="navigation.go('banca.pagoservicios.listados.proximos')">Pagar Tarjetas</button>
    </div>
  `,
})
export class PagarTarjetasComponent {
  readonly navigation = inject(NavigationService);
}
