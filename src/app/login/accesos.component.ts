/*
 * Offers what can be done before login: paying by QR code, opening the benefits site and reaching
 * the mobile key. The two actions that may take time are wrapped in oneAtATime. The path to the
 * mobile key depends on whether the device's database holds a seed.
 */
import { Component, Injector, inject, runInInjectionContext } from '@angular/core';
import { Platform } from '../../platform/platform';
import { CONST_CORE } from '../core/config/const-core';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';
import { MediaService } from '../core/media/media.service';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { IconComponent } from '../core/screen/icon.component';
import { whileShown } from '../core/while-shown';
import { pagarConQR } from '../qr';

/** The tabs at the foot: what can be used without logging in. */
@Component({
  selector: 'login-accesos',
  imports: [IconComponent],
  templateUrl: './views/accesos.html',
  styles: ':host { position: sticky; bottom: 0 }',
})
export class AccesosComponent {
  private readonly database = inject(SqliteWrapService);
  private readonly media = inject(MediaService);
  private readonly navigation = inject(NavigationService);
  /**
   * Kept from construction because a tap arrives later, outside Angular's injection context.
   */
  private readonly injector = inject(Injector);
  private readonly whileShown = whileShown();
  readonly isNative = inject(Platform).isNative;
  readonly canScan = inject(Platform).scanner.available;

  /**
   * pagarConQR runs inside a restored injection context, where inject() is allowed; a plain call
   * from a tap handler would not have one.
   */
  readonly scanQR = oneAtATime(() => runInInjectionContext(this.injector, () => pagarConQR(false)));

  abrirBeneficios(): void {
    this.media.openWebsite(CONST_CORE.urlBeneficios);
  }

  /** Opens the code generator if this device has a seed, otherwise the explanation of the mobile key. */
  readonly goToClaveMovil = oneAtATime(async () => {
    const hasSeed = await this.whileShown(this.database.haySemilla());
    this.navigation.go(hasSeed ? 'clave-movil.generar-token' : 'clave-movil.acerca-de');
  });
}
