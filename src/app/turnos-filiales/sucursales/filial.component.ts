/*
 * Renders a branch passed in by the parent template; it loads nothing itself. The distance line
 * disappears when the distance is undefined, but a distance of 0 is still shown.
 */
import { Component, Input } from '@angular/core';
import { ConvertDistancePipe } from '../../shared/formats/distancias';
import type { Sucursal } from '../../shared/lugares/filiales.service';
import { unir } from '../../shared/textos';

/** A branch's name, address and distance. */
@Component({
  selector: 'turnos-filial',
  imports: [ConvertDistancePipe],
  host: { class: 'tarjeta' },
  template: `
    @if (de.distance !== undefined) {
      <p class="suave">Distancia: {{ de.distance | convertDistanceFilter }}</p>
    }
    <h2 class="subtitulo">{{ de.description }} (Filial {{ de.businessPK }})</h2>
    <p>{{ de.calleDomicilio }} {{ de.numeroDomicilio }}<br />{{ unir([de.localidad, de.provincia]) }}</p>
  `,
})
export class FilialComponent {
  /**
   * Templates can reach only members of the class, so the imported function needs this field.
   */
  readonly unir = unir;
  @Input({ required: true }) de!: Sucursal;
}
