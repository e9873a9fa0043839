/*
 * Asks for the wallet's new phone number and starts the change. The number alone doesn't complete
 * it: the service answers with a verification, which goes to the code screen together with the
 * state to open afterwards. `NuevoEmailCtrl` follows the same path for the e-mail address.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { ModoAdhesionService } from '../adhesion.service';
import { CelularComponent, conPrefijo } from '../campos/celular.component';
import { alResponder } from '../respuestas';

@Component({
  imports: [CelularComponent, FormsModule, ScreenComponent],
  template: `
    <app-screen titulo="Cambio de celular" volver="banca.modo.administrar-cuenta">
      <form class="formulario" (ngSubmit)="continuar()">
        <p>Ingresá tu <strong>nuevo número</strong></p>
        <div campo class="tarjeta">Celular<modo-celular name="numero" uso="cambio" [(ngModel)]="numero" /></div>
        <button type="submit" class="boton">Continuar</button>
      </form>
    </app-screen>
  `,
})
export class NuevoCelularCtrl {
  private readonly adhesion = inject(ModoAdhesionService);
  private readonly navigation = inject(NavigationService);
  private readonly alResponder = alResponder();

  numero = '';

  /**
   * The `await` keeps this promise pending until the answer has been handled, which is how
   * `oneAtATime` can tell that a submission is still running.
   */
  readonly continuar = oneAtATime(async () => {
    // `modo` tells the shared code screen that a phone is being changed, and `stateTo` names the
    // matching success screen. The two must agree.
    await this.alResponder(this.adhesion.actualizarCelular(conPrefijo(this.numero)), (verificacion) =>
      this.navigation.go('banca.modo.adm-cuenta-otp', {
        modo: 'celular',
        otpParams: { verificacion, stateTo: 'banca.modo.exito.modificar-celular' },
      }),
    );
  });
}
