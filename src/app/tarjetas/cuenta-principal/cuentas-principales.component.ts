/*
 * Draws the masked card number and the names of the two chosen accounts, read from `ctaPpal`
 * without changing it. The screen that uses it can replace the label of the account abroad.
 */
import { Component, Input } from '@angular/core';
import { DatoComponent } from '../../shared/dato/dato.component';
import { CtaPpal, nombreDe } from './cambio-cuenta';

/** The chosen principal accounts, for the confirmation and the result. */
@Component({
  selector: 'cuentas-principales',
  imports: [DatoComponent],
  template: `
    <dl class="datos">
      <div dato="Tarjeta Cabal Débito" [valor]="ctaPpal.tarjeta.numeroTarjetaDebitoEnmascarada"></div>
      <div dato="Cuenta Principal en Argentina" [valor]="nombreDe(ctaPpal.cuentaDomestica)"></div>
      <div [dato]="rotuloExterior" [valor]="nombreDe(ctaPpal.cuentaExterior)"></div>
    </dl>
  `,
})
export class CuentasPrincipalesComponent {
  @Input({ required: true }) ctaPpal!: CtaPpal;
  @Input() rotuloExterior = 'Cuenta Principal en el Exterior/Compra U$S en Argentina';
  /**
   * Templates can only call members of their class, so the imported function is exposed as a
   * field.
   */
  readonly nombreDe = nombreDe;
}
