/*
 * Runs the search for places near the customer, for screens that differ only in the kind of place.
 * A subclass supplies the texts, the row, the detail and the request; this class joins them with
 * the position and the filter. `loadMarkers` searches with the filter in force and `doFilter` with
 * the copy being edited.
 */
import type { Position } from '../../platform/platform';
import { Filtro } from '../shared/filter/filtro';
import { Cercanos, Lugar } from '../shared/lugares/cercanos';
import type { FilaLugar } from '../shared/lugares/lugares.component';
import { leaveForUpdate } from '../shared/nueva-app/leave-for-update';

export interface Busqueda {
  distanceInKm: string;
  /** Includes the ATMs of the interbank network. */
  showCajerosLink?: boolean;
}

/** The parent of the ATM or branch screens. It keeps position, filter and list while the customer looks at a detail. */
export abstract class Buscador<T extends Lugar> {
  readonly points = new Cercanos<T>();
  readonly filter = new Filtro<Busqueda>({ distanceInKm: '1', showCajerosLink: false });

  abstract readonly pantalla: { titulo: string; contexto: string; etiquetaFiltro: string; vacio: string; conRedLink?: boolean };
  abstract readonly fila: (lugar: T) => FilaLugar;
  abstract abrir(lugar: T): unknown;
  protected abstract pedir(filter: Busqueda, posicion: Position): Promise<T[]>;

  /**
   * A subclass's fields don't have their values yet while this runs, so `pantalla` and `fila`
   * can't be read here.
   */
  constructor() {
    leaveForUpdate();
  }

  async loadMarkers(): Promise<void> {
    await this.buscar(this.filter.vigente);
  }

  async doFilter(): Promise<void> {
    if (this.filter.abierto) await this.buscar(this.filter.copia);
  }

  private async buscar(busqueda: Busqueda): Promise<void> {
    // `cerca` supplies the position, and the subclass's `pedir` then makes the request with it.
    const pedir = (valores: Busqueda) => this.points.cerca((posicion) => this.pedir(valores, posicion));
    if (await this.filter.filtrar(this.points, pedir, busqueda)) await this.points.posicion.avisarSiFalta();
  }
}
