/*
 * Shows the account's virtual cards and deletes one after a question. As with the instalment
 * plans, the class only configures `Vigentes`: how to get the cards, what to ask, how to delete
 * and what to say if that fails. The expiry formatter is exposed for the template.
 */
import { Component, inject } from '@angular/core';
import { ModalComponent } from '../../../core/modal/modal.component';
import { asText } from '../../../core/popup/safe-html';
import { IconComponent } from '../../../core/screen/icon.component';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { UltimosCuatroPipe } from '../../../shared/formats/cuentas';
import { enPesos } from '../../../shared/formats/importes';
import { LeidoComponent } from '../../../shared/leido/leido.component';
import type { TarjetaVirtualCabal } from '../cabal.model';
import { PesosComponent } from '../pesos.component';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { Vigentes } from '../vigentes';
import { VigentesComponent } from '../vigentes.component';
import { vencimientoDe } from './tarjeta-virtual';

/** The account's virtual cards, with the data that an online purchase needs. */
@Component({
  imports: [IconComponent, LeidoComponent, ModalComponent, PesosComponent, ScreenComponent, UltimosCuatroPipe, VigentesComponent],
  templateUrl: './views/tarjetas-virtuales.html',
  styles: '.plastico .boton-icono { margin: -10px; color: inherit }',
})
export class TarjetasVirtualesCtrl {
  private readonly resource = inject(TarjetaCabalResource);
  /**
   * Templates reach only members of the class, so the function needs a field. "2712" is written
   * "12/27".
   */
  readonly vencimientoDe = vencimientoDe;
  informacion = false;

  readonly virtuales = new Vigentes<TarjetaVirtualCabal>({
    pedir: this.resource.findTarjetasVirtuales,
    // The question is built from the card concerned, so its limit tells the customer which one is
    // about to go.
    pregunta: ({ limite }) => ({ titulo: 'Eliminar', texto: asText(`¿Desea eliminar la Tarjeta Virtual de ${enPesos(limite)}?`) }),
    // The spread brings the account's identification; the listed card adds its own `idTarjeta`,
    // which decides what is deleted.
    eliminar: ({ idTarjeta }, cuenta) => this.resource.eliminarTarjetaVirtual({ ...cuenta, idTarjeta }),
    falloAlEliminar: 'No se pudo eliminar la Tarjeta Virtual.',
  });
}
