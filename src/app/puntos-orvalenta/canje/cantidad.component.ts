import { Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import type { Canje } from './canje';

/** The one thing that the member enters for a reward: how many, or the card that it goes to. */
@Component({
  selector: 'programa-cantidad',
  imports: [NumberValidationDirective, FormsModule],
  template: `
    @if (canje.esTransporte) {
      <label class="campo">
        Tarjeta:
        <span class="campo-caja campo-prefijo">
          <span>6061 26</span>
          <input
            numberValidation
            placeholder="XXXXXXXXXX"
            aria-label="Ingrese el codigo de la tarjeta Sube"
            cifras="10"
            [(ngModel)]="canje.tarjeta"
          />
        </span>
        @if (canje.tarjeta.length === 10 && !canje.completo) {
          <span class="campo-error" role="alert">Verifique el número de la tarjeta</span>
        }
      </label>
    } @else {
      <label class="campo">
        Cantidad:
        <input
          class="campo-caja"
          numberValidation
          cifras="5"
          placeholder="0"
          aria-label="Ingrese la cantidad deseada"
          [ngModel]="canje.cantidad"
          (ngModelChange)="canje.cantidad = $event ? +$event : null"
        />
      </label>
    }
  `,
})
export class CantidadComponent {
  @Input({ required: true }) canje!: Canje;
}
