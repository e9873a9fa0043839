import { Component, Input } from '@angular/core';
import { formatAmount } from '../../core/money';

/** The typed amount, converted to the other currency. The tag's content is its label. */
@Component({
  selector: 'app-estimado',
  host: { class: 'lineas' },
  template: `
    <span class="suave"><ng-content /></span>
    <b [class.cifra]="!fontSmall">{{ cifra }} *</b>
  `,
})
export class EstimadoComponent {
  /** NaN where the quote is not known. */
  @Input({ required: true }) importe!: number;
  @Input({ required: true }) simboloMoneda!: string;
  @Input({ required: true }) fontSmall!: boolean;

  get cifra(): string {
    return Number.isNaN(this.importe) ? '–' : `${this.simboloMoneda} ${formatAmount(this.importe)}`;
  }
}
