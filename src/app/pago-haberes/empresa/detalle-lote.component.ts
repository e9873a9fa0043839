/*
 * Presents one salary batch, before or after it is paid, from the Lote it receives. The payroll
 * controller names this component in its confirmation and passes the batch as an input.
 */
import { Component, Input } from '@angular/core';
import { formatCents } from '../../core/money';
import { CuentaTextoComponent } from '../../shared/cuenta/cuenta-texto.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { ImportesLoteComponent } from '../lote/importes-lote.component';
import { Lote, totalDe } from '../lote/lote';

/** The details of a salary batch: beneficiaries, total, source account and date. */
@Component({
  imports: [CuentaTextoComponent, DatoComponent, DiaPipe, ImportesLoteComponent, LeidoComponent],
  templateUrl: '../views/detalle-lote.html',
})
export class DetalleLoteComponent {
  @Input({ required: true }) data!: Lote;
  /** The batch has been paid. */
  @Input() hecha = false;

  /**
   * Worked out at each read, so it follows changes to the lines. totalDe gives cents, as
   * formatCents expects.
   */
  get montoTotal(): string {
    return formatCents(totalDe(this.data));
  }
}
