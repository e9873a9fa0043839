import { Component, Input } from '@angular/core';
import { CurrencySymbolToWordPipe, enPesos } from '../../shared/formats/importes';
import { LeidoComponent } from '../../shared/leido/leido.component';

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
