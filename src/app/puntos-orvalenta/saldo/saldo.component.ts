import { Component, Input } from '@angular/core';
import type { Cifra } from '../programas.resource';

/** What a member has gathered, and the figures behind it. */
@Component({
  selector: 'programa-saldo',
  host: { class: 'tarjeta' },
  template: `
    <p class="lineas centrado">
      <span class="subtitulo">{{ titulo }}</span><strong>{{ total }}</strong>
    </p>
    @if (filas.length) {
      <dl class="datos en-linea">
        @for (fila of filas; track $index) {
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
  @Input({ required: true }) total: Cifra;
  @Input() filas: [string, Cifra][] = [];
}
