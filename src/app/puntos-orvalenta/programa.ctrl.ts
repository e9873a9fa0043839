/*
 * Asks the bank, on each press, whether the customer may enter a programme, and turns the answer
 * into a screen, an alert or a "not allowed" event. The two programmes answer differently: for
 * points, a success leads to the introduction and membership arrives as an error code, while for
 * miles the answer itself describes the person.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { EventService } from '../core/events/event.service';
import { alreadyReported } from '../core/http/error-body';
import { codeOf, reasonOf, unanswered } from '../core/http/outcome';
import type { MenuEntry } from '../core/menu/menu-entries';
import { NavigationService } from '../core/navigation/navigation.service';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { MenuComponent } from '../shared/menu/menu.component';
import { MillasResource, PuntosOrvalentaResource } from './programas.resource';

const { accesoInfoPuntos, accesoMillas } = CONST_CORE.codigosError;

/**
 * The menu of the two reward programmes. If the bank refuses the request with the code for members, open the member's screen
 * instead of an alert.
 */
@Component({
  imports: [MenuComponent, ScreenComponent],
  template: '<app-screen titulo="Puntos y Millas"><app-menu [entradas]="entradas" /></app-screen>',
})
export class ProgramaCtrl {
  private readonly puntos = inject(PuntosOrvalentaResource);
  private readonly millas = inject(MillasResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly events = inject(EventService);
  private readonly whileShown = whileShown();

  readonly entradas: MenuEntry[] = [
    { text: 'Puntos Orvalenta', icon: 'gift', action: () => this.entrarPuntos() },
    { text: 'Aerolíneas Plus', icon: 'plane', label: 'Acceso a aerolineas plus', action: () => this.entrarMillas() },
  ];

  /**
   * A plain success means that the customer may join, so it opens the introduction.
   */
  async entrarPuntos(): Promise<void> {
    try {
      await this.whileShown(this.puntos.aptaPuntos());
      this.navigation.go('banca.puntosorvalenta.info');
    } catch (fallo) {
      if (codeOf(fallo) === accesoInfoPuntos) return this.navigation.go('banca.puntosorvalenta.info-puntos');
      // A reason from the bank, or no answer at all, is worth an alert. Of the remaining failures,
      // those already reported elsewhere stay silent, so that the customer is not told twice.
      if (reasonOf(fallo) || unanswered(fallo)) this.denegar(fallo);
      else if (!alreadyReported(fallo)) this.events.broadcast('user:notAllowed', undefined);
    }
  }

  async entrarMillas(): Promise<void> {
    try {
      const persona = (await this.whileShown(this.millas.aptaMillas()))?.persona;
      // Membership is looked at before permission: someone with both `adherido` and `habilitado`
      // goes to the exchange, not to the introduction. An answer without a person is treated as a
      // denial.
      if (!persona) this.denegar(undefined);
      else if (persona.adherido) this.navigation.go('banca.millas.canje');
      else if (persona.habilitado) this.navigation.go('banca.millas.info');
      else this.events.broadcast('user:notAllowed', undefined);
    } catch (fallo) {
      // The member's code leads to the same screen as `adherido`, so a member gets in whichever
      // way the bank says it.
      if (codeOf(fallo) === accesoMillas) this.navigation.go('banca.millas.canje');
      else this.denegar(fallo);
    }
  }

  private denegar(fallo: unknown): void {
    // The title speaks of denied access only if the bank gave a reason.
    void this.popups.failure(fallo, undefined, reasonOf(fallo) ? 'Acceso denegado' : 'Aviso');
  }
}
