/*
 * Takes the new password and posts it with the device's fingerprint and the token that the data
 * check returned. Success opens the final screen; a failure goes to the shared service, which
 * opens the error screen.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { FormsModule } from '../shared/form/forms.module';
import { esAlfanumerica, faltasDeClave } from '../shared/password-pair/clave-alfanumerica';
import { PasswordPairComponent } from '../shared/password-pair/password-pair.component';
import { AltaDeAdherenteResource } from './alta-de-adherente.resource';
import { AltaDeAdherenteService } from './alta-de-adherente.service';

/** Asks the customer to choose a password, which is valid in this application and in web banking. */
@Component({
  imports: [FormsModule, PasswordPairComponent, ScreenComponent],
  templateUrl: './views/ingresar-clave.html',
})
export class AltaAdherenteIngresarClaveCtrl {
  private readonly resource = inject(AltaDeAdherenteResource);
  private readonly alta = inject(AltaDeAdherenteService);
  private readonly whileShown = whileShown();
  /**
   * Read once, when the screen is created, and sent back unchanged with the password.
   */
  private readonly token = screenParams<'alta-de-adherente.ingreso-clave'>().token;
  private readonly navigation = inject(NavigationService);
  clave = '';
  shown = false;

  /**
   * A template reaches only members of its component, so the imported function needs this field.
   */
  readonly esAlfanumerica = esAlfanumerica;

  errores(nueva: string, repetida: string): [string | undefined, string | undefined] {
    const [primera, segunda] = faltasDeClave(nueva, repetida);
    // Shows one fault per field, the first of its list, or undefined if the list is empty:
    // "clave123" repeated as "clave124" gives a message only in second place.
    return [primera[0], segunda[0]];
  }

  /** Returns to the customer's data. New and former users enter them on different screens. */
  readonly volver = () => this.navigation.back();

  readonly altaAdherente = oneAtATime(async () => {
    try {
      // Stands inside the `try`, so that a device that can't be read also leads to the error
      // screen.
      const fingerprint = await this.alta.fingerprint();
      await this.whileShown(this.resource.altaAdherente({ token: this.token, pass: this.clave, fingerprint }));
      this.navigation.go('alta-de-adherente.exitoso');
    } catch (fallo) {
      this.alta.fallar(fallo);
    }
  });
}
