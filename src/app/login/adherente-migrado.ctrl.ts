import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { plainText } from '../core/popup/safe-html';
import { HtmlDirective } from '../core/screen/html.directive';
import { AuthService } from '../core/session/auth.service';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { TitleCasePipe } from '../shared/formats/textos';
import { NuevaAppComponent } from '../shared/nueva-app/nueva-app.component';
import { MarcoIngresoComponent } from './marco-ingreso.component';

/** Tells a person that personal banking has moved to the bank's newer application. */
@Component({
  imports: [HtmlDirective, MarcoIngresoComponent, NuevaAppComponent, TitleCasePipe],
  templateUrl: './views/adherente-migrado.html',
})
export class AdherenteMigrado {
  readonly navigation = inject(NavigationService);
  /** The lines of the bank's refusal. After a successful login there is only one empty line. */
  private readonly lines = (screenParams<'migrado'>().data ?? '').split('<br>');
  readonly nombre = plainText(inject(UserService).user.nombreOperador || this.lines[0])
    .replace(/^Hola\b\s*/, '')
    .trim();
  readonly puedeSeguir = this.lines.length === 1;
  mensaje?: string;

  constructor() {
    whileShown()(inject(AuthService).getMensajeBancamovil()).then(
      (answer) => (this.mensaje = answer?.mensaje ?? ''),
      () => (this.mensaje = ''),
    );
  }
}
