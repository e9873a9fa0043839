/*
 * Shows a labelled selector whose entries come from a function that the parent passes in. The list
 * is requested at each opening and not kept from the last one, so it can depend on another field,
 * as localities depend on the province. The chosen entry belongs to the parent: it comes in
 * through `elegida` and goes out through `elegidaChange`.
 */
import { Component, EventEmitter, Input, Output, booleanAttribute } from '@angular/core';
import { FormsModule } from '../../shared/form/forms.module';
import { alfabetico } from '../../shared/list/alfabetico';
import { Listado } from '../../shared/list/listado';
import { listaDe } from '../../shared/list/listas';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import type { Entrada } from '../comercios.resource';

/** A selector that loads its list whenever it opens. */
@Component({
  selector: 'red-catalogo',
  imports: [FormsModule, SelectorComponent],
  host: { campo: '' },
  template: `
    <span aria-hidden="true">{{ etiqueta }}</span>
    <app-selector
      vacio="No se encontraron datos."
      [placeholder]="elegida?.nombre || 'Seleccione'"
      [etiqueta]="etiqueta"
      [buscar]="buscar"
      [required]="required"
      [disabled]="disabled"
      clave="id"
      [opciones]="entradas"
      [alAbrir]="cargar"
      [ngModel]="elegida"
      (ngModelChange)="elegidaChange.emit($event)"
    />
  `,
})
export class CatalogoComponent {
  @Input({ required: true }) etiqueta!: string;
  /**
   * Called as a method of this component, so the parent must pass an arrow function or a bound
   * one, or its `this` would be wrong.
   */
  @Input({ required: true }) pedir!: () => Promise<Entrada[]>;
  @Input() buscar?: string;
  @Input() disabled = false;
  @Input({ transform: booleanAttribute }) required = false;
  /** The chosen entry. Its name is shown even if the loaded list does not contain it. */
  @Input() elegida?: Entrada;
  @Output() readonly elegidaChange = new EventEmitter<Entrada>();
  readonly entradas = new Listado<Opcion<Entrada>>();

  /**
   * An arrow function, because the template hands it to the selector as a value.
   */
  readonly cargar = () =>
    void this.entradas.cargar(async () =>
      alfabetico(listaDe(await this.pedir()), ({ nombre }) => nombre).map((value) => ({ value, title: value.nombre })),
    );
}
