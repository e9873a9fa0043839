import { Component, Input } from '@angular/core';
import type { Listado } from './listado';
import { VacioComponent } from './vacio.component';

/** Shows what stands between its tags while the list has something; else that it is on its way, empty or failed. */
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
  /** For a list that came and is empty; the bank's own words, or such a text, unless given. */
  @Input() vacio = '';
  /** What screen readers say in place of that. */
  @Input() etiquetaVacio?: string;
  /** Told in place of the bank's reason for a failure. */
  @Input() fallo?: string;

  get texto(): string {
    return this.de.aviso(this.vacio, this.fallo);
  }
}
