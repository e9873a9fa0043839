/*
 * Wraps the shared selector in a titled field with its own error messages. The options come from a
 * `Listado` and the chosen value belongs to the parent; the only state kept here is whether the
 * list has been visited.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '../../shared/form/forms.module';
import type { Listado } from '../../shared/list/listado';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { OBLIGATORIO } from '../reglas';

/** A choice that has to be made: it says so once it has been looked at, or is `exigida`. */
@Component({
  selector: 'apertura-lista',
  imports: [FormsModule, SelectorComponent],
  host: { campo: '' },
  template: `
    <span aria-hidden="true">{{ titulo }}</span>
    <app-selector
      #lista
      [titulo]="titulo"
      [etiqueta]="etiqueta ?? titulo"
      [placeholder]="placeholder"
      [opciones]="de.items"
      [de]="de"
      [disabled]="disabled"
      [alAbrir]="visitar"
      [ngModel]="valor || null"
      (ngModelChange)="$event !== valor && valorChange.emit($event)"
    />
    @if (!valor && (exigida || (visitada && !lista.open))) {
      <span class="campo-error" role="alert">{{ obligatorio }}</span>
    } @else if (valor && error) {
      <span class="campo-error" role="alert">{{ error }}</span>
    }
  `,
})
export class ListaComponent {
  @Input({ required: true }) titulo!: string;
  @Input() etiqueta?: string;
  @Input() placeholder = 'Seleccionar';
  @Input() obligatorio = OBLIGATORIO;
  @Input() disabled = false;
  /**
   * Lets the parent show the message about the missing choice at once, without a visit to the
   * list.
   */
  @Input() exigida = false;
  @Input({ required: true }) de!: Listado<Opcion<string>>;
  /** What is wrong with the choice that was made. */
  @Input() error?: string | false;
  /**
   * An empty string stands for no choice and reaches the selector as `null`. A selection equal to
   * the current value isn't emitted again.
   */
  @Input({ required: true }) valor!: string;
  @Output() readonly valorChange = new EventEmitter<string>();
  /**
   * Once set, it stays set. The message still waits until the list is closed, so it doesn't appear
   * while the applicant is choosing.
   */
  visitada = false;

  /**
   * An arrow function keeps `this` when the selector calls it as a plain callback.
   */
  readonly visitar = () => (this.visitada = true);
}
