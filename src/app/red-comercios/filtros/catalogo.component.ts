import { Component, EventEmitter, Input, Output } from '@angular/core';
import { alfabetico } from '../../shared/list/buscar';
import { rows } from '../../shared/list/rows';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import type { Entrada, Id } from '../comercios.resource';

/** A choice whose list is asked for when it opens. */
@Component({
  selector: 'red-catalogo',
  imports: [SelectorComponent],
  host: { class: 'campo' },
  template: `
    <span aria-hidden="true">{{ etiqueta }}</span>
    <app-selector
      placeholder="Seleccione"
      [etiqueta]="etiqueta"
      [titulo]="titulo"
      [buscar]="buscar"
      [disabled]="disabled"
      [opciones]="opciones"
      [alAbrir]="cargar"
      [value]="id ?? null"
      (elegir)="idChange.emit($event)"
    />
  `,
})
export class CatalogoComponent {
  @Input({ required: true }) etiqueta!: string;
  @Input({ required: true }) titulo!: string;
  @Input({ required: true }) pedir!: () => Promise<Entrada[]>;
  @Input() buscar?: string;
  @Input() disabled = false;
  @Input() id?: Id;
  @Output() readonly idChange = new EventEmitter<Id>();
  opciones: Opcion<Id>[] = [];

  readonly cargar = async () => {
    // After a failure what was chosen keeps its name.
    const elegida = this.opciones.filter(({ value }) => value === this.id);
    this.opciones = await this.pedir().then(
      (entradas) => alfabetico(rows(entradas), ({ nombre }) => nombre).map(({ id, nombre }) => ({ value: id, title: nombre })),
      () => elegida,
    );
  };
}
