/*
 * Fetches the accounts that a person can link and hands them to the list screen as a parameter, so
 * that screen needs no request of its own. If there are none, or the request fails, a popup tells
 * why. The back button doesn't leave at once: it asks whether to link now or later.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { evenIfRefused, foundNothing, reasonOf } from '../core/http/outcome';
import { onBackButton } from '../core/navigation/back-button';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { AdhesionService } from './adhesion.service';

/**
 * Picks the text for an answer without a reason: no accounts if `noHay` is truthy, else the
 * general error.
 */
const sinMotivo = (noHay: unknown) => (noHay ? 'No se encontraron cuentas para vincular.' : CONST_CORE.mensajeError.generico);

/** Offers a person to link the account that they have just opened. */
@Component({ imports: [ScreenComponent], templateUrl: './views/vincular-cuentas.html' })
export class VincularCuentasCtrl {
  private readonly adhesion = inject(AdhesionService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  constructor() {
    onBackButton(() => this.cancelPopup());
  }

  readonly solicitud = oneAtATime(async () => {
    try {
      // A refused answer also continues here, so that its reason can be read below.
      const respuesta = await this.whileShown(evenIfRefused(this.adhesion.obtenerListado()));
      const adhesionList = respuesta?.listaCuentasVinculadasIndividuo;
      // An empty list fails this test but is still truthy below, so it counts as "no accounts".
      // Without a list, `foundNothing` decides.
      if (adhesionList?.length) this.navigation.go('banca.adhesion.listado', { adhesionList });
      else void this.popups.inform(reasonOf(respuesta)?.toLowerCase() ?? sinMotivo(adhesionList || foundNothing(respuesta)));
    } catch (fallo) {
      void this.popups.failure(fallo, sinMotivo(foundNothing(fallo)));
    }
  });

  /**
   * "Vincular" starts the same request as `solicitud` does elsewhere; "Más tarde" goes to the
   * accounts with nothing linked.
   */
  readonly cancelPopup = (): void => {
    this.popups.ask('No vas a ver tu nueva cuenta en tu Banca. Te recomendamos vincularla ahora.', '', [
      { text: 'Más tarde', onTap: () => this.navigation.go('banca.cuentas') },
      { text: 'Vincular', onTap: () => this.solicitud() },
    ]);
  };
}
