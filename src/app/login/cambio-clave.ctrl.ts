/*
 * Collects the current and the new password and sends them with the data that the login passed on.
 * Those parameters identify the customer, who has no finished login yet. The collector's state is
 * requested when the screen is created and awaited before the request is sent. A refusal either
 * leads to the screen for moved customers or is told in a popup.
 */
import { Component, inject } from '@angular/core';
import { codeOf, reasonOf } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { AuthService } from '../core/session/auth.service';
import { whileShown } from '../core/while-shown';
import { collectorContext } from '../shared/collector/collector-context';
import { FormsModule } from '../shared/form/forms.module';
import { PasswordPairComponent } from '../shared/password-pair/password-pair.component';
import { PasswordComponent } from '../shared/password/password.component';

/** Eight letters and digits, with at least one of each. */
const reglaClave = /^(?=.*[A-Za-zÑñ])(?=.*\d)[A-Za-zÑñ\d]{8}$/;

/** Replaces an expired or provisional password. The bank's answer also logs the customer in. */
@Component({
  imports: [FormsModule, PasswordComponent, PasswordPairComponent, ScreenComponent],
  templateUrl: './views/cambio-clave.html',
})
export class CambioClaveCtrl {
  private readonly auth = inject(AuthService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  /**
   * Holds a promise, so opening the screen does not wait for the collector.
   */
  private readonly collector = collectorContext('cambioDeClave');
  private readonly params = screenParams<'cambioclave'>();
  readonly code = codeOf(this.params);
  readonly tipo = this.params.tipo;
  vieja = '';
  showPassword = false;
  /**
   * Both lookaheads must hold as well as the length: 'clave123' passes, while 'clavesss' has eight
   * characters but no digit.
   */
  readonly regla = (nueva: string) => reglaClave.test(nueva);
  readonly errores = ['Ingrese 8 dígitos alfanuméricos, con al menos una letra y un número.', 'Las claves deben coincidir.'] as const;

  readonly cambioClave = oneAtATime(async (nueva: string, repetida: string) => {
    // Read before the first await, so that later typing can't alter what is sent.
    const claves = { vieja: this.vieja, nueva, repetida };
    // Any state other than 'STARTED' is reported as 'Not Started'.
    const parametrosLink = (await this.collector) === 'STARTED' ? 'Started' : 'Not Started';
    try {
      // parametrosLink comes after the spread and so wins over a value of that name in the
      // parameters.
      await this.whileShown(this.auth.cambiarClave(claves, { ...this.params, parametrosLink }));
    } catch (fallo) {
      const mensaje = reasonOf(fallo);
      // Code 11 means the person has moved; the reason travels along because the next screen may
      // take the name from it.
      if (codeOf(fallo) === 11) this.navigation.go('migrado', { data: mensaje });
      else void this.popups.failure(fallo, undefined, mensaje ? 'ERROR' : 'Aviso');
    }
  });
}
