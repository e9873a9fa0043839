import { Component, EventEmitter, Input, Output } from '@angular/core';
import { CurrencySymbolToWordPipe, FormatCorrencyPipe } from '../formats/importes';
import { LeidoComponent } from '../leido/leido.component';

/** An amount in whole pesos, chosen by sliding between two bounds. */
@Component({
  selector: 'app-deslizador',
  imports: [CurrencySymbolToWordPipe, FormatCorrencyPipe, LeidoComponent],
  templateUrl: './deslizador.html',
  styles: `
    :host {
      display: grid;
      gap: 4px;
    }
    strong {
      color: var(--tema);
      font-size: 28px;
    }
    p {
      display: flex;
      justify-content: space-between;
    }
  `,
})
export class DeslizadorComponent {
  @Input({ required: true }) minimo!: number;
  @Input({ required: true }) maximo!: number;
  /** What screen readers say before each new amount. */
  @Input({ required: true }) anuncio!: string;
  @Input({ required: true }) monto!: number;
  @Output() readonly montoChange = new EventEmitter<number>();
}
