import { Component, Input } from '@angular/core';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { ImporteDirective } from '../../shared/monto/importe.directive';
import type { Canje } from './canje';
import { PREFIJO_SUBE } from './validacion-sube';

/** The one thing that the member enters for a reward: how many, or the card that it goes to. */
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
            numberValidation
            placeholder="XXXXXXXXXX"
            aria-label="Ingrese el codigo de la tarjeta Sube"
            cifras="10"
            [prefijo]="prefijo"
            [(ngModel)]="canje.tarjeta"
          />
        </span>
        @if (canje.tarjeta.length === 10 && !canje.completo) {
          <span class="campo-error" role="alert">Verifique el número de la tarjeta</span>
        }
      </label>
    } @else {
      <label campo>
        Cantidad:
        <input
          appImporte
          sinCentavos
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
  readonly prefijo = PREFIJO_SUBE;
  @Input({ required: true }) canje!: Canje;
}
