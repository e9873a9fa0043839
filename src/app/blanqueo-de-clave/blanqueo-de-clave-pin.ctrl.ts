/*
 * Takes the new password, sends it through `BlanqueoService` and opens the success screen.
 * `requisitos` tells the customer which rules are met while typing, and `isPasswordValid` checks a
 * single text against the first two of them. A failure leads either to the error screen or to a
 * popup that leaves the customer here.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { alreadyReported } from '../core/http/error-body';
import { takeReason } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { FormsModule } from '../shared/form/forms.module';
import { PasswordPairComponent } from '../shared/password-pair/password-pair.component';
import { BlanqueoService } from './blanqueo.service';

/** Asks for the new password. */
@Component({
  imports: [FormsModule, PasswordPairComponent, ScreenComponent],
  templateUrl: './views/blanqueo-de-clave-pin.html',
})
export class BlanqueoDeClavePinCtrl {
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly blanqueo = inject(BlanqueoService);
  private readonly navigation = inject(NavigationService);
  clave = '';

  /**
   * Exactly 8 characters with at least one digit: 'abcdefg1' passes, 'abcdefgh' and 'abcdefgh1'
   * don't. `requisitos` repeats these rules, so change both together.
   */
  readonly isPasswordValid = (clave: string) => clave.length === 8 && /\d/.test(clave);

  /** Each rule for the new password, and whether the two typed texts meet it. */
  requisitos(nueva: string, repetida: string): [texto: string, cumplido: boolean][] {
    // Two empty texts are equal, so the last rule also asks for some text; otherwise it would be
    // met before anything is typed.
    return [
      ['8 caracteres', nueva.length === 8],
      ['Al menos un número', /\d/.test(nueva)],
      ['Las claves deben coincidir', !!nueva && nueva === repetida],
    ];
  }

  readonly goKeySuccess = oneAtATime(async () => {
    try {
      await this.whileShown(this.blanqueo.cambiarClave(this.clave));
      this.navigation.go('blanqueo-de-clave.exitoso');
    } catch (fallo) {
      // Such a failure ends the process on the error screen with a general message. For others the
      // reason is shown and the customer can try again.
      if (alreadyReported(fallo)) {
        const mensaje = CONST_CORE.mensajeError.genericoExtendido;
        this.navigation.go('blanqueo-de-clave.error', { error: { mensaje, goOut: true } });
      } else {
        await this.popups.getAlert(takeReason(fallo));
      }
    }
  });
}
