import { Component, Input } from '@angular/core';
import { HtmlDirective } from '../../core/screen/html.directive';
import type { Listado } from './listado';
import { ReintentarComponent } from './reintentar.component';

/** Shows what stands between its tags while the list has something; else that it is on its way, empty or failed. */
@Component({
  selector: 'app-listado',
  imports: [HtmlDirective, ReintentarComponent],
  template: `
    @if (de.items.length) {
      <ng-content />
    } @else if (texto; as texto) {
      <p class="vacio" role="status" [attr.aria-label]="texto === vacio ? etiquetaVacio : null" [appHtml]="texto"></p>
      <app-reintentar [de]="de" />
    }
  `,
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
