import type { Position } from '../../../platform/platform';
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
  readonly posicion = new Posicion();

  /** Reloads the list; the current places stay until the answer arrives, and after a failure. Returns false after a failure. */
  buscar(pedir: (posicion: Position) => Promise<T[]>): Promise<boolean> {
    return this.actualizarOAvisar(this.cerca(pedir));
  }

  cerca(pedir: (posicion: Position) => Promise<T[]>): Promise<T[]> {
    return this.posicion.reintentar().then(pedir).then(porDistancia);
  }
}
