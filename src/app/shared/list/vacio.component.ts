import { Component, Input, booleanAttribute } from '@angular/core';
import { HtmlDirective } from '../../core/screen/html.directive';
import { IconComponent } from '../../core/screen/icon.component';
import type { Listado } from './listado';

/** Shows why a list is empty. A failure has an icon, and a button if the request can be repeated. */
@Component({
  selector: 'app-vacio',
  imports: [HtmlDirective, IconComponent],
  host: { class: 'vacio', role: 'status' },
  template: `
    @if (fallo || de?.estado === 'fallido') {
      <app-icon name="cross-circle" />
    }
    <span [appHtml]="texto"></span>
    @if (de?.repetible) {
      <button type="button" class="boton secundario" (click)="de!.pedirSiFalta()">Reintentar</button>
    }
  `,
  styles: ':host { display: grid; justify-items: center; gap: 8px } app-icon { color: var(--error) }',
})
export class VacioComponent {
  @Input({ required: true }) texto!: string;
  /** The empty list: it tells whether the request failed and can be repeated. */
  @Input() de?: Listado<unknown>;
  @Input({ transform: booleanAttribute }) fallo = false;
}
