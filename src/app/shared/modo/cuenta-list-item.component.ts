/*
 * Draws one account as a list row with its name, branch and balance, and optionally a switch and a
 * star. The switch writes straight into the account object received from the parent, so there is
 * no output event to listen to. The other flags change only what is drawn.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { ImporteModoPipe, modoBankAccountObsfuscate, modoBankAccountToString } from '../formats/modo';
import { FormsModule } from '../form/forms.module';
import { CuentaModo, esFavorita, marcasDe } from './medios';

/** An account of the wallet. If it shows its switch, it must be inside a `<label>`. */
@Component({
  selector: 'cuenta-list-item',
  imports: [FormsModule, ImporteModoPipe],
  host: { '[class]': 'marcasDe(cuenta)' },
  template: `
    @if (checkEnabled) {
      <input type="checkbox" role="switch" class="interruptor" [(ngModel)]="cuenta.vinculada" />
    }
    @if (!hideImage) {
      <img src="img/icono.svg" alt="" width="36" height="36" />
    }
    <span class="lineas">
      <strong>{{ nombre }}</strong>
      <span class="suave">Filial: {{ cuenta.sucursalCode }} - {{ cuenta.sucursalDescription }}</span>
      <span class="suave">Saldo: {{ hideSaldo ? '***' : (cuenta.saldo | importeModo) }}</span>
    </span>
    @if (showFavorita) {
      @let favorita = esFavorita(cuenta);
      <span class="estrella" role="img" [attr.aria-label]="favorita ? 'Favorita' : 'No es la favorita'">{{ favorita ? '★' : '☆' }}</span>
    }
  `,
  styleUrl: './tarjeta-list-item.css',
})
export class CuentaListItemComponent {
  /**
   * Shared with the parent, not copied: the switch changes this very object.
   */
  @Input({ required: true }) cuenta!: CuentaModo;
  /** A switch that sets the account's `vinculada`. */
  @Input({ transform: booleanAttribute }) checkEnabled = false;
  @Input({ transform: booleanAttribute }) showFavorita = false;
  /**
   * Masks the name only. The balance has its own flag, `hideSaldo`.
   */
  @Input({ transform: booleanAttribute }) ofuscate = false;
  @Input({ transform: booleanAttribute }) hideImage = false;
  /**
   * Shows "***" in place of the balance, whose pipe then doesn't run.
   */
  @Input({ transform: booleanAttribute }) hideSaldo = false;
  /**
   * A template reaches only members of its class, so the imported functions are repeated as
   * fields.
   */
  readonly esFavorita = esFavorita;
  readonly marcasDe = marcasDe;

  /**
   * Worked out again on each read, so it follows changes in the account. The mask is applied to
   * the finished text, not to the account's fields.
   */
  get nombre(): string {
    const nombre = modoBankAccountToString(this.cuenta);
    return this.ofuscate ? modoBankAccountObsfuscate(nombre) : nombre;
  }
}
