import { Component, EventEmitter, Input, Output } from '@angular/core';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { OBLIGATORIO } from '../reglas';

/** A choice that has to be made: it says so once it has been looked at, or is `exigida`. */
@Component({
  selector: 'apertura-lista',
  imports: [SelectorComponent],
  host: { class: 'campo' },
  template: `
    <span aria-hidden="true">{{ titulo }}</span>
    <app-selector
      #lista
      [titulo]="titulo"
      [etiqueta]="etiqueta ?? titulo"
      [placeholder]="placeholder"
      [opciones]="opciones"
      [disabled]="disabled"
      [alAbrir]="visitar"
      [value]="valor"
      (elegir)="$event !== valor && valorChange.emit($event)"
    />
    @if (!valor && (exigida || (visitada && !lista.open))) {
      <span class="campo-error" role="alert">{{ obligatorio }}</span>
    }
  `,
})
export class ListaComponent {
  @Input({ required: true }) titulo!: string;
  @Input() etiqueta?: string;
  @Input() placeholder = 'Seleccionar';
  @Input() obligatorio = OBLIGATORIO;
  @Input() disabled = false;
  @Input() exigida = false;
  @Input({ required: true }) opciones!: Opcion<string>[];
  @Input({ required: true }) valor!: string;
  @Output() readonly valorChange = new EventEmitter<string>();
  visitada = false;

  readonly visitar = () => (this.visitada = true);
}
