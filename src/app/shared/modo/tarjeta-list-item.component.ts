/*
 * Draws one card as a list row with its brand picture, title, last digits and expiry. With
 * `checkEnabled`, a tap sets `vinculada` directly on the card object that the parent passed in.
 * The marks for selected and enabled cards become classes on the host element, read from that same
 * object.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { UltimosDigitosPipe } from '../formats/cuentas';
import { vencimiento } from '../formats/modo';
import { FormsModule } from '../form/forms.module';
import { ImagenTarjetaComponent } from './imagen-tarjeta.component';
import { TarjetaModo, marcasDe } from './medios';

/** A card of the wallet. If it shows its check box, it must be inside a `<label>`. */
@Component({
  selector: 'tarjeta-list-item',
  imports: [FormsModule, ImagenTarjetaComponent, UltimosDigitosPipe],
  host: { '[class]': 'marcasDe(tarjeta)' },
  template: `
    @if (checkEnabled) {
      <input type="checkbox" class="casilla" [class.redonda]="radioButton" [(ngModel)]="tarjeta.vinculada" />
    }
    <imagen-tarjeta [tarjeta]="tarjeta" />
    <span class="lineas">
      <strong>{{ tarjeta.titulo }} {{ hideTipoBanca ? '' : tarjeta.tipoBanca }}</strong>
      <span class="suave">{{ tarjeta.number | ultimosDigitos }}</span>
      <span class="suave">Vencimiento: {{ vencimiento(tarjeta) }}</span>
    </span>
  `,
  styleUrl: './tarjeta-list-item.css',
})
export class TarjetaListItemComponent {
  /**
   * Shared with the parent, which sees a change of the check box without any event.
   */
  @Input({ required: true }) tarjeta!: TarjetaModo;
  /** A check box that sets the card's `vinculada`. */
  @Input({ transform: booleanAttribute }) checkEnabled = false;
  /**
   * Changes only the look. It remains a check box, so ticking one card doesn't clear the others; a
   * single choice has to be kept by the parent.
   */
  @Input({ transform: booleanAttribute }) radioButton = false;
  /**
   * Leaves the title alone on the line, without the card's level.
   */
  @Input({ transform: booleanAttribute }) hideTipoBanca = false;
  readonly marcasDe = marcasDe;
  readonly vencimiento = vencimiento;
}
