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
  /** Text for screen readers, if the title alone is not clear. */
  desc?: string;
  /** A second line in the list. */
  detalle?: string;
  /** The option shows, but can't be chosen. */
  disabled?: boolean;
}

/**
 * A field that opens a list of options; used with `ngModel`. Its content shows above the list, or beside the search if
 * marked `junto`; an `<ng-template #fila let-value>` replaces the titles.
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

  /** The options, or a `Listado` that loads them. The open list shows why it is empty; opening it retries a failed request. */
  @Input({ required: true }) opciones!: readonly Opcion<T>[] | Listado<Opcion<T>>;
  /** Property that identifies an option, such as "id". Needed if the list may be reloaded: its objects are then new ones. */
  @Input() clave?: keyof T;
  /** Title of the list. By default the caption above the field, or `etiqueta`. */
  @Input() titulo?: string;
  /** What screen readers say of the list. */
  @Input() etiquetaLista?: string;
  /** What screen readers say of the field, before what is chosen. */
  @Input({ required: true }) etiqueta!: string;
  /** Caption above the field. If the attribute has no value, the caption is `etiqueta`. */
  @Input() rotulado?: string;
  @Input() etiquetaCerrar = 'Cerrar pantalla de selección';
  @Input() placeholder = 'Seleccione';
  /** The `Listado` behind `opciones`, if `opciones` is an array. */
  @Input() de?: Listado<unknown>;
  /** What shows in place of an empty list. */
  @Input() vacio = 'No se encontraron datos.';
  /** The placeholder of a search above the list; without it there is none. */
  @Input() buscar?: string;
  @Input() etiquetaBuscar?: string;
  /** Runs before the list opens, for example to load it. If it returns `false`, the list stays closed. */
  @Input() alAbrir?: () => unknown;
  /** Decides whether a tapped option is accepted. If not, the list stays open and the previous choice remains. */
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
    // Hide options without a title: the customer couldn't tell them apart.
    const legibles = this.lista.filter(({ title }) => title || this.fila);
    return buscar(legibles, this.buscado, ({ title, detalle, value }) => [title, detalle, this.fila && value]);
  }

  get aviso(): string {
    return (this.origen?.aviso(this.vacio) ?? this.vacio) || CONST_CORE.mensajeError.generico;
  }

  readonly show = oneAtATime(async () => {
    this.open = !this.alAbrir || (await this.whileShown(Promise.resolve(this.alAbrir()))) !== false;
    if (this.open) this.origen?.pedirSiFalta();
  });

  readonly choose = oneAtATime(async ({ value }: Opcion<T>) => {
    if (this.acepta && !(await this.whileShown(this.acepta(value)))) return;
    this.proponer(value);
    this.open = false;
  });
}
