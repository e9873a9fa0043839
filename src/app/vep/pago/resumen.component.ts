/*
 * Renders a slip's description, number and amount, and the account to debit, purely from its two
 * inputs.
 */
import { Component, Input } from '@angular/core';
import { CuentaTextoComponent } from '../../shared/cuenta/cuenta-texto.component';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { DatoComponent } from '../../shared/dato/dato.component';
import { importeDe } from '../datos';
import type { Volante } from '../vep.resource';

/** A slip's payment, as the confirmation and the result show it. */
@Component({
  selector: 'app-resumen-vep',
  imports: [CuentaTextoComponent, DatoComponent],
  template: `
    <dl class="datos">
      <div dato="Descripción" [valor]="pago.descripcion"></div>
      <div dato="Número de VEP" [valor]="pago.nroVep"></div>
      <div dato="Cuenta a Debitar"><app-cuenta-texto [cuenta]="cuenta" /></div>
      <div dato="Importe" class="monto" [valor]="importeDe(pago)"></div>
    </dl>
  `,
})
export class ResumenComponent {
  /**
   * A template sees only members of its component, so the imported function needs this field. The
   * amount stays empty for a currency outside `monedas`.
   */
  readonly importeDe = importeDe;

  @Input({ required: true }) pago!: Volante;
  @Input({ required: true }) cuenta!: CuentaPropia;
}
