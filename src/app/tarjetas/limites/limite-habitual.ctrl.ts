/*
 * Offers the other classes of limits for a debit card and takes the choice to the confirmation.
 * The `data` object from the params is shared by the screens of the change: it is cleared on
 * entry, holds the list of offers and is passed on by `continuar`.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormatDebitCardPipe } from '../../shared/formats/cuentas';
import { FormsModule } from '../../shared/form/forms.module';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { TarjetasResource } from '../tarjetas.resource';
import { ofrecidosPara, sinNuevoLimite } from './cambio-limite';
import { LimitesComponent } from './limites.component';

/** Moves a debit card to another class of limits. */
@Component({
  imports: [DatoComponent, FormatDebitCardPipe, FormsModule, LimitesComponent, ScreenComponent, SelectorComponent],
  templateUrl: './views/limite-habitual.html',
})
export class LimiteHabitualCtrl {
  private readonly navigation = inject(NavigationService);
  /**
   * Changes the received object itself and returns it, so other holders of that object see the
   * cleared limit too.
   */
  readonly data = sinNuevoLimite(screenParams<'banca.tarjetas-modificar-limite'>().data);

  /**
   * Both `inject` and `ofrecidosPara` need the injection context of a field initialiser. The
   * method is passed without its object, so it must not rely on being called on the resource.
   */
  readonly ofrecidos = ofrecidosPara(this.data, inject(TarjetasResource).getLimitesTarjetas);

  /**
   * Builds new wrappers on each read, but `value` is still the same object from the list, so a
   * choice can be compared by `value`.
   */
  get clases() {
    return this.ofrecidos.items.map((value) => ({ value, title: '' }));
  }

  continuar(): void {
    this.navigation.go('banca.tarjetas-detalle-limite', { data: this.data });
  }
}
