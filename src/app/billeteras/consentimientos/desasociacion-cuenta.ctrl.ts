/*
 * Shows how many institutions will be unlinked and their names, and waits for the customer's
 * decision. The parameters come from one of two list screens, and `templateOrigen` tells which
 * one. Going back returns to that list, while confirming hands the same parameters to the screen
 * that sends the request.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { enumerar } from '../../shared/textos';

/** Asks before accounts are unlinked. */
@Component({
  imports: [ConfirmacionComponent, IconComponent, ScreenComponent],
  templateUrl: '../views/desasociacion-cuenta.html',
  styles: '.resultado > app-icon { color: var(--aviso) } .resultado { display: grid; justify-items: center; gap: 12px; padding: 12px 4px }',
})
export class BilleterasDesasociacionCuentaCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly params = screenParams<'banca.billeteras.desasociacionCuentas'>();

  readonly sonOtorgados = this.params.templateOrigen === 'banca.billeteras.otorgados';
  readonly cuantas = this.params.listaCuentasDesasociar.length;
  readonly nombres = enumerar(this.params.listaCuentasDesasociar.map(({ nombre }) => nombre));

  readonly volverAtras = () => {
    // The full list is optional in the parameters but required by the granted consents screen, so
    // a missing one becomes an empty list.
    const { consentimientosOtorgados = [] } = this.params;
    if (this.sonOtorgados) this.navigation.go('banca.billeteras.otorgados', { consentimientosOtorgados });
    else this.navigation.go('banca.billeteras.cuentasAsociadas');
  };

  readonly desasociarCuentasBanco = oneAtATime(() => {
    // The result screen reads the first institution while it is being constructed, so it must not
    // be opened with an empty list. With 2 institutions the customer goes on to the result, with 0
    // to the menu.
    if (this.cuantas) this.navigation.go('banca.billeteras.desasociacionCuentasMultiChoice', this.params);
    else this.navigation.go('banca.billeteras.menu');
  });
}
