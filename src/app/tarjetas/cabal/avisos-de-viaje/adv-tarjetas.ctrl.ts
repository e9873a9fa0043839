/*
 * First step of a travel notice: it loads the account's cards, lets the customer mark some and
 * stores them in the shared notice, where the next step looks for them.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../../core/navigation/navigation.service';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { FormsModule } from '../../../shared/form/forms.module';
import { Listado } from '../../../shared/list/listado';
import { Seleccion } from '../../../shared/list/seleccion';
import type { PlasticoCabal } from '../cabal.model';
import { ElegirPlasticoComponent } from '../elegir-plastico.component';
import { TarjetaCabalResource } from '../tarjeta-cabal.resource';
import { TarjetaCabalService } from '../tarjeta-cabal.service';

/** Asks which cards the customer will use on the trip. */
@Component({
  imports: [ElegirPlasticoComponent, FormsModule, ScreenComponent],
  templateUrl: './views/adv-tarjetas.html',
})
export class AdvTarjetasCtrl {
  private readonly cabal = inject(TarjetaCabalService);
  private readonly resource = inject(TarjetaCabalResource);
  readonly navigation = inject(NavigationService);
  /**
   * `findTarjetasPorCuenta` is passed without its object, so it must not depend on how it is
   * called. The field stays below `cabal` and `resource`, which its loader uses.
   */
  readonly tarjetas = new Listado(() => this.cabal.pedir(this.resource.findTarjetasPorCuenta)).pedirSiFalta();
  readonly seleccion = new Seleccion<PlasticoCabal>();

  continuar(): void {
    // The cards keep the order of the list, not that of marking. Only this property is written, so
    // a destination or dates already in the notice remain.
    this.cabal.aviso.tarjetasSeleccionadas = this.tarjetas.items.filter((tarjeta) => this.seleccion.tiene(tarjeta));
    this.navigation.go('banca.adv-destino');
  }
}
