import { Component, Input, booleanAttribute } from '@angular/core';
import { UltimosDigitosPipe } from '../formats/cuentas';
import { vencimiento } from '../formats/modo';
import { FormsModule } from '../form/forms.module';
import { arteDe } from './arte';
import { TarjetaModo, marcasDe } from './medios';

/**
 * A card of the wallet, shown as a picture. With `checkEnabled`, put it inside a `<label>`, so that a tap on the picture
 * changes the switch.
 */
@Component({
  selector: 'select-tarjeta-list',
  imports: [FormsModule, UltimosDigitosPipe],
  host: { '[class]': 'marcasDe(tarjeta)' },
  template: `
    @let arte = arteDe(tarjeta, deshabilitada || otros);
    @if (checkEnabled) {
      <input type="checkbox" role="switch" class="interruptor" [(ngModel)]="tarjeta.vinculada" />
    }
    <span class="plastico" [class]="arte.estilos" [class.card-little]="!cardEnabled" [class.apagada]="deshabilitada">
      @for (cara of arte.caras; track $index) {
        <span class="lineas">
          <span class="extremos"
            ><b class="marca">{{ cara.marca }}</b
            ><span class="banco">{{ cara.banco }}</span></span
          >
          <span class="destacado">{{ tarjeta.number | ultimosDigitos }}</span>
          <span>Vencimiento: {{ vencimiento(tarjeta) }}</span>
        </span>
      } @empty {
        <span class="destacado">{{ tarjeta.number | ultimosDigitos }}</span>
      }
    </span>
  `,
  styleUrl: './select-tarjeta-list.css',
})
export class SelectTarjetaListComponent {
  @Input({ required: true }) tarjeta!: TarjetaModo;
  /** A switch that sets the card's `vinculada`. */
  @Input({ transform: booleanAttribute }) checkEnabled = false;
  /** Shows the card in full size. */
  @Input({ transform: booleanAttribute }) cardEnabled = false;
  @Input({ transform: booleanAttribute }) deshabilitada = false;
  /** The card is another bank's. */
  @Input({ transform: booleanAttribute }) otros = false;
  readonly arteDe = arteDe;
  readonly marcasDe = marcasDe;
  readonly vencimiento = vencimiento;
}
