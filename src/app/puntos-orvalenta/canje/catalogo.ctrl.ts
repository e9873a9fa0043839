/*
 * Lists the rewards found by a search and opens the one that the member presses. The list arrives
 * ready in the screen parameters, and pressing a reward asks the bank for its detail. That detail
 * and the listed reward make up a new `Canje`, which is handed to the detail screen. Going back
 * returns to the filters.
 */
import { Component, inject } from '@angular/core';
import { completed } from '../../core/http/complete';
import { reasonOf, refusal } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { TandasComponent } from '../../shared/list/tandas.component';
import { PuntosOrvalentaResource, Recompensa, conocida } from '../programas.resource';
import { Canje } from './canje';
import { PremioComponent } from './premio.component';

@Component({
  imports: [HtmlDirective, PremioComponent, ScreenComponent, TandasComponent],
  template: `
    <app-screen titulo="Catálogo" [volver]="volver">
      @if (conocida(catalogo.puntos)) {
        <p>
          Puntos Acumulados: <b>{{ catalogo.puntos }}</b>
        </p>
      }
      <h2 class="subtitulo"><span [appHtml]="catalogo.rubro.nombre"></span> - {{ catalogo.rango.nombre }} puntos</h2>
      <ul class="lista-tarjetas" #tanda="tandas" [tandas]="catalogo.recompensas">
        @for (recompensa of tanda.filas; track $index) {
          <li>
            <button type="button" class="tarjeta" (click)="abrir(recompensa)"><programa-premio [de]="recompensa" /></button>
          </li>
        } @empty {
          <li class="vacio">Catálogo vacío</li>
        }
      </ul>
    </app-screen>
  `,
})
export class CatalogoPuntosOrvalentaCtrl {
  private readonly resource = inject(PuntosOrvalentaResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly conocida = conocida;
  readonly catalogo = screenParams<'banca.puntosorvalenta.catalogo'>().catalogo;

  /**
   * The filters screen takes the points from its parameters, so they have to travel back with the
   * member.
   */
  readonly volver = () => this.navigation.go('banca.puntosorvalenta.filtros', { puntos: this.catalogo.puntos });

  /**
   * Wrapped in `oneAtATime` so that a second press, while the first detail is still loading, does
   * not open another reward.
   */
  readonly abrir = oneAtATime(async (listada: Recompensa) => {
    try {
      const answer = await this.whileShown(this.resource.getDetalle({ idRecompensa: listada.idRecompensa }));
      const premio = completed(listada, answer?.detalle);
      // A price is needed to work out the cost, so a detail without one is handled like a refusal
      // by the `catch` below. A price of 0 counts as known and passes.
      if (!answer?.detalle || !conocida(premio.valorPuntos)) throw refusal(answer);
      // Each opening starts from a fresh `Canje`, with quantity 1 and no card number. It carries
      // the whole catalogue along, which is what `cancelar` returns to.
      this.navigation.go('banca.puntosorvalenta.catalogo-detalle', { canje: new Canje(this.catalogo, premio) });
    } catch (fallo) {
      void this.popups.failure(fallo, undefined, reasonOf(fallo) ? 'Error' : 'Aviso');
    }
  });
}
