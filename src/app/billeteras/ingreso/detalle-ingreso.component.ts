/*
 * Shows the details of a deposit, both before and after it is made, from the form data it receives
 * as input. `hecha` switches between the two: once it is true, the date is left out and the
 * destination account is shown with `sinSaldo`. The amount is formatted once in the template and
 * used for both the visible and the spoken text.
 */
import { Component, Input } from '@angular/core';
import { today } from '../../shared/calendar/dates';
import { CuentaTextoComponent } from '../../shared/cuenta/cuenta-texto.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { FormatCurrencyPipe } from '../../shared/formats/importes';
import { LeidoComponent } from '../../shared/leido/leido.component';
import type { IngresoDinero } from './ingreso-dinero';
import { OrigenTextoComponent } from './origen-texto.component';

@Component({
  imports: [CuentaTextoComponent, DatoComponent, DiaPipe, FormatCurrencyPipe, LeidoComponent, OrigenTextoComponent],
  template: `
    @let monto = data.montoCompleto | formatCurrency;
    <dl class="datos">
      <div dato="Cuenta Origen"><origen-texto [origen]="data.origen!" /></div>
      <div dato="Cuenta Destino"><app-cuenta-texto [cuenta]="data.cuentaDestino!" [sinSaldo]="hecha" /></div>
      <div dato="Monto" class="monto">
        <span leido="{{ monto }} Pesos">$&nbsp;{{ monto }}</span>
      </div>
      <div dato="Fecha" [valor]="!hecha && (hoy | dia)"></div>
      <div dato="Observación" [valor]="data.conceptoIngresado || '-'"></div>
    </dl>
  `,
})
export class DetalleIngresoComponent {
  /**
   * Taken once when the component is created, so it doesn't change while the detail stays open.
   */
  readonly hoy = today();

  @Input({ required: true }) data!: IngresoDinero;
  /** True when the transfer is done. */
  @Input() hecha = false;
}
