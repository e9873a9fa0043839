/*
 * Serves both card types with one class: `tipo` in the parameters selects the title, the request
 * and whether an address is needed. Choosing a card builds the `Reposicion` object that the detail
 * screen works on. When that screen sends the object back, the cards come from it instead of the
 * bank, and the entries made for a card survive if the same card is chosen again.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { DatoComponent } from '../../shared/dato/dato.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { DatosBasicosResource } from '../../shared/resources/datos-basicos.resource';
import { TarjetasResource } from '../tarjetas.resource';
import { REPOSICIONES, Reponible, numeroDe } from './reposicion';

/** The debit or credit cards. The customer chooses a damaged one to replace. */
@Component({
  selector: 'reposicion-lista',
  imports: [DatoComponent, InformacionComponent, ListadoComponent, ScreenComponent],
  templateUrl: './views/reposicion-lista.html',
})
export class ReposicionListaCtrl {
  private readonly resource = inject(TarjetasResource);
  private readonly datos = inject(DatosBasicosResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  private readonly params = screenParams<'banca.reposicion-tarjetas.debito'>();

  readonly titulo = REPOSICIONES[this.params.tipo].titulo;
  /**
   * `pedir` reads `params` and `resource`, so both fields have to stay above this one.
   */
  readonly listado = new Listado(() => this.pedir()).pedirSiFalta();
  /**
   * Makes the imported function reachable for the template, which sees only members of the class.
   */
  readonly numeroDe = numeroDe;

  readonly solicitar = oneAtATime(async (tarjeta: Reponible) => {
    const { tipo, data: anterior } = this.params;
    // Compares by identity, which works because a returning customer sees the very objects in
    // `data.tarjetas`. Another card starts afresh, so the accepted terms and the typed reason of
    // one card never pass to the next.
    const empezada = anterior?.tarjeta === tarjeta ? anterior : { acepta: false, otrosMotivos: '' };
    // `tipo`, `tarjeta` and `tarjetas` come after the spread and replace older values. The loaded
    // cards go along so that the way back needs no new request.
    const data = { ...empezada, tipo, tarjeta, tarjetas: this.listado.items };
    // The address is fetched before leaving, as the detail screen only reads it from its
    // parameters. A credit card skips the request.
    const domicilio = tipo === 'debito' ? (await this.whileShown(this.datos.getDatosBasicos()))?.domicilio : undefined;
    this.navigation.go('banca.reposicion-tarjetas.detalle-reposicion', { data, domicilio });
  });

  private async pedir(): Promise<Reponible[] | undefined> {
    const { tipo, data } = this.params;
    // Cards brought back by the detail screen take precedence; the bank is asked only when `data`
    // is absent. An empty answer gives undefined.
    return (data ?? (await (tipo === 'debito' ? this.resource.getTarjetasDebito() : this.resource.getTarjetasCredito())))?.tarjetas;
  }
}
