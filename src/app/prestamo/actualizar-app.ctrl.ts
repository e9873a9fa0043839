import { Component, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { AuthService } from '../core/session/auth.service';
import { AppUpdateService } from '../shared/nueva-app/app-update.service';

/**
 * The side menu opens this screen for loans. It only offers the bank's newer application; the other loan screens open from the
 * bank's notices.
 */
@Component({
  imports: [ScreenComponent],
  templateUrl: './views/actualizar-app.html',
})
export class PrestamoActualizarApp {
  private readonly auth = inject(AuthService);
  private readonly popups = inject(PopupService);
  private readonly update = inject(AppUpdateService);

  readonly enPlayStore = !inject(Platform).isIOS;

  readonly goBack = async (): Promise<void> => {
    if (await this.popups.confirm('¿Está seguro que desea salir?')) this.auth.logout();
  };

  storeApp(): void {
    this.update.storeApp(this.enPlayStore);
  }
}
