import { Component, Input, booleanAttribute } from '@angular/core';
import { HtmlDirective } from '../../core/screen/html.directive';
import { IconComponent } from '../../core/screen/icon.component';
import type { Listado } from './listado';

/** Says why there is nothing to show. A failure has its mark. */
@Component({
  selector: 'app-vacio',
  imports: [HtmlDirective, IconComponent],
  host: { class: 'vacio', role: 'status' },
  template: `
    @if (fallo || de?.estado === 'fallido') {
      <app-icon name="cross-circle" />
    }
    <span [appHtml]="de ? de.aviso(texto) : texto"></span>
  `,
  styles: ':host { display: grid; justify-items: center; gap: 8px } app-icon { color: var(--error) }',
})
export class VacioComponent {
  /** Told unless the list has something else to say. */
  @Input({ required: true }) texto!: string;
  @Input() de?: Listado<unknown>;
  @Input({ transform: booleanAttribute }) fallo = false;
}
