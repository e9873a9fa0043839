/*
 * Leads from the app to the Paxumo portal. A tap asks the bank for the portal's address and hands
 * the promise of it to the media service, which opens the page. A refusal or a failure ends in a
 * popup, and the user stays on this screen.
 */
import { Component, inject } from '@angular/core';
import { refusal } from '../core/http/outcome';
import { MediaService } from '../core/media/media.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { collectorContext } from '../shared/collector/collector-context';
import { PlataformaComerciosResource } from './plataforma-comercios.resource';

@Component({
  imports: [IconComponent, ScreenComponent],
  template: `
    <app-screen titulo="Paxumo" volver="banca.plataforma-comercios.submenu">
      <section class="tarjeta resultado">
        <app-icon name="shop" />
        <h2 class="subtitulo">La forma más ágil y segura de cobrar</h2>
      </section>
      <button type="button" class="boton" (click)="continuarPaxumo()">Acceder a Mi Portal Paxumo</button>
      <p class="suave centrado">¿No tenés Paxumo? Consultá con tu ejecutivo de Cuenta en tu filial Orvalenta</p>
      <p class="suave centrado">Al acceder al portal de Paxumo vas a estar abandonando Orvalenta Móvil Empresas</p>
    </app-screen>
  `,
})
export class PaxumoCtrl {
  private readonly resource = inject(PlataformaComerciosResource);
  private readonly media = inject(MediaService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  constructor() {
    void collectorContext('comercioPaxumo');
  }

  /**
   * `portal()` is called first, so `openWebsite` receives a promise that may still reject, not a
   * finished address.
   */
  readonly continuarPaxumo = oneAtATime(() =>
    this.whileShown(this.media.openWebsite(this.portal())).catch((fallo) => void this.popups.failure(fallo)),
  );

  private async portal(): Promise<string> {
    const respuesta = await this.resource.postPaxumo();
    // A missing answer, a null `url` and one made of blanks all become an empty string. That
    // counts as a refusal, built from the answer itself so that the bank's reason can be shown.
    const url = String(respuesta?.url ?? '').trim();
    if (!url) throw refusal(respuesta);
    return url;
  }
}
