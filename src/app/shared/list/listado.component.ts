import { Component, Input } from '@angular/core';
import type { Listado } from './listado';
import { VacioComponent } from './vacio.component';

/** Shows its content if the list has items. Otherwise a text says whether the list is loading, empty or failed. */
@Component({
  selector: 'app-listado',
  imports: [VacioComponent],
  template: `
    @if (de.items.length) {
      <ng-content />
    } @else if (texto; as texto) {
      <app-vacio [attr.aria-label]="texto === vacio ? etiquetaVacio : null" [texto]="texto" [de]="de" />
    }
  `,
  host: { '[class.espera]': "de.estado === 'cargando'" },
  styles: ':host { display: contents }',
})
export class ListadoComponent {
  @Input({ required: true }) de!: Listado<unknown>;
  /** Text for an empty list. By default the bank's message or a standard text. */
  @Input() vacio = '';
  /** What screen readers say instead of `vacio`. */
  @Input() etiquetaVacio?: string;
  /** Text for a failure, instead of the bank's message. */
  @Input() fallo?: string;

  get texto(): string {
    return this.de.aviso(this.vacio, this.fallo);
  }
}
