import { Component, Input } from '@angular/core';
import { ConvertDistancePipe } from '../../shared/filters/distancias';
import type { Sucursal } from '../../shared/lugares/filiales.service';

/** A branch's card, with its address between the tags. */
@Component({
  selector: 'turnos-filial',
  imports: [ConvertDistancePipe],
  host: { class: 'tarjeta' },
  template: `
    @if (de.distance !== undefined) {
      <p class="suave">Distancia: {{ de.distance | convertDistanceFilter }}</p>
    }
    <h2 class="subtitulo">{{ de.description }} (Filial {{ de.businessPK }})</h2>
    <div class="lineas"><ng-content /></div>
  `,
})
export class FilialComponent {
  @Input({ required: true }) de!: Sucursal;
}
