/*
 * Draws the common part of a deposit's entry in a list. The amount is in the template twice: as a
 * plain number with the word "pesos" for screen readers, and formatted for the eye but hidden from
 * them, so it isn't read out twice.
 */
import { Component, Input } from '@angular/core';
import { DiaPipe } from '../../../shared/formats/fechas';
import { FormatCorrencyPipe } from '../../../shared/formats/importes';
import type { DepositoDigitalizado } from '../../cheques.resource';

/** The rows of a deposit that all lists share. A list adds its own rows as content. */
@Component({
  selector: 'app-fila-deposito',
  imports: [DiaPipe, FormatCorrencyPipe],
  host: { class: 'registro' },
  template: `
    <b>Nro.&nbsp;de&nbsp;cheque {{ deposito.cmc7Cheque }}</b>
    <span class="registro-importe">
      <span class="solo-lector">Monto: {{ deposito.importe }} pesos</span>
      <span aria-hidden="true">{{ deposito.importe | formatCorrency }}</span>
    </span>
    <span class="suave">{{ deposito.cuentaDepositoDesc }}</span>
    <span class="suave">Fecha de captura: {{ deposito.fechaCaptura | dia }}</span>
    <ng-content />
  `,
})
export class FilaDepositoComponent {
  @Input({ required: true }) deposito!: DepositoDigitalizado;
}
