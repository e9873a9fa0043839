/*
 * Supplies the ATM part of the shared search and shows the list or the detail in its `ui-view`.
 * The list screen finds it through the `Buscador` token and reads its texts, rows and results. As
 * the parent of both screens, it keeps the results while a detail is open.
 */
import { Component, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import type { Position } from '../../../platform/platform';
import { listen } from '../../core/events/event.service';
import { NavigationService } from '../../core/navigation/navigation.service';
import { FilaLugar } from '../../shared/lugares/lugares.component';
import { unir } from '../../shared/textos';
import { Buscador, Busqueda } from '../buscador';
import { Cajero, redDe } from './cajero.resource';
import { CajeroService } from './cajero.service';

/**
 * `useExisting` hands out this same component; `useClass` would create a second one with its own
 * filter and list.
 */
@Component({ imports: [UIView], template: '<ui-view />', providers: [{ provide: Buscador, useExisting: CajerosCtrl }] })
export class CajerosCtrl extends Buscador<Cajero> {
  private readonly service = inject(CajeroService);
  private readonly navigation = inject(NavigationService);

  readonly pantalla = {
    titulo: 'Búsqueda de Cajeros',
    contexto: 'Cajeros',
    etiquetaFiltro: 'Filtro de cajeros',
    vacio: 'No se encontraron cajeros cercanos a su posición',
    conRedLink: true,
  };

  readonly fila = (cajero: Cajero): FilaLugar => ({
    icono: 'atm',
    titulo: redDe(cajero),
    direccion: unir([cajero.direccion, cajero.ciudad]),
    distancia: cajero.distance,
    etiqueta: `Cajero de la calle ${cajero.direccion ?? ''}`,
  });

  constructor() {
    super();
    // Repeats the search with the filter in force, so that the bank's answer replaces a list from
    // the phone's store.
    listen('connection:connected', () => void this.loadMarkers());
  }

  /**
   * Passes the whole ATM, as the detail screen makes no request for it.
   */
  abrir(cajero: Cajero): void {
    this.navigation.go(this.navigation.twin('cajerosysucursales.cajeros.detalle-cajero'), { cajero });
  }

  protected pedir(filter: Busqueda, posicion: Position): Promise<Cajero[]> {
    return this.service.getCajeros(filter, posicion);
  }
}
