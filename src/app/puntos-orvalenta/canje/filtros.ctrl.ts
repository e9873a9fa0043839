import { Component, inject } from '@angular/core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { FormatRangoPuntosPipe } from '../../shared/filters/textos';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { rows } from '../../shared/list/rows';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { PuntosOrvalentaResource, Rango, Rubro } from '../programas.resource';
import { SaldoComponent } from '../saldo/saldo.component';

const opcion = <T extends Rubro | Rango>(value: T): Opcion<T> => ({ value, title: value.nombre });

@Component({
  imports: [FormatRangoPuntosPipe, HtmlDirective, LeidoComponent, SaldoComponent, ScreenComponent, SelectorComponent],
  templateUrl: '../views/filtros.html',
})
export class FiltrosCtrl {
  private readonly resource = inject(PuntosOrvalentaResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly puntos = screenParams<'banca.puntosorvalenta.filtros'>().puntos;

  rubros: Opcion<Rubro>[] = [];
  rangos: Opcion<Rango>[] = [];
  rubro: Rubro | null = null;
  rango: Rango | null = null;

  constructor() {
    void this.cargar();
  }

  readonly buscar = oneAtATime(async (rubro: Rubro, rango: Rango) => {
    try {
      const answer = await this.whileShown(this.resource.getCatalogo({ idRubro: rubro.idRubro, idRango: rango.idRango }));
      const catalogo = { puntos: this.puntos, rubro, rango, recompensas: rows(answer?.catalogo?.recompensas) };
      this.navigation.go('banca.puntosorvalenta.catalogo', { catalogo });
    } catch (fallo) {
      void this.popups.failure(fallo, undefined, reasonOf(fallo) ? 'Catálogo vacío' : 'Aviso');
    }
  });

  private async cargar(): Promise<void> {
    const answer = await this.whileShown(this.resource.getRubros()).catch(() => undefined);
    this.rubros = rows(answer?.rubros?.rubros).flatMap((rubro) => (Number(rubro.idRubro) === 0 ? [] : opcion(rubro)));
    this.rangos = rows(answer?.rubros?.rangos).flatMap((rango) => (Number(rango.idRango) === 0 ? [] : opcion(rango)));
  }
}
