/*
 * Checks the code that the customer types and opens the password screen when it is accepted.
 * `BlanqueoService` sends the requests and keeps the chosen channel, so a resend needs no input
 * from this screen. The screen itself keeps the number of attempts left, which goes down with each
 * failure and starts again after a successful resend.
 */
import { Component, inject } from '@angular/core';
import { takeReason } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { HtmlDirective } from '../core/screen/html.directive';
import { whileShown } from '../core/while-shown';
import { CodeBoxesComponent } from '../shared/code-boxes/code-boxes.component';
import { FormsModule } from '../shared/form/forms.module';
import { ResendComponent } from '../shared/resend/resend.component';
import { ResultComponent } from '../shared/result/result.component';
import { BlanqueoService } from './blanqueo.service';

const INTENTOS = 4;

/** Asks for the code that the customer has received. */
@Component({
  imports: [CodeBoxesComponent, FormsModule, HtmlDirective, ResendComponent, ResultComponent, ScreenComponent],
  templateUrl: './views/blanqueo-de-clave-ingresar-clave.html',
})
export class BlanqueoDeClaveIngresarClaveCtrl {
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly blanqueo = inject(BlanqueoService);
  codigo = '';
  intentosRestantes = INTENTOS;
  /** The error message for the last code, or an empty text. */
  mensajeError = '';

  readonly continuarPass = oneAtATime(async () => {
    try {
      await this.whileShown(this.blanqueo.validarCodigo(this.codigo));
      this.navigation.go('blanqueo-de-clave.pin');
    } catch (fallo) {
      // Each failure costs an attempt, whatever its cause: after two of them, 4 has become 2.
      this.intentosRestantes--;
      this.mensajeError = takeReason(fallo, 'Error al enviar los datos');
    }
  });

  readonly reenviarCodigo = oneAtATime(async () => {
    try {
      await this.whileShown(this.blanqueo.generarCodigo());
      // Reset only after the new code has been sent. The old text and its error are cleared too,
      // as they belong to the previous code.
      this.intentosRestantes = INTENTOS;
      this.mensajeError = this.codigo = '';
    } catch (fallo) {
      // A failed resend leaves no attempts, even if some remained for the previous code.
      this.intentosRestantes = 0;
      this.mensajeError = takeReason(fallo, 'Error al reenviar el código.');
    }
  });
}
