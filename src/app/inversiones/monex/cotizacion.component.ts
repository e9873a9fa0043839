import { Component, Input } from '@angular/core';
import { CotizacionPipe, formatDecimalNumbers } from '../../shared/formats/importes';

/** A reference quote of the official dollar. The tag's content is shown before it. */
@Component({
  selector: 'app-cotizacion',
  imports: [CotizacionPipe],
  template: `
    <span class="solo-lector">{{ etiqueta }}: {{ hablada }}</span>
    <span class="cifra" aria-hidden="true"><ng-content />{{ (precio | cotizacionFilter) || '–' }}</span>
  `,
})
export class CotizacionComponent {
  @Input({ required: true }) etiqueta!: string;
  /** With its currency sign: "$", or three characters such as "U$S". */
  @Input({ required: true }) precio!: string;

  get hablada(): string {
    if (!this.precio) return '';
    const enPesos = this.precio.startsWith('$');
    return `${formatDecimalNumbers(this.precio.slice(enPesos ? 1 : 3))} ${enPesos ? 'pesos' : 'dólares'}`;
  }
}
