import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';

/** The search field above a list that `buscar` filters. Typing in it does not mark a form as changed. */
@Component({
  selector: 'app-buscador',
  imports: [IconComponent],
  host: { class: 'campo-caja' },
  template: `
    <input
      #campo
      type="search"
      [placeholder]="placeholder"
      [attr.aria-label]="etiqueta ?? placeholder"
      [value]="texto"
      (input)="textoChange.emit(campo.value)"
    />
    @if (texto) {
      <button type="button" class="boton-icono" aria-label="Borrar búsqueda" (click)="textoChange.emit(''); campo.focus()">
        <app-icon name="close" />
      </button>
    }
  `,
  styles: 'input::-webkit-search-cancel-button { display: none }',
})
export class BuscadorComponent {
  @Input({ required: true }) placeholder!: string;
  /** What screen readers say of the field; by default its placeholder. */
  @Input() etiqueta?: string;
  @Input({ required: true }) texto!: string;
  @Output() readonly textoChange = new EventEmitter<string>();
}
