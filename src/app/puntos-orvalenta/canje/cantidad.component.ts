/*
 * Draws a single input, chosen by the kind of reward, and binds it straight to the `Canje` that
 * the parent screen passes in. A transport reward edits `canje.tarjeta`, the digits after the
 * fixed prefix; any other reward edits `canje.cantidad`. Nothing is emitted, because the parent
 * holds the same object and sees each change in it.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { ImporteDirective } from '../../shared/monto/importe.directive';
import type { Canje } from './canje';
import { PREFIJO_SUBE } from './validacion-sube';

/** The field that a reward needs: the quantity, or the number of the SUBE card that receives it. */
@Component({
  selector: 'programa-cantidad',
  imports: [FormsModule, ImporteDirective, NumberValidationDirective],
  template: `
    @if (canje.esTransporte) {
      <label campo>
        Tarjeta:
        <span class="campo-caja campo-prefijo">
          <span>6061 26</span>
          <input
            name="tarjeta"
            required
            numberValidation
            placeholder="XXXXXXXXXX"
            aria-label="Ingrese el codigo de la tarjeta Sube"
            cifras="10"
            [prefijo]="prefijo"
            [impide]="!canje.completo && 'Verifique el número de la tarjeta'"
            [avisa]="canje.tarjeta.length === 10 ? 'alEscribir' : undefined"
            [(ngModel)]="canje.tarjeta"
          />
        </span>
      </label>
    } @else {
      <label campo>
        Cantidad:
        <input
          appImporte
          sinCentavos
          name="cantidad"
          [required]="!admiteCero || canje.cantidad === null"
          class="campo-caja"
          aviso="Ingrese una cantidad entera"
          placeholder="0"
          [digitos]="6"
          aria-label="Ingrese la cantidad deseada"
          [(ngModel)]="canje.cantidad"
        />
      </label>
    }
  `,
})
export class CantidadComponent {
  /**
   * The template writes the visible "6061 26" as plain text, so a new value of the constant has to
   * be copied there too.
   */
  readonly prefijo = PREFIJO_SUBE;
  /**
   * Its `completo` decides when the card warning goes away: nine digits can pass as well as ten,
   * if the check digit fits.
   */
  @Input({ required: true }) canje!: Canje;
  /** Accepts 0: the screen shows its own error message for it. */
  @Input({ transform: booleanAttribute }) admiteCero = false;
}
