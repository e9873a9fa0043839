import { Component, Input } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { Listado } from '../list/listado';
import { ListadoComponent } from '../list/listado.component';
import { TandasComponent } from '../list/tandas.component';

export interface Fila {
  celdas: (string | undefined)[];
  /** What screen readers say in place of the cells. */
  hablada: string;
}

/** The sheet of an adhesion's past payments. */
@Component({
  selector: 'app-historial',
  imports: [ListadoComponent, ModalComponent, TandasComponent],
  templateUrl: './historial.html',
  styleUrl: './historial.css',
})
export class HistorialComponent {
  @Input({ required: true }) titulo!: string;
  @Input({ required: true }) etiquetaCerrar!: string;
  @Input({ required: true }) columnas!: string[];
  /** Text for an empty list, if the bank sends no message. */
  @Input({ required: true }) vacio!: string;

  readonly filas = new Listado<Fila>();
  nombre = '';
  open = false;

  /** Opens the sheet at once and empties it: the old rows may belong to another adhesion. */
  mostrar(nombre: string, filas: () => Promise<Fila[]>): void {
    this.nombre = nombre;
    this.open = true;
    void this.filas.cargar(filas);
  }
}
