/*
 * Lets the member choose a category and a range of points, then searches the catalogue with both.
 * One request fills the two selectors when the screen is created. The results travel to the
 * catalogue screen together with the choices and the points that this screen received.
 */
import { Component, inject } from '@angular/core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { FormatRangoPuntosPipe } from '../../shared/formats/textos';
import { FormsModule } from '../../shared/form/forms.module';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { Listado } from '../../shared/list/listado';
import { Lista, listaDe, itemsDe } from '../../shared/list/listas';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { PuntosOrvalentaResource, Rango, Rubro, conocida } from '../programas.resource';
import { SaldoComponent } from '../saldo/saldo.component';

@Component({
  imports: [FormatRangoPuntosPipe, FormsModule, HtmlDirective, LeidoComponent, SaldoComponent, ScreenComponent, SelectorComponent],
  templateUrl: '../views/filtros.html',
})
export class FiltrosCtrl {
  private readonly resource = inject(PuntosOrvalentaResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly navigation = inject(NavigationService);
  readonly conocida = conocida;
  readonly puntos = screenParams<'banca.puntosorvalenta.filtros'>().puntos;

  readonly rubros = new Listado<Opcion<Rubro>>();
  readonly rangos = new Listado<Opcion<Rango>>();
  rubro: Rubro | null = null;
  rango: Rango | null = null;

  constructor() {
    this.cargar();
  }

  readonly reintentar = () => {
    // Looking at `rubros` is enough: both lists wait for the same request, so if it fails they
    // fail together.
    if (this.rubros.estado === 'fallido') this.cargar();
  };

  /** Loads the categories and the ranges of points with a single request. */
  private cargar(): void {
    // Kept as a promise, not awaited, so that each list can follow the same answer by itself.
    const catalogos = this.resource.getRubros().then((answer) => answer?.rubros);
    // Drops entries whose id is 0, as a number or as text, and those without a name. For example,
    // an `idRubro` of "0" disappears, while "16" with a name becomes an option whose value is the
    // whole category.
    const conocidos = <T extends Rubro | Rango>(todos: Lista<T>, id: (uno: T) => unknown) =>
      itemsDe(todos).flatMap((value) => (Number(id(value)) === 0 || !value.nombre ? [] : { value, title: value.nombre }));
    void this.rubros.cargar(catalogos.then((respuesta) => conocidos(respuesta?.rubros, ({ idRubro }) => idRubro)));
    void this.rangos.cargar(catalogos.then((respuesta) => conocidos(respuesta?.rangos, ({ idRango }) => idRango)));
  }

  /**
   * Takes the choices as arguments because the fields may still be null; the types then require
   * both to be chosen before a search.
   */
  readonly buscar = oneAtATime(async (rubro: Rubro, rango: Rango) => {
    try {
      const answer = await this.whileShown(this.resource.getCatalogo({ idRubro: rubro.idRubro, idRango: rango.idRango }));
      const catalogo = { puntos: this.puntos, rubro, rango, recompensas: listaDe(answer?.catalogo?.recompensas) };
      this.navigation.go('banca.puntosorvalenta.catalogo', { catalogo });
    } catch (fallo) {
      // A refusal that gives a reason is titled as an empty catalogue; other failures, such as a
      // lost connection, get the neutral title.
      void this.popups.failure(fallo, undefined, reasonOf(fallo) ? 'Catálogo vacío' : 'Aviso');
    }
  });
}
