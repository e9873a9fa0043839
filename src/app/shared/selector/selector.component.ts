import { NgTemplateOutlet } from '@angular/common';
import { Component, ContentChild, Input, TemplateRef } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { ModalComponent } from '../../core/modal/modal.component';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { whileShown } from '../../core/while-shown';
import { InputBase } from '../form/input-base';
import { BuscadorComponent } from '../list/buscador.component';
import { buscar } from '../list/buscar';
import { TandasComponent } from '../list/tandas.component';
import type { Listado } from '../list/listado';
import { VacioComponent } from '../list/vacio.component';

export interface Opcion<T> {
  value: T;
  title: string;
  /** What screen readers say, where the title alone would not do. */
  desc?: string;
  /** A second line in the list. */
  detalle?: string;
  /** It shows, but can't be chosen. */
  disabled?: boolean;
}

/**
 * A field that opens the list of what can be chosen; used with `ngModel`. What stands inside its tag shows above the list,
 * what is marked `junto` beside the search, and an `<ng-template #fila let-value>` in place of the titles.
 */
@Component({
  selector: 'app-selector',
  imports: [BuscadorComponent, IconComponent, ModalComponent, NgTemplateOutlet, TandasComponent, VacioComponent],
  templateUrl: './selector.html',
  styleUrl: './selector.css',
  host: { '[attr.campo]': "rotulado === undefined ? null : ''" },
})
export class SelectorComponent<T> extends InputBase<T> {
  private readonly whileShown = whileShown();

  /** Or the list that the bank is asked for. Until it is there the field says so, or why not, and asks again when it opens. */
  @Input({ required: true }) opciones!: readonly Opcion<T>[] | Listado<Opcion<T>>;
  /** By which of its values a choice is known again, such as "id", where the list may be fetched anew. */
  @Input() clave?: keyof T;
  /** The list's title, where it is not what stands above the field, or its `etiqueta`. */
  @Input() titulo?: string;
  /** What screen readers say of the list. */
  @Input() etiquetaLista?: string;
  /** What screen readers say of the field, before what is chosen. */
  @Input({ required: true }) etiqueta!: string;
  /** What stands above the field: given without a text, that `etiqueta`. */
  @Input() rotulado?: string;
  @Input() etiquetaCerrar = 'Cerrar pantalla de selección';
  @Input() placeholder = 'Seleccione';
  /** Such a list, where the options were made of it. */
  @Input() de?: Listado<unknown>;
  /** What shows in place of an empty list. */
  @Input() vacio = 'No se encontraron datos.';
  /** The placeholder of a search above the list; without it there is none. */
  @Input() buscar?: string;
  @Input() etiquetaBuscar?: string;
  /** Is waited for before the list opens, to load it; `false` keeps it closed. */
  @Input() alAbrir?: () => unknown;
  /** Is asked before a row is taken; until it says yes the list stays open, and the earlier choice stands. */
  @Input() acepta?: (value: T) => Promise<boolean>;
  @ContentChild('fila') fila?: TemplateRef<{ $implicit: T; enLista: boolean }>;
  open = false;
  buscado = '';

  get lista(): readonly Opcion<T>[] {
    return 'items' in this.opciones ? this.opciones.items : this.opciones;
  }

  get origen(): Listado<unknown> | undefined {
    return 'items' in this.opciones ? this.opciones : this.de;
  }

  get elegida(): Opcion<T> | undefined {
    const { clave, value: actual } = this;
    return this.lista.find(({ value }) => value === actual || (clave && actual && value[clave] === actual[clave]));
  }

  get encontradas(): Opcion<T>[] {
    // Without a name one can't be told from another.
    const legibles = this.lista.filter(({ title }) => title || this.fila);
    return buscar(legibles, this.buscado, ({ title, detalle, value }) => [title, detalle, this.fila && value]);
  }

  get aviso(): string {
    return (this.origen?.aviso(this.vacio) ?? this.vacio) || CONST_CORE.mensajeError.generico;
  }

  readonly show = oneAtATime(async () => {
    this.open = !this.alAbrir || (await this.whileShown(Promise.resolve(this.alAbrir()))) !== false;
    if (this.open) this.origen?.asegurar();
  });

  readonly choose = oneAtATime(async ({ value }: Opcion<T>) => {
    if (this.acepta && !(await this.whileShown(this.acepta(value)))) return;
    this.proponer(value);
    this.open = false;
  });
}
