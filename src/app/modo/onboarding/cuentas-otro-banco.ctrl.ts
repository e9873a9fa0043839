/*
 * Offers a customer who already has a favourite account elsewhere two ways on: one button opens
 * the account selection with `cuentasVEXO` set, the other goes to the card selection and leaves
 * the favourite as it is. SeleccionarCuentaCtrl opens this screen when its request fails with the
 * code 3204, and reads the flag when the customer returns to it.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ModoLogoComponent } from '../../shared/modo/logo.component';

/** For a customer whose favourite account is at another bank. */
@Component({
  imports: [ModoLogoComponent, ScreenComponent],
  template: `
    <app-screen titulo="Empezar a usar MODO">
      <section class="tarjeta resultado">
        <modo-logo />
        <h2 class="subtitulo">Tenés otro banco asociado a MODO</h2>
        <p>Podés elegir recibir el dinero en cualquiera de tus cuentas con nosotros o mantener la cuenta que ya elegiste anteriormente.</p>
      </section>
      <button type="button" class="boton" (click)="navigation.go('banca.modo.ob.seleccionar-cuenta', { cuentasVEXO: true })">
        Cambiar cuenta favorita
      </button>
      <button type="button" class="boton secundario" (click)="navigation.go('banca.modo.ob.seleccionar-tarjetas')">
        Mantener la actual
      </button>
    </app-screen>
  `,
})
export class CuentasOtroBancoCtrl {
  /**
   * Not private, because the template's click handlers use it.
   */
  readonly navigation = inject(NavigationService);
}
