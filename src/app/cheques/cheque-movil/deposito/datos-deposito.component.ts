/*
 * Shows the main data of a deposit as a read-only list, with the account's currency symbol in
 * front of the amount. The deposit comes from the parent, and optional chaining lets the rows
 * render while the account or the kind of operation is unset.
 */
import { Component, Input } from '@angular/core';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { FormatCurrencyPipe } from '../../../shared/formats/importes';
import type { Deposito } from './deposito.service';

@Component({
  selector: 'app-datos-deposito',
  imports: [DatoComponent, FormatCurrencyPipe],
  template: `
    <dl class="datos">
      <div dato="Tipo de Operación" [valor]="deposito.tipoOperacion?.descripcion"></div>
      <div dato="Cuenta de Depósito" [valor]="deposito.cuenta?.tipoYcuentaFormateada"></div>
      <div dato="Número de cheque" [valor]="deposito.nroCheque"></div>
      <div dato="Monto" class="monto" valor="{{ deposito.cuenta?.simboloMoneda }} {{ deposito.monto | formatCurrency }}"></div>
    </dl>
  `,
})
export class DatosDepositoComponent {
  @Input({ required: true }) deposito!: Deposito;
}
