import { Component, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { ScreenComponent } from '../core/screen/screen.component';
import { AuthService } from '../core/session/auth.service';
import { AppUpdateService } from '../shared/nueva-app/app-update.service';

/** Loans are taken in the bank's newer application: this screen leads to its store, and back only to the login. */
@Component({
  selector: 'prestamo-actualizar-app-view',
  imports: [ScreenComponent],
  templateUrl: './views/actualizar-app.html',
})
export class PrestamoActualizarApp {
  private readonly auth = inject(AuthService);
  private readonly update = inject(AppUpdateService);

  readonly enPlayStore = !inject(Platform).isIOS;

  readonly goBack = () => void this.auth.logout();

  storeApp(): void {
    this.update.storeApp(this.enPlayStore);
  }
}
