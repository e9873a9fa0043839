/*
 * Draws one cheque's row: its amount if there is one, then the pairs in `lineas`, then a label for
 * each flag that is set. A pair with an empty value is left out, except when the value is the
 * number 0, so the parent can pass pairs whose data is missing.
 */
import { Component, Input } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import type { Fila } from '../../shared/dato/filas.component';
import { EstadoComponent } from '../../shared/estado/estado.component';
import { Cheque, importeDe } from '../cheque';
import { marcasDe } from './filas';

/** A cheque in a list: its amount, its data, and labels such as "Solicitando Acuerdo". */
@Component({
  selector: 'echeq-fila',
  imports: [EstadoComponent, IconComponent],
  template: `
    @if (importeDe(cheque); as importe) {
      <strong>{{ importe }}</strong>
    }
    @for (linea of lineas; track linea[0]) {
      @if (linea[1] || linea[1] === 0) {
        <span [class.clave]="linea[0] === 'CMC7'"
          ><span class="nombre">{{ linea[0] }}</span> {{ linea[1] }}</span
        >
      }
    }
    @for (marca of marcasDe(cheque); track marca) {
      <app-estado class="etiqueta" [de]="marca"><app-icon name="info" /></app-estado>
    }
  `,
  styleUrl: '../views/fila.css',
})
export class FilaComponent {
  /**
   * A template sees only the members of its class, so the imported functions are held here for it
   * to call.
   */
  readonly marcasDe = marcasDe;
  readonly importeDe = importeDe;

  @Input({ required: true }) cheque!: Cheque;
  @Input({ required: true }) lineas!: Fila[];
}
