/*
 * Draws a card with a large total and, under it, the figures that explain it. The parent owns the
 * data and passes the request as de, so that a failure shows its notice where the total would be.
 * The rows do not depend on that failure and still appear if their figures are known.
 */
import { Component, Input } from '@angular/core';
import type { Listado } from '../../shared/list/listado';
import { VacioComponent } from '../../shared/list/vacio.component';
import { Cifra, conocida } from '../programas.resource';

/** A member's total of points or miles, and the figures that explain it. */
@Component({
  selector: 'programa-saldo',
  imports: [VacioComponent],
  host: { class: 'tarjeta' },
  template: `
    <p class="lineas centrado">
      <span class="subtitulo">{{ titulo }}</span>
      @if (de?.estado === 'fallido' || de?.fallo) {
        <app-vacio [texto]="de!.aviso('')" [de]="de" />
      } @else {
        <strong>{{ total }}</strong>
      }
    </p>
    @if (conocidas.length) {
      <dl class="datos en-linea">
        @for (fila of conocidas; track $index) {
          <div>
            <dt>{{ fila[0] }}</dt>
            <dd>{{ fila[1] }}</dd>
          </div>
        }
      </dl>
    }
  `,
  styles: 'strong { min-height: 1.45em; font-size: 36px } .datos.en-linea { gap: 12px }',
})
export class SaldoComponent {
  @Input() titulo = 'Puntos Acumulados';
  /**
   * The binding is required, but its value may be undefined while the parent has no balance.
   */
  @Input({ required: true }) total: Cifra;
  /** The request for the total, to show why it failed. */
  @Input() de?: Listado<unknown>;
  @Input() filas: [string, Cifra][] = [];

  /**
   * Drops rows without a known figure, and with none left the whole list disappears. The parents
   * build new row arrays on each read, so the template tracks rows by index.
   */
  get conocidas(): [string, Cifra][] {
    return this.filas.filter(([, cifra]) => conocida(cifra));
  }
}
