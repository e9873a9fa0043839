/*
 * Password step of the opening: `continuar` sends the password and carries the account data from
 * the answer to the account status screen. It runs through `accion`, so the next screen opens only
 * after the request succeeds, and a failure goes to `fallar`.
 */
import { Component } from '@angular/core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { esAlfanumerica, faltasDeClave } from '../../shared/password-pair/clave-alfanumerica';
import { PasswordPairComponent } from '../../shared/password-pair/password-pair.component';
import { ProgressbarComponent } from '../../shared/progressbar/progressbar.component';
import { Paso, paramsDelPaso } from '../paso';
import { StepperComponent } from '../piezas/stepper.component';

@Component({
  imports: [FormsModule, PasswordPairComponent, ProgressbarComponent, ScreenComponent, StepperComponent],
  templateUrl: './views/clave.html',
})
export class EstablecerClaveCguCtrl extends Paso {
  readonly step = paramsDelPaso<'establecer-clave-cgu' | 'establecer-clave-cc'>().step;
  readonly esAlfanumerica = esAlfanumerica;
  clave = '';
  shown = false;

  readonly continuar = this.accion(async () => {
    const infoCuenta = await this.resource.confirmPassword({ contrasenaKXT: this.clave });
    return this.flujo.hacia('cuenta-gratuita-universal.estado-cuenta', { infoCuenta });
  });

  errores(nueva: string, repetida: string): [string, string] {
    // Both values are checked together, one list of faults for each field. Each list becomes one
    // line of text, and a field without faults gets an empty text.
    const [primera, segunda] = faltasDeClave(nueva, repetida);
    return [primera.join(' '), segunda.join(' ')];
  }
}
