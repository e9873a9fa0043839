import { NgTemplateOutlet } from '@angular/common';
import { Component, ContentChild, Input, TemplateRef, inject } from '@angular/core';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { IconComponent } from '../core/screen/icon.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { FormsModule } from '../shared/form/forms.module';
import type { Seleccion } from '../shared/list/seleccion';
import { TandasComponent } from '../shared/list/tandas.component';
import { TildeDirective } from '../shared/list/tilde.directive';
import { Opcion, SelectorComponent } from '../shared/selector/selector.component';

/** A sort order that the list offers: ascending by this value. */
export type Orden<T> = Opcion<(cheque: T) => number>;

/** List to tick the cheques to sell. `<ng-template #fila let-cheque>` is the content of a row, `#detalle` of its open part. */
@Component({
  selector: 'app-seleccion-cheques',
  imports: [DatoComponent, FormsModule, IconComponent, NgTemplateOutlet, SelectorComponent, TandasComponent, TildeDirective],
  templateUrl: './views/seleccion-cheques.html',
  // The total has a line of its own: as it grows, the list below stays where it is.
  styles: '.datos > :last-child { flex-direction: column }',
  host: { class: 'formulario' },
})
export class SeleccionChequesComponent<T> {
  private readonly popups = inject(PopupService);

  /** Sorted in place. */
  @Input({ required: true }) cheques!: T[];
  @Input({ required: true }) seleccion!: Seleccion<T>;
  @Input({ required: true }) total!: string;
  @Input({ required: true }) ordenes!: Orden<T>[];
  @Input({ required: true }) numeroDe!: (cheque: T) => unknown;
  /** Maximum number of ticked cheques. While it is `undefined`, a tick requests it with `pedirLimite`. */
  @Input() limite: number | undefined = Infinity;
  @Input() pedirLimite?: () => Promise<number | undefined>;
  @ContentChild('fila') fila!: TemplateRef<{ $implicit: T }>;
  @ContentChild('detalle') detalle!: TemplateRef<{ $implicit: T }>;
  orden: Orden<T>['value'] | null = null;

  /** True if everything that "Seleccionar todos" ticks is already ticked. */
  get todos(): boolean {
    return this.cheques.slice(0, this.limite).every((cheque) => this.seleccion.tiene(cheque));
  }

  readonly alternar = oneAtATime(async (cheque: T) => {
    const limite = this.seleccion.tiene(cheque) ? Infinity : (this.limite ?? (await this.pedirLimite!()));
    if (limite === undefined) return;
    if (this.seleccion.items.length < limite) this.seleccion.alternar(cheque);
    else void this.popups.inform(`Se superó el máximo permitido (${limite} echeqs).`);
  });

  readonly alternarTodos = oneAtATime(async () => {
    const cuantos = this.todos ? 0 : (this.limite ?? (await this.pedirLimite!()));
    if (cuantos !== undefined) this.seleccion.items = this.cheques.slice(0, cuantos);
  });

  ordenarPor(valor: Orden<T>['value']): void {
    this.orden = valor;
    this.cheques.sort((a, b) => valor(a) - valor(b) || 0);
  }
}
