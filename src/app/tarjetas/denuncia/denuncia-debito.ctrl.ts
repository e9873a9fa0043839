/*
 * Lists the customer's debit cards and keeps, for each one, the reason selected for its report.
 * The list is requested when the screen is created. `denunciar` takes a card, looks up its reason
 * in `elegidos` and passes both to the detail screen, which sends the report.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UltimosDigitosPipe } from '../../shared/formats/cuentas';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { SelectorComponent } from '../../shared/selector/selector.component';
import type { TarjetaDebitoCabal } from '../tarjetas.model';
import { TarjetasResource } from '../tarjetas.resource';
import { titular } from '../titular';
import { TIPOS_DENUNCIA } from './tipos-denuncia';

/** Asks which debit card was stolen or lost. */
@Component({
  imports: [FormsModule, InformacionComponent, ListadoComponent, ScreenComponent, SelectorComponent, UltimosDigitosPipe],
  templateUrl: './views/denuncia-debito.html',
})
export class DenunciaDebitoCtrl {
  private readonly resource = inject(TarjetasResource);
  readonly navigation = inject(NavigationService);
  readonly titular = titular();
  readonly tiposDenuncia = TIPOS_DENUNCIA;
  readonly listado = new Listado(async () => (await this.resource.getTarjetasDebito())?.tarjetas).pedirSiFalta();
  /**
   * Keyed by the card object itself, not by its number: a lookup needs the same object that was
   * used to store the reason. A card without a selection has no entry.
   */
  readonly elegidos = new Map<TarjetaDebitoCabal, string>();

  denunciar(tarjeta: TarjetaDebitoCabal): void {
    // The reason must be selected beforehand; the `!` doesn't check it, and a missing entry would
    // travel as undefined.
    this.navigation.go('banca.detalle-denuncia-debito', { tarjeta, tipoDenuncia: this.elegidos.get(tarjeta)! });
  }
}
