import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IconComponent } from '../core/screen/icon.component';

/** A card's block, which shows what stands between its tags while its position is the open one. */
@Component({
  selector: 'tarjeta-desplegable',
  imports: [IconComponent],
  host: { class: 'lista' },
  template: `
    @let abierto = posicion === shownItem;
    <button
      type="button"
      class="fila"
      [attr.aria-label]="titulo + ' - Contenido Desplegable'"
      [attr.aria-expanded]="abierto"
      (click)="shownItemChange.emit(abierto ? null : posicion)"
    >
      <strong>{{ titulo }}</strong><app-icon name="chevron-down" />
    </button>
    @if (abierto) {
      <div><ng-content /></div>
    }
  `,
  styles: `
    :host {
      display: block;
      flex: none;
    }
    div {
      display: grid;
      gap: var(--espacio);
      padding: var(--espacio);
      border-top: 1px solid var(--linea);
    }
  `,
})
export class DesplegableComponent {
  @Input({ required: true }) titulo!: string;
  @Input({ required: true }) posicion!: number;
  @Input({ required: true }) shownItem!: number | null;
  @Output() readonly shownItemChange = new EventEmitter<number | null>();
}
