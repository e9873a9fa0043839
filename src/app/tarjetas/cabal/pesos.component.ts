import { Component, Input } from '@angular/core';
import { CurrencySymbolToWordPipe, formatCurrency } from '../../shared/filters/importes';
import { LeidoComponent } from '../../shared/leido/leido.component';

/** "$ 0,00" too, and nothing for what is missing. */
export const enPesos = (monto?: number | string): string => formatCurrency(monto).replace(/^(?=.)/, '$ ');

/** An amount in pesos, which screen readers say in words after the `etiqueta`. */
@Component({
  selector: 'cabal-pesos',
  imports: [CurrencySymbolToWordPipe, LeidoComponent],
  template: '<span leido="{{ etiqueta }} {{ enPesos(monto) | currencySymbolToWord }}">{{ enPesos(monto) }}</span>',
})
export class PesosComponent {
  @Input({ required: true }) monto!: number | string | undefined;
  @Input() etiqueta = '';
  readonly enPesos = enPesos;
}
