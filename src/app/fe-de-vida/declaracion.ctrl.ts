/*
 * Lets the customer sign the statement and starts the operation that a second factor then
 * confirms. `firmar` takes the first account, creates the operation with its id, and passes the
 * resulting `entrega` to `banca.fe-de-vida.sf`, which needs it to open.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { crearOperacion } from '../segundo-factor';
import { collectorContext } from '../shared/collector/collector-context';
import { FormsModule } from '../shared/form/forms.module';
import { FeDeVidaResource } from './fe-de-vida.resource';

/** The sworn statement that a pensioner is alive. */
@Component({
  imports: [FormsModule, ScreenComponent],
  templateUrl: './views/declaracion.html',
  styles: 'ul { display: grid; gap: 8px; margin: 0; padding-left: 20px }',
})
export class DeclaracionCtrl {
  private readonly resource = inject(FeDeVidaResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly user = inject(UserService).user;
  private readonly whileShown = whileShown();

  checkddjj = false;

  constructor() {
    void collectorContext('JubiladosYPensionados');
  }

  /** Sends the customer's first account: the bank accepts it even if the pension is paid into another one. */
  readonly firmar = oneAtATime(async () => {
    // A missing list and an empty one both give undefined. Signing then ends with a notice, the
    // bank's own if there is one, and no request is sent.
    const cuenta = this.user.cuentas?.[0];
    if (!cuenta) return void this.popups.inform(this.user.mensajeCuentas ?? 'No encontramos una cuenta suya con la que firmar.');
    // Navigation waits for `entrega`, because the next screen has no other way to get the
    // operation.
    const entrega = await this.whileShown(crearOperacion(this.resource.aceptarTyC({ idCuentaOrigen: cuenta.id })));
    this.navigation.go('banca.fe-de-vida.sf', { entrega });
  });
}
