/*
 * Narrows the places of a `Listado` to those that match the typed text. The parent owns the list
 * and supplies `fila`, which turns a place into the texts of its row and so also feeds the search.
 * Nothing is cached here: the getters read the list's current items and state, so a reload needs
 * no further step.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { ConnectivityMonitor } from '../../core/connectivity/connectivity-monitor.service';
import { IconComponent, IconName } from '../../core/screen/icon.component';
import { ConvertDistancePipe } from '../formats/distancias';
import { BuscadorComponent } from '../list/buscador.component';
import { buscar } from '../list/buscar';
import type { Listado } from '../list/listado';
import { TandasComponent } from '../list/tandas.component';
import { ListadoComponent } from '../list/listado.component';
import { VacioComponent } from '../list/vacio.component';

export interface FilaLugar {
  icono: IconName;
  titulo?: string;
  direccion: string;
  distancia?: number;
  ventajas?: string[];
  /** What screen readers say in place of the row's texts. */
  etiqueta?: string;
}

/** A list of places with a search above it. */
@Component({
  selector: 'app-lugares',
  imports: [BuscadorComponent, ConvertDistancePipe, IconComponent, ListadoComponent, TandasComponent, VacioComponent],
  templateUrl: './lugares.html',
  styles: ':host { display: contents } .ventaja { color: var(--tema); font-size: 14px; font-weight: 600 }',
})
export class LugaresComponent<T> {
  private readonly connectivity = inject(ConnectivityMonitor);

  @Input({ required: true }) de!: Listado<T>;
  /**
   * Should be quick and without side effects, because the search may call it for every place
   * whenever `encontrados` is read.
   */
  @Input({ required: true }) fila!: (lugar: T) => FilaLugar;
  @Input({ required: true }) vacio!: string;
  @Input() placeholder = 'Buscar';
  @Output() readonly elegir = new EventEmitter<T>();
  buscado = '';

  get encontrados(): T[] {
    return buscar(this.de.items, this.buscado, (lugar) => {
      const { titulo, ventajas } = this.fila(lugar);
      // The place itself goes along with the row's title and benefits; the row's `direccion` is
      // not passed on its own.
      return [lugar, titulo, ventajas];
    });
  }

  get sinConexion(): string | undefined {
    // A running request takes precedence: while it loads there is no offline text.
    return this.de.estado !== 'cargando' && this.connectivity.isOffline() ? 'No está conectado a internet' : undefined;
  }
}
