/*
 * Loads the automatic debits, keeps track of the ticked ones and passes them to the detail screen.
 * The constructor starts the request and, once it has ended, may show a notice about the time
 * limits. Continuing turns the selection into cleaned copies and picks a route by their number,
 * unless the user's accounts are unavailable.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { ConSignoPipe } from '../../shared/formats/importes';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { Seleccion } from '../../shared/list/seleccion';
import { TildeDirective } from '../../shared/list/tilde.directive';
import type { DebitoDeResumen } from '../tarjetas.model';
import { TarjetasResource } from '../tarjetas.resource';

const PLAZO =
  'La posibilidad de realizar Stop Debit estará disponible a las 48hs. hábiles de la publicación del Resumen y hasta las 24hs. hábiles antes del vencimiento del mismo.<br>Fuera de ese plazo no será posible realizar la operación.';

/** The automatic debits of card statements. The customer ticks those to stop. */
@Component({
  imports: [ConSignoPipe, FormsModule, ListadoComponent, ScreenComponent, TildeDirective],
  templateUrl: './views/solicitar-stop-debit.html',
})
export class SolicitarStopDebitCtrl {
  private readonly popups = inject(PopupService);
  private readonly user = inject(UserService).user;
  readonly navigation = inject(NavigationService);

  readonly listado = new Listado<DebitoDeResumen>();
  readonly seleccion = new Seleccion<DebitoDeResumen>();
  /**
   * Names the brand for the code in a debit's `empresa`. The keys are written as numbers, but
   * object keys are texts, so "115" finds "visa". An unlisted code gives undefined, although the
   * type says string.
   */
  readonly marcas: Record<string, string> = { 114: 'cabal', 115: 'visa', 116: 'mastercard' };

  constructor() {
    const { editarStopDebit } = screenParams<'banca.tarjetas-stop-debit'>();
    // The method is taken off its object and later called without a `this`. It has to stay an
    // arrow function field or otherwise do without `this`; an ordinary method that uses `this`
    // would fail here.
    const { findStopDebit } = inject(TarjetasResource);
    void this.listado
      .cargar(async () => (await findStopDebit())?.listaStopDebit)
      .then(() => {
        // The notice needs at least one debit to make sense. The detail screen sets
        // `editarStopDebit` when the customer comes back to change the selection, and then the
        // notice isn't repeated.
        if (this.listado.items.length && !editarStopDebit) void this.popups.inform(PLAZO, 'IMPORTANTE');
      });
  }

  goDetalleStopDebit(): void {
    // Filtering the list keeps the debits in the order shown, not the order of ticking. The copies
    // leave the listed objects unchanged: an account " 123 " becomes "123" and a missing one an
    // empty text.
    const reqDetalle = this.listado.items
      .filter((debito) => this.seleccion.tiene(debito))
      .map((debito) => ({ ...debito, cuentaTarjeta: String(debito.cuentaTarjeta ?? '').trim() }));
    // The detail screen looks for the account of origin in `cuentas`, so it isn't opened without
    // them. An empty array passes this test. The message isn't awaited: the screen changes while
    // it is shown.
    if (!this.user.cuentas) {
      void this.popups.inform('La información de cuentas en este momento no se encuentra disponible. Intente en unos minutos.', '');
      this.navigation.go('banca.cuentas');
    } else {
      const varios = reqDetalle.length > 1;
      this.navigation.go(varios ? 'banca.tarjetas-stop-debit-detalle-multiple' : 'banca.tarjetas-stop-debit-detalle', { reqDetalle });
    }
  }
}
