import { Seleccion } from '../shared/list/seleccion';
import { esActivable, esFirmable } from './operacion';
import type { OperacionPreparada } from './operaciones-preparadas.resource';

export type Vista = 'todas' | 'firma' | 'activacion';

export const MAX_ACTIVABLES = 5;

export const entraEn = { todas: () => true, firma: esFirmable, activacion: esActivable };

/** The loaded operations, the view of them, and what is ticked: either some to sign or some to activate, never both. */
export class Bandeja {
  private todas = false;

  vista: Vista = 'todas';
  readonly seleccion = new Seleccion<OperacionPreparada>(
    (op, tildadas) => !esActivable(op) || tildadas.filter(esActivable).length < MAX_ACTIVABLES,
  );

  constructor(private readonly listado: { items: OperacionPreparada[] }) {}

  get visibles(): OperacionPreparada[] {
    return this.listado.items.filter(entraEn[this.vista]);
  }

  get todasTildadas(): boolean {
    return this.todas && this.seleccion.items.length > 0;
  }

  /** Changes the view. It also clears the selection, which belongs to the old view or the old operations. */
  mostrar(vista: Vista): void {
    this.vista = vista;
    this.seleccion.vaciar();
  }

  /**
   * Ticks or unticks an operation and shows its view: that of signing, if it can be both signed and activated. Returns false
   * if five operations to activate are already ticked.
   */
  alternar(op: OperacionPreparada): boolean {
    this.vista = esFirmable(op) ? 'firma' : 'activacion';
    this.seleccion.conservar(entraEn[this.vista]);
    this.todas = this.todasTildadas;
    return this.seleccion.alternar(op);
  }

  alternarTodas(): void {
    this.todas = !this.todasTildadas;
    if (!this.todas) this.seleccion.vaciar();
    else if (this.vista === 'firma') this.seleccion.tildar(this.visibles, () => true);
    else this.seleccion.tildar(this.visibles);
  }
}
