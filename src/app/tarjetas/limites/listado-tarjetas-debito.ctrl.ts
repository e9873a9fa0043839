/*
 * Loads the debit cards when the screen is created and sends the chosen one to one of two routes
 * that change its limits. The two methods differ only in the route: one starts a permanent change,
 * the other a temporary one. Both pass the whole card as `data`, not just its number.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormatDebitCardPipe } from '../../shared/formats/cuentas';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import type { TarjetaDebitoCabal } from '../tarjetas.model';
import { TarjetasResource } from '../tarjetas.resource';
import { LimitesComponent } from './limites.component';

/** The debit cards with their limits, which can be changed temporarily or permanently. */
@Component({
  imports: [FormatDebitCardPipe, InformacionComponent, LeidoComponent, LimitesComponent, ListadoComponent, ScreenComponent],
  templateUrl: './views/listado-tarjetas-debito.html',
})
export class ListadoTarjetasDebitoCtrl {
  private readonly resource = inject(TarjetasResource);
  private readonly navigation = inject(NavigationService);
  /**
   * Keep this field below `resource`: fields are initialised in order, and the loader reads
   * `this.resource` when it runs. An empty answer gives undefined instead of an error.
   */
  readonly listado = new Listado(async () => (await this.resource.getTarjetasDebito())?.tarjetas).pedirSiFalta();

  modificar(tarjeta: TarjetaDebitoCabal): void {
    this.navigation.go('banca.tarjetas-modificar-limite', { data: { tarjeta } });
  }

  /**
   * A temporary change takes one step more: this route first asks which limit to change.
   */
  modificarTemporal(tarjeta: TarjetaDebitoCabal): void {
    this.navigation.go('banca.tarjetas-modificar-limite-temporal', { data: { tarjeta } });
  }
}
