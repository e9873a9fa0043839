/*
 * Renders a bill's description and adds a second line only if the bill has an instalment.
 */
import { Component, Input } from '@angular/core';
import type { Factura } from '../pago-servicios.resource';

/** What a bill is for, with its instalment below. */
@Component({
  selector: 'app-concepto-factura',
  host: { class: 'lineas' },
  template: `
    {{ concepto?.descripcion }}
    @if (concepto?.cuotaAnio; as cuota) {
      <span class="suave"><span class="solo-lector">Cuota: </span>{{ cuota }}</span>
    }
  `,
})
export class ConceptoComponent {
  /**
   * The binding is required but its value may be undefined, so the template reads it with `?.`.
   */
  @Input({ required: true }) concepto: Factura['concepto'];
}
