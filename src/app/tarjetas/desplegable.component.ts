/*
 * Folds and unfolds a block of content under a titled button. The open state belongs to the
 * parent: a click emits this card, or undefined if it was open, and the view changes once the
 * parent passes the new value back in `abierta`. Blocks that share one such value have at most one
 * card open.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IconComponent } from '../core/screen/icon.component';

/** A card's block. It shows its content only while `abierta` is this card. */
@Component({
  selector: 'tarjeta-desplegable',
  imports: [IconComponent],
  host: { class: 'lista' },
  template: `
    @let seVe = tarjeta === abierta;
    <button
      type="button"
      class="fila"
      [attr.aria-label]="titulo + ' - Contenido Desplegable'"
      [attr.aria-expanded]="seVe"
      (click)="abiertaChange.emit(seVe ? undefined : tarjeta)"
    >
      <strong>{{ titulo }}</strong><app-icon name="chevron-down" />
    </button>
    @if (seVe) {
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
export class DesplegableComponent<T> {
  @Input({ required: true }) titulo!: string;
  @Input({ required: true }) tarjeta!: T;
  /**
   * Compared by identity, so a copy with equal data counts as another card.
   */
  @Input({ required: true }) abierta?: T;
  /**
   * The `Change` suffix lets a parent bind both ways with `[(abierta)]`.
   */
  @Output() readonly abiertaChange = new EventEmitter<T | undefined>();
}
