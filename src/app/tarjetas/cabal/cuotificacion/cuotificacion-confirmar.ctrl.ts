/*
 * Takes a calculated plan, adds the security code and expiry date typed by the customer, and hands
 * both to the signing screen. `confirmar` first waits for `pedirFirma` and then navigates with its
 * result as `entrega`. If that wait fails, the navigation is not reached and the customer stays
 * here. The plan itself is passed on unchanged.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../../core/navigation/navigation.service';
import { oneAtATime } from '../../../core/one-at-a-time';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { NumberValidationDirective } from '../../../shared/directives/number-validation.directive';
import { UltimosDigitosPipe } from '../../../shared/formats/cuentas';
import { FormsModule } from '../../../shared/form/forms.module';
import { MaskDirective } from '../../../shared/mask/mask.directive';
import { pedirFirma } from '../firmar';
import { PlanComponent } from './plan.component';

/** Confirms the instalment plan. The customer types the card's security code and expiry date, as proof of having the card. */
@Component({
  imports: [
    ConfirmacionComponent,
    DatoComponent,
    FormsModule,
    MaskDirective,
    NumberValidationDirective,
    PlanComponent,
    ScreenComponent,
    UltimosDigitosPipe,
  ],
  templateUrl: './views/cuotificacion-confirmar.html',
})
export class CuotificacionConfirmarCtrl {
  private readonly navigation = inject(NavigationService);
  /**
   * The imported function is called once, here. It returns the function that `confirmar` awaits.
   */
  private readonly pedirFirma = pedirFirma();
  readonly data = screenParams<'banca.tarjeta-cabal-cuotificacion-confirmar'>().cuotificacionData;

  cvv = '';
  /** "MM/AA" */
  vencimiento = '';

  readonly confirmar = oneAtATime(async () => {
    // Read before the wait, so typing in the meantime can't change what is signed. The expiry date
    // is turned round to year and month: "07/27" becomes "2707".
    const plastico = { CVV2: this.cvv, vencimiento: this.vencimiento.slice(3) + this.vencimiento.slice(0, 2) };
    const entrega = await this.pedirFirma();
    const { pedido, calculo } = this.data;
    // `plastico` is a new object that the signing screen owns from here on and blanks when it has
    // finished.
    this.navigation.go('banca.tarjeta-cabal-cuotificacion-crear-sf', { pedido, calculo, plastico, entrega });
  });

  /**
   * Goes back to the choice of card, not to the amount, so the plan has to be calculated again.
   */
  readonly editar = () => this.navigation.go('banca.tarjeta-cabal-cuotificacion-seleccionar-tarjeta');
  readonly cancelar = () => this.navigation.go('banca.tarjeta-cabal-cuotificacion');
}
