import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';

/** A button for a screen's footer. It opens the list of due bills, where the customer pays the cards. */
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
