/*
 * Lets the customer pick a debit card and then its principal accounts. `elegir` loads the accounts
 * linked to the card and preselects the ones already marked as principal. `ctaPpal` gathers the
 * card, its accounts and the choices, and `continuar` sends it to the confirmation together with
 * the list of cards. When the customer comes back to edit, the same data arrives as a parameter
 * and fills the screen again.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { takeReason } from '../../core/http/outcome';
import { ModalComponent } from '../../core/modal/modal.component';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { tipoHablado } from '../../shared/cuenta/cuenta-texto.component';
import { FormsModule } from '../../shared/form/forms.module';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { Listado } from '../../shared/list/listado';
import { leerLista, itemsDe } from '../../shared/list/listas';
import { TildeDirective } from '../../shared/list/tilde.directive';
import { VacioComponent } from '../../shared/list/vacio.component';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { frase } from '../../shared/textos';
import type { CuentaVinculadaDebito, TarjetaDebitoCabal } from '../tarjetas.model';
import { TarjetasResource } from '../tarjetas.resource';
import { CtaPpal, nombreDe } from './cambio-cuenta';

const { generico } = CONST_CORE.mensajeError;

/** Asks which account a debit card charges in Argentina, and which one abroad. */
@Component({
  imports: [FormsModule, IconComponent, LeidoComponent, ModalComponent, ScreenComponent, SelectorComponent, TildeDirective, VacioComponent],
  templateUrl: './views/modificar-cuenta-principal.html',
  styles: '.tarjeta { gap: 0 } .tilde { gap: 12px; padding: 0 }',
})
export class ModificarCuentaPrincipalCtrl {
  private readonly resource = inject(TarjetasResource);
  private readonly whileShown = whileShown();
  private readonly data = screenParams<'banca.tarjetas-modificar-cuenta-principal'>().data;
  readonly navigation = inject(NavigationService);
  private readonly user = inject(UserService).user;
  readonly esPersona = this.user.tipo === 'persona';

  /**
   * Coming back from the confirmation, the cards are in the parameters; on a first visit the
   * function requests them.
   */
  readonly tarjetas = new Listado(
    this.data?.tarjetas ?? (() => this.resource.getTarjetasDebito().then((respuesta) => respuesta?.tarjetas)),
  ).pedirSiFalta();
  ctaPpal?: CtaPpal = this.data?.ctaPpal;
  errorCuentas = '';
  informacion = false;
  readonly nombreDe = nombreDe;
  readonly sinCuentas = 'La tarjeta no tiene cuentas en pesos vinculadas.';

  /** Error message that replaces the form. */
  get impedimento(): string {
    // Checked first because `continuar` takes the id of the user's first account, which must
    // exist.
    if (!this.user.cuentas?.length) return generico;
    return this.tarjetas.estado === 'fallido' ? this.tarjetas.aviso('') : '';
  }

  get opciones() {
    return this.tarjetas.items.map((value) => ({ value, title: '' }));
  }

  /**
   * Offers just the accounts in pesos: of two accounts with types '$' and 'U$S', the first
   * remains. The result is empty while the accounts haven't loaded.
   */
  get cuentasDomesticas(): CuentaVinculadaDebito[] {
    return itemsDe(this.ctaPpal?.cuentas).filter(({ type }) => type === '$');
  }

  hablada({ shortDescription, number }: CuentaVinculadaDebito): string {
    return frase`${tipoHablado(shortDescription)} número: ${number}.`;
  }

  /** Each chosen card gets a new `ctaPpal`. A late answer for an earlier card fills the old one, which no longer shows. */
  async elegir(tarjeta: TarjetaDebitoCabal): Promise<void> {
    // Choosing the same card again would discard the accounts already picked, so it does nothing,
    // unless the last load failed: then it serves as a retry.
    if (tarjeta.numeroTarjetaDebito === this.ctaPpal?.tarjeta.numeroTarjetaDebito && !this.errorCuentas) return;
    // The local reference ties this call to its own object, even if another card is chosen during
    // the wait.
    const ctaPpal: CtaPpal = (this.ctaPpal = { tarjeta });
    this.errorCuentas = '';
    try {
      const pedido = this.resource.getCuentasVinculadas({ numeroTarjeta: tarjeta.numeroTarjetaDebito });
      ctaPpal.cuentas = await this.whileShown(leerLista(pedido.then((respuesta) => respuesta?.cuentas)));
      // If several accounts are marked, the last one wins; if none is, the choice stays undefined.
      // The next line does the same for the account abroad.
      ctaPpal.cuentaDomestica = ctaPpal.cuentas.filter(({ ctaPrincipalDomestica }) => ctaPrincipalDomestica).at(-1);
      ctaPpal.cuentaExterior = ctaPpal.cuentas.filter(({ ctaPrincipalExterior }) => ctaPrincipalExterior).at(-1);
    } catch (fallo) {
      // An error for a card that is no longer chosen is dropped, so it can't cover the accounts of
      // the current one.
      if (this.ctaPpal === ctaPpal) this.errorCuentas = takeReason(fallo);
    }
  }

  continuar(): void {
    // `sourceAccountId` comes from the user's first account, not from the card's linked ones. A
    // card must have been chosen before this runs, since `ctaPpal` is passed on as present.
    const data = { tarjetas: this.tarjetas.items, sourceAccountId: this.user.cuentas![0].id, ctaPpal: this.ctaPpal! };
    this.navigation.go('banca.tarjetas-modificar-cuenta-principal-detalle', { data });
  }
}
