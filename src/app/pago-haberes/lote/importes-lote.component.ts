/*
 * Lists the lines of a batch for reading only, with the name first and the amount pushed to the
 * right edge. A beneficiary without a name is shown by the CBU, and without that by the formatted
 * account number.
 */
import { Component, Input } from '@angular/core';
import { FormatCorrencyPipe } from '../../shared/formats/importes';
import { numeroFormateado } from '../../transferencias';
import type { Linea } from './lote';

/** The beneficiaries of a batch, each with the amount. */
@Component({
  selector: 'importes-lote',
  imports: [FormatCorrencyPipe],
  template: `
    @for (linea of lineas; track linea) {
      <div class="extremos">
        <span>{{ linea.cuentaDestino.beneficiario || linea.cuentaDestino.cbu || numeroFormateado(linea.cuentaDestino) }}</span>
        <span>{{ linea.montoCompleto | formatCorrency }}</span>
      </div>
    }
  `,
  styles: `
    .extremos {
      flex-wrap: wrap;
      gap: 0 12px;
    }
    .extremos + .extremos {
      margin-top: 6px;
    }
    .extremos > :last-child {
      margin-left: auto;
      white-space: nowrap;
    }
  `,
})
export class ImportesLoteComponent {
  /**
   * A template can call only what its class exposes, hence this field.
   */
  readonly numeroFormateado = numeroFormateado;
  @Input({ required: true }) lineas!: Linea[];
}
