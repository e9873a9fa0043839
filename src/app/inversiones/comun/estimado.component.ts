import { Component, Input } from '@angular/core';
import { FormatCorrencyPipe } from '../../shared/filters/importes';

/** What the typed amount comes to in the other currency, after what stands inside its tag. */
@Component({
  selector: 'app-estimado',
  imports: [FormatCorrencyPipe],
  host: { class: 'lineas' },
  template: `
    <span class="suave"><ng-content /></span>
    <b [class.cifra]="!fontSmall">{{ (importe | formatCorrency) || '0,00' }} *</b>
  `,
})
export class EstimadoComponent {
  /** NaN without a quote, which reads as nothing typed. */
  @Input({ required: true }) importe!: number;
  @Input({ required: true }) fontSmall!: boolean;
}
