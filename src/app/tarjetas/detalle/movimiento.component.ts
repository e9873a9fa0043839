/*
 * Shows one card movement as a row with its name, date and two amounts. A movement has a single
 * currency, so the other line shows a fixed zero in a softer style; a `tipoMoneda` other than
 * 'pesos' counts as dollars.
 */
import { Component, Input } from '@angular/core';
import { DiaPipe } from '../../shared/formats/fechas';
import { ConSignoPipe } from '../../shared/formats/importes';
import type { MovimientoTarjeta } from '../tarjetas.model';

/** A purchase or a payment, with a line for each currency. */
@Component({
  selector: 'tarjeta-movimiento',
  imports: [ConSignoPipe, DiaPipe],
  host: { class: 'registro' },
  template: `
    @let enPesos = de.tipoMoneda === 'pesos';
    <span class="lineas">
      <span>{{ de.titulo ?? de.nombreLocal }} {{ esPago && de.ticket ? '(' + de.ticket + ')' : '' }}</span>
      <span class="suave">{{ de.fecha | dia }}</span>
    </span>
    <span class="registro-importe lineas">
      <span [class.suave]="!enPesos">{{ enPesos ? (de.importe | conSigno) : '$ 00,00' }}</span>
      <span [class.suave]="enPesos">{{ enPesos ? 'U$D 00,00' : (de.importe | conSigno: 'U$D') }}</span>
    </span>
  `,
})
export class MovimientoComponent {
  @Input({ required: true }) de!: MovimientoTarjeta;
  /**
   * While this is false the ticket number stays hidden, even if the movement has one.
   */
  @Input() esPago = false;
}
