/*
 * Presents one reward, both in the catalogue list and on its detail screen. It has no state or
 * requests of its own.
 */
import { Component, Input } from '@angular/core';
import { ENV } from '../../core/config/env';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { Recompensa, conocida } from '../programas.resource';

/** A reward's picture, name, price and stock. */
@Component({
  selector: 'programa-premio',
  imports: [LeidoComponent],
  template: `
    @if (de.urlimagenGde) {
      <img class="lamina" alt="" [src]="imagenes + de.urlimagenGde" />
    }
    <strong>{{ de.nombre }}</strong>
    <span class="extremos">
      <span
        >Puntos: <b>{{ de.valorPuntos }}</b></span
      >
      @if (conocida(de.stock)) {
        <span class="suave"
          >Stock: <span leido="{{ de.stock }} unidades.">{{ de.stock }} u.</span></span
        >
      }
    </span>
  `,
  styles: ':host { display: grid; gap: 8px; width: 100% } img { height: 160px; object-fit: contain }',
})
export class PremioComponent {
  @Input({ required: true }) de!: Recompensa;
  /**
   * Templates see only the members of their class, hence this copy of the import. It hides an
   * unknown stock, while a stock of 0 still shows "0 u.".
   */
  readonly conocida = conocida;
  /**
   * The bank's `urlimagenGde` is appended to this base.
   */
  readonly imagenes = ENV.pathImagenes.url;
}
