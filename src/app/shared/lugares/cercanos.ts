import { inject } from '@angular/core';
import type { Position } from '../../../platform/platform';
import { PopupService } from '../../core/popup/popup.service';
import { Listado } from '../list/listado';
import { Posicion } from './posicion';

export interface Lugar {
  /** In metres. */
  distance?: number;
}

export const porDistancia = <T extends Lugar>(lugares: readonly T[]): T[] =>
  [...lugares].sort((a, b) => (a.distance ?? 0) - (b.distance ?? 0));

/** The places around the customer, nearest first. */
export class Cercanos<T extends Lugar> extends Listado<T> {
  private readonly popups = inject(PopupService);
  readonly posicion = new Posicion();

  /** What shows stays until the answer has come, and after a failure. Tells whether it came. */
  async buscar(pedir: (posicion: Position) => Promise<T[]>): Promise<boolean> {
    const pedido = this.posicion.reintentar().then(pedir).then(porDistancia);
    try {
      await (this.items.length ? this.reemplazar(pedido) : this.cargar(pedido));
      return this.estado === 'cargado';
    } catch (fallo) {
      void this.popups.failure(fallo);
      return false;
    }
  }
}
