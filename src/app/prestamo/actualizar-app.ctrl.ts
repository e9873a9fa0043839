import { Component, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { ENV } from '../core/config/env';
import { MediaService } from '../core/media/media.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { AuthService } from '../core/session/auth.service';

/** Loans are taken in the bank's newer application: this screen leads to its store, and back only to the login. */
@Component({
  selector: 'prestamo-actualizar-app-view',
  imports: [ScreenComponent],
  templateUrl: './views/actualizarApp.html',
})
export class PrestamoActualizarApp {
  private readonly auth = inject(AuthService);
  private readonly media = inject(MediaService);

  readonly tienda = inject(Platform).isIOS
    ? { imagen: 'img/App-Store.svg', url: ENV.stores.urlIOSDigital }
    : { imagen: 'img/googlePlayNuevo.svg', url: ENV.stores.urlADRDigital };

  readonly goBack = () => void this.auth.logout();

  storeApp(): void {
    this.media.openWebsite(this.tienda.url);
  }
}
