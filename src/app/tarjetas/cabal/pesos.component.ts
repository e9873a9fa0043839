import { Component, Input } from '@angular/core';
import { CurrencySymbolToWordPipe, FormatCorrencyPipe } from '../../shared/filters/importes';
import { LeidoComponent } from '../../shared/leido/leido.component';

/** An amount in pesos, which screen readers say in words after the `etiqueta`. */
@Component({
  selector: 'cabal-pesos',
  imports: [CurrencySymbolToWordPipe, FormatCorrencyPipe, LeidoComponent],
  template: '<span leido="{{ etiqueta }} {{ monto | formatCorrency | currencySymbolToWord }}">{{ monto | formatCorrency }}</span>',
})
export class PesosComponent {
  @Input({ required: true }) monto!: number | string | undefined;
  @Input() etiqueta = '';
}
