/*
 * Loads the shops near the customer and shares the result with the child screens, rendered in its
 * `ui-view`. Requests run through `points`, which hands them the position, while `filter`
 * separates the values in force (`vigente`) from the draft in the sheet (`copia`).
 */
import { Component, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { listen } from '../core/events/event.service';
import { NavigationService } from '../core/navigation/navigation.service';
import { Filtro } from '../shared/filter/filtro';
import { Cercanos } from '../shared/lugares/cercanos';
import { leaveForUpdate } from '../shared/nueva-app/leave-for-update';
import type { Comercio } from './comercios.resource';
import { ComerciosService, Filtros } from './comercios.service';

/** The parent of the shop screens. It keeps position, filter and list while the customer looks at a shop. */
@Component({ imports: [UIView], template: '<ui-view />' })
export class RedCtrl {
  private readonly service = inject(ComerciosService);
  private readonly navigation = inject(NavigationService);
  readonly points = new Cercanos<Comercio>();
  readonly filter = new Filtro<Filtros>({});

  constructor() {
    leaveForUpdate();
    listen('connection:connected', () => this.loadMarkers());
    // Without a connection a shop's details give way to the list. The suffix test leaves the list
    // alone if it is already shown, whatever prefix its state name has.
    listen('connection:disconnected', () => {
      if (!this.navigation.current.endsWith('red.listado')) this.navigation.go(this.navigation.twin('red.listado'));
    });
    void this.points.posicion.avisarSiFalta();
  }

  loadMarkers(filtros = this.filter.vigente): void {
    void this.filter.filtrar(
      this.points,
      (valores) => this.points.cerca((posicion) => this.service.getComercios(valores, posicion)),
      filtros,
    );
  }

  /** Clears the filter. Its sheet stays open for another search. */
  async limpiar(): Promise<void> {
    this.filter.copia = {};
    void this.points.posicion.renovar();
    // The filter in force is emptied after the search has succeeded. After a refusal it stays, and
    // the next `loadMarkers` repeats it.
    if (await this.points.buscar((posicion) => this.service.getComercios({}, posicion))) this.filter.vigente = {};
  }
}
