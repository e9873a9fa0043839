/*
 * Lists the products waiting for the customer and lets one be cancelled. `cancelar` runs in a
 * strict order: confirmation, request to the bank, then removal from the list. A failed request
 * rejects at its `await`, so the list and its empty text stay as they were.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { ContratarProductoService, Producto } from './contratar-producto.service';

/** The products that the customer can contract or cancel. */
@Component({
  imports: [ListadoComponent, ScreenComponent],
  templateUrl: './views/listado.html',
})
export class ContratarProductoCtrl {
  private readonly service = inject(ContratarProductoService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  readonly productos = new Listado(() => this.service.getListContratarProducto()).pedirSiFalta();
  vacio = 'No posees ningún producto disponible para su contratación.';

  readonly cancelar = oneAtATime(async ({ operacionId }: Producto) => {
    const pregunta = '¿Estás seguro que deseas dar de baja la pre-contratación del producto?';
    // A declined question ends here, before anything is sent.
    if (!(await this.whileShown(this.popups.confirm(pregunta, 'Confirmar Baja del producto')))) return;
    await this.whileShown(this.service.cancelar({ idOperacion: operacionId }));
    // Changed before the removal, so the new wording is already set if the last product goes.
    this.vacio = 'Usted no posee productos disponibles para contratar';
    // The argument starts a new request for the list. It is evaluated after the cancellation has
    // succeeded, so the bank is asked about the state that follows it.
    await this.productos.quitar((producto) => producto.operacionId === operacionId, this.service.getListContratarProducto());
  });
}
