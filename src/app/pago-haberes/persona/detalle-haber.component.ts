/*
 * Shows the data of one salary on two screens: the detail before the payment, and the signature,
 * which sets `hecha`. It has no actions of its own.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { CuentaTextoComponent, monedaHablada } from '../../shared/cuenta/cuenta-texto.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { FormatCurrencyPipe } from '../../shared/formats/importes';
import { LeidoComponent } from '../../shared/leido/leido.component';
import type { Pago } from './pago';

/** One salary, before it is paid and after. */
@Component({
  selector: 'detalle-haber',
  imports: [CuentaTextoComponent, DatoComponent, DiaPipe, FormatCurrencyPipe, LeidoComponent],
  templateUrl: '../views/detalle-haber.html',
})
export class DetalleHaberComponent {
  readonly monedaHablada = monedaHablada;

  @Input({ required: true }) data!: Pago;
  /**
   * `booleanAttribute` makes the bare attribute `hecha` count as true, without a binding.
   */
  @Input({ transform: booleanAttribute }) hecha = false;
}
