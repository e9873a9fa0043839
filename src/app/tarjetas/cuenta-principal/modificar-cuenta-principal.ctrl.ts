import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { reasonOrGeneric } from '../../core/http/outcome';
import { ModalComponent } from '../../core/modal/modal.component';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { tipoHablado } from '../../shared/cuenta/cuenta-texto.component';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { rows } from '../../shared/list/rows';
import { TildeDirective } from '../../shared/list/tilde.directive';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { frase } from '../../shared/textos';
import type { CuentaVinculadaDebito, TarjetaDebitoCabal } from '../tarjetas.model';
import { TarjetasResource } from '../tarjetas.resource';
import { CtaPpal, nombreDe } from './cambio-cuenta';

const { generico } = CONST_CORE.mensajeError;

/** Which of its accounts a debit card charges in the country, and which abroad. */
@Component({
  selector: 'modificar-cuenta-principal',
  imports: [HtmlDirective, IconComponent, LeidoComponent, ModalComponent, ScreenComponent, SelectorComponent, TildeDirective],
  templateUrl: './views/modificar-cuenta-principal.html',
  styles: '.tarjeta { gap: 0 } .tilde { gap: 12px; padding: 0 }',
})
export class ModificarCuentaPrincipalCtrl {
  private readonly resource = inject(TarjetasResource);
  private readonly whileShown = whileShown();
  private readonly data = screenParams<'banca.tarjetas-modificar-cuenta-principal'>().data;
  readonly navigation = inject(NavigationService);
  readonly user = inject(UserService).user;

  tarjetas = this.data?.tarjetas ?? [];
  ctaPpal?: CtaPpal = this.data?.ctaPpal;
  readonly error = { loadingTarjetas: '', cuentas: '' };
  informacion = false;
  readonly nombreDe = nombreDe;

  constructor() {
    if (!this.data) void this.cargarTarjetas();
  }

  get opciones() {
    return this.tarjetas.map((value) => ({ value, title: '' }));
  }

  get cuentasDomesticas(): CuentaVinculadaDebito[] {
    return rows(this.ctaPpal?.cuentas).filter(({ type }) => type === '$');
  }

  hablada({ shortDescription, number }: CuentaVinculadaDebito): string {
    return frase`${tipoHablado(shortDescription)} número: ${number}.`;
  }

  /** Nothing of the card before stays, and an answer for it fills a record that nobody reads any more. */
  async elegir(tarjeta: TarjetaDebitoCabal): Promise<void> {
    if (tarjeta.numeroTarjetaDebito === this.ctaPpal?.tarjeta.numeroTarjetaDebito && !this.error.cuentas) return;
    const ctaPpal: CtaPpal = (this.ctaPpal = { tarjeta });
    this.error.cuentas = '';
    try {
      const respuesta = await this.whileShown(this.resource.getCuentasVinculadas({ numeroTarjeta: tarjeta.numeroTarjetaDebito }));
      ctaPpal.cuentas = rows(respuesta?.cuentas);
      ctaPpal.cuentaDomestica = ctaPpal.cuentas.filter(({ ctaPrincipalDomestica }) => ctaPrincipalDomestica).at(-1);
      ctaPpal.cuentaExterior = ctaPpal.cuentas.filter(({ ctaPrincipalExterior }) => ctaPrincipalExterior).at(-1);
    } catch (failure) {
      if (this.ctaPpal === ctaPpal) this.error.cuentas = reasonOrGeneric(failure);
    }
  }

  continuar(): void {
    const data = { tarjetas: this.tarjetas, sourceAccountId: this.user.cuentas![0].id, ctaPpal: this.ctaPpal! };
    this.navigation.go('banca.tarjetas-modificar-cuenta-principal-detalle', { data });
  }

  private async cargarTarjetas(): Promise<void> {
    try {
      this.tarjetas = rows((await this.whileShown(this.resource.getTarjetasDebito()))?.tarjetas);
      if (!this.user.cuentas?.length) this.error.loadingTarjetas = generico;
    } catch (failure) {
      this.error.loadingTarjetas = reasonOrGeneric(failure);
    }
  }
}
