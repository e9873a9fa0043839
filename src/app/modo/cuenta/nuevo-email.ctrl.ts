/*
 * Asks for the wallet's new e-mail address and starts the change. As with the phone number, the
 * answer is a verification that is passed on to the code screen, and the success screen is opened
 * from there. The field can arrive already filled in through the screen parameters.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { ModoAdhesionService } from '../adhesion.service';
import { CorreoComponent } from '../campos/correo.component';
import { alResponder } from '../respuestas';

@Component({
  imports: [CorreoComponent, FormsModule, ScreenComponent],
  template: `
    <app-screen titulo="Cambio de correo electrónico" volver="banca.modo.administrar-cuenta">
      <form class="formulario" (ngSubmit)="continuar()">
        <p>Ingresá tu <strong>nuevo correo electrónico</strong></p>
        <div campo class="tarjeta">Correo Electrónico<modo-correo name="email" uso="cambio" [(ngModel)]="email" /></div>
        <button type="submit" class="boton">Continuar</button>
      </form>
    </app-screen>
  `,
})
export class NuevoEmailCtrl {
  private readonly adhesion = inject(ModoAdhesionService);
  private readonly navigation = inject(NavigationService);
  private readonly alResponder = alResponder();

  /**
   * Starts with the address from the parameters, if the caller sent one. Otherwise it is an empty
   * string, since the field is bound to a string.
   */
  email: string = screenParams<'banca.modo.nuevo-email'>().email ?? '';

  readonly continuar = oneAtATime(async () => {
    // The code screen is shared with the change of phone, so `modo` and `stateTo` both have to
    // name the e-mail variant.
    await this.alResponder(this.adhesion.actualizarCorreo(this.email), (verificacion) =>
      this.navigation.go('banca.modo.adm-cuenta-otp', {
        modo: 'email',
        otpParams: { verificacion, stateTo: 'banca.modo.exito.modificar-email' },
      }),
    );
  });
}
