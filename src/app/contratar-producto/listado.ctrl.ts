import { Component, inject } from '@angular/core';
import { reasonOrGeneric } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { HtmlDirective } from '../core/screen/html.directive';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { OperacionesResource } from '../segundo-factor';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { ContratarProductoService, Producto } from './contratar-producto.resource';

/** The products that wait for the customer's yes or no. */
@Component({
  selector: 'contratar-producto-listado',
  imports: [HtmlDirective, ListadoComponent, ScreenComponent],
  templateUrl: './views/listado.html',
})
export class ContratarProductoCtrl {
  private readonly service = inject(ContratarProductoService);
  private readonly operaciones = inject(OperacionesResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  readonly productos = new Listado<Producto>();
  vacio = 'No posees ningún producto disponible para su contratación.';
  /** Why the list may not be what the customer expects after a cancellation. */
  error?: string;

  constructor() {
    void this.productos.cargar(this.service.getListContratarProducto());
  }

  readonly cancelar = oneAtATime(async ({ operacionId }: Producto) => {
    const pregunta = '¿Estás seguro que deseas dar de baja la pre-contratación del producto?';
    if (!(await this.whileShown(this.popups.confirm(pregunta, 'Confirmar Baja del producto')))) return;
    this.error = undefined;
    try {
      await this.whileShown(this.operaciones.eliminarOperacion({ idOperacion: operacionId }));
      this.vacio = 'Usted no posee productos disponibles para contratar';
      await this.productos.reemplazar(this.service.getListContratarProducto());
    } catch (failure) {
      this.error = reasonOrGeneric(failure);
    }
  });
}
