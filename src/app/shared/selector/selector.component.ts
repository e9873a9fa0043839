import { Component, Input } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { IconComponent } from '../../core/screen/icon.component';
import { Field } from '../form/field';

export interface Opcion<T> {
  value: T;
  title: string;
  /** What screen readers say, where the title alone would not do. */
  desc?: string;
}

/** A field that opens the list of what can be chosen. */
@Component({ selector: 'app-selector', imports: [ModalComponent, IconComponent], templateUrl: './selector.component.html' })
export class SelectorComponent<T> extends Field<T> {
  @Input({ required: true }) opciones!: Opcion<T>[];
  @Input({ required: true }) titulo!: string;
  /** What screen readers say of the list. */
  @Input() etiquetaLista?: string;
  /** What screen readers say of the field, before what is chosen. */
  @Input({ required: true }) etiqueta!: string;
  @Input() placeholder = 'Seleccionar';
  /** What shows in place of an empty list. */
  @Input() vacio = '';
  open = false;

  get elegida(): Opcion<T> | undefined {
    return this.opciones.find(({ value }) => value === this.value);
  }

  choose(opcion: Opcion<T>): void {
    this.set(opcion.value);
    this.open = false;
  }
}
