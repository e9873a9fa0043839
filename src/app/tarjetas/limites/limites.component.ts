import { Component, Input } from '@angular/core';
import { ConSignoPipe } from '../../shared/formats/importes';
import { LeidoComponent } from '../../shared/leido/leido.component';
import type { ClaseLimiteDebito, TarjetaDebitoCabal } from '../tarjetas.model';

/**
 * Shows a withdrawal and a purchase limit, each in pesos and dollars. Set `tarjeta` for the card's current limits, or `clase`
 * for new ones that the customer can choose.
 */
@Component({
  selector: 'limites-debito',
  imports: [ConSignoPipe, LeidoComponent],
  template: `
    @for (limite of limites; track $index) {
      <span class="limite" leido="{{ titulos[$index] }}: {{ limite.pesos }} pesos y {{ limite.dolares }} dolares">
        <span class="titulo">{{ titulos[$index] }}</span>
        <span class="monto">
          @if (monedas) {
            <span class="suave">{{ monedas[0] }}</span>
          }
          <b>{{ limite.pesos | conSigno }}</b>
        </span>
        <span class="monto">
          @if (monedas) {
            <span class="suave">{{ monedas[1] }}</span>
          }
          <b>{{ limite.dolares | conSigno: 'U$S' }}</b>
        </span>
      </span>
    }
  `,
  host: { '[class.juntos]': '!monedas' },
  styles: `
    :host,
    .limite {
      display: grid;
      gap: 12px;
    }
    :host(.juntos) {
      display: flex;
      flex-wrap: wrap;
      font-size: 15px;
    }
    .limite {
      flex: 1 0 calc(50% - 6px);
      gap: 2px;
      white-space: nowrap;
    }
    .titulo {
      color: var(--tema);
      font-size: 14px;
      font-weight: 600;
    }
    .monto {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      gap: 0 12px;
    }
    b {
      font-weight: 550;
    }
    .suave + b {
      margin-left: auto;
    }
  `,
})
export class LimitesComponent {
  @Input() tarjeta?: TarjetaDebitoCabal;
  @Input() clase?: ClaseLimiteDebito;
  @Input({ required: true }) titulos!: [retiro: string, compra: string];
  /** Captions of the two amounts. Without them, the withdrawal and the purchase limit are shown side by side. */
  @Input() monedas?: [pesos: string, dolares: string];

  get limites() {
    const { tarjeta, clase } = this;
    return [
      {
        pesos: tarjeta?.limiteRetiroActual ?? clase?.limiteRetiro,
        dolares: tarjeta?.limiteRetiroActualDolares ?? clase?.limiteRetiroDolar,
      },
      {
        pesos: tarjeta?.limiteCompraActual ?? clase?.limiteCompra,
        dolares: tarjeta?.limiteCompraActualDolares ?? clase?.limiteCompraDolar,
      },
    ];
  }
}
