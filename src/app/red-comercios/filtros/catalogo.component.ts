import { Component, EventEmitter, Input, Output } from '@angular/core';
import { alfabetico } from '../../shared/list/buscar';
import { Listado } from '../../shared/list/listado';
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
      vacio="No se encontraron datos."
      [placeholder]="(id && nombre) || 'Seleccione'"
      [etiqueta]="etiqueta"
      [titulo]="titulo"
      [buscar]="buscar"
      [disabled]="disabled"
      [de]="entradas"
      [opciones]="entradas.items"
      [alAbrir]="cargar"
      [value]="id ?? null"
      (elegir)="elegir($event)"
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
  readonly entradas = new Listado<Opcion<Id>>();
  /** Of what was chosen, which the next list may not hold. */
  nombre = '';

  readonly cargar = () =>
    void this.entradas.cargar(async () =>
      alfabetico(rows(await this.pedir()), ({ nombre }) => nombre).map(({ id, nombre }) => ({ value: id, title: nombre })),
    );

  elegir(id: Id): void {
    this.nombre = this.entradas.items.find(({ value }) => value === id)?.title ?? '';
    this.idChange.emit(id);
  }
}
