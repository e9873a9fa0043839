/*
 * Shows a record as a definition list, one entry per key in the object's own order, and marks
 * amounts by their label.
 */
import { Component, Input } from '@angular/core';
import { DatoComponent } from '../../shared/dato/dato.component';
import type { Datos } from './datos';

@Component({
  selector: 'echeq-datos',
  imports: [DatoComponent],
  template: `
    <dl class="datos">
      @for (dato of keys(datos); track dato) {
        <div [dato]="dato" [class.monto]="importes.includes(dato)" [valor]="datos[dato]"></div>
      }
    </dl>
  `,
  styles: 'dl { white-space: pre-line }',
})
export class DatosComponent {
  /**
   * Templates can't reach globals such as `Object`.
   */
  readonly keys = Object.keys;
  readonly importes = ['Importe', 'Monto', 'Monto Total'];

  @Input({ required: true }) datos!: Datos;
}
