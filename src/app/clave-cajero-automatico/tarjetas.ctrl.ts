/*
 * Takes the chosen card to the screen where the request is confirmed. `continuar` looks for a seed
 * on this device while it asks the bank for a signature, and the seed decides between the two
 * routes. Both routes get the same key type and card. If either call fails, a popup appears and
 * the customer stays on the list.
 */
import { Component, inject } from '@angular/core';
import { ClaveMovilService } from '../clave-movil';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { UltimosCuatroPipe } from '../shared/formats/cuentas';
import { FormsModule } from '../shared/form/forms.module';
import { LeidoComponent } from '../shared/leido/leido.component';
import { Tarjeta, tiposDeClave } from './tipos-de-clave';

/** Asks for which card the customer wants a new key for ATMs. */
@Component({
  imports: [FormsModule, LeidoComponent, ScreenComponent, UltimosCuatroPipe],
  templateUrl: './views/tarjetas.html',
})
export class TarjetasCajeroCtrl {
  private readonly claveMovil = inject(ClaveMovilService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly navigation = inject(NavigationService);

  readonly params = screenParams<'banca.clave-cajero-automatico.tarjetas-debito'>();
  readonly clave = tiposDeClave()[this.params.tipo];
  elegida?: Tarjeta;

  readonly continuar = oneAtATime(async (tarjeta: Tarjeta) => {
    try {
      // The signature is requested whether or not there is a seed. Its answer is not read, but it
      // has to succeed before the next screen opens.
      const [haySemilla] = await this.whileShown(Promise.all([this.claveMovil.haySemilla(), this.claveMovil.solicitarFirma()]));
      this.navigation.go(
        haySemilla ? 'banca.clave-cajero-automatico.obtener-claveMovil' : 'banca.clave-cajero-automatico.obtener-claveMovilToken',
        { tipo: this.params.tipo, tarjeta },
      );
    } catch (fallo) {
      void this.popups.failure(fallo, undefined, '');
    }
  });
}
