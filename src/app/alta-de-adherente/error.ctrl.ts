/*
 * Keeps the reason for a failed enrolment for its template. `plainText` converts the message once,
 * when the screen is created, since it can be the bank's own text.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { plainText } from '../core/popup/safe-html';
import { ErrorScreenComponent } from '../shared/error/error-screen.component';

@Component({
  imports: [ErrorScreenComponent],
  templateUrl: './views/error.html',
})
export class AltaDeAdherenteErrorCtrl {
  readonly navigation = inject(NavigationService);
  readonly mensajeError = plainText(screenParams<'alta-de-adherente.error'>().mensajeError);
}
