/*
 * Lets the customer tick institutions with a granted consent and passes the ticked ones to the
 * confirmation screen. The institutions come from the screen parameters, so nothing is requested
 * here. The full list travels along with the selection, because the confirmation screen needs it
 * to open this screen again.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Seleccion } from '../../shared/list/seleccion';
import { TildeDirective } from '../../shared/list/tilde.directive';
import type { Institucion } from '../billeteras.resource';
import { LogoComponent } from '../logo.component';

/** The institutions in whose applications the customer has made accounts of this bank available. */
@Component({
  imports: [InformacionComponent, LogoComponent, ScreenComponent, TildeDirective],
  templateUrl: '../views/otorgados.html',
})
export class BilleterasOtorgadosCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);

  readonly consentimientosOtorgados = screenParams<'banca.billeteras.otorgados'>().consentimientosOtorgados;
  readonly seleccion = new Seleccion<Institucion>();

  readonly desasociarCuentas = oneAtATime(async () => {
    // Stops here with a message when nothing is ticked, so the confirmation never receives an
    // empty list from this screen.
    if (!this.seleccion.items.length) {
      await this.popups.inform('Debe seleccionar una cuenta para poder continuar.', 'Error');
      return;
    }
    // With 2 of 5 institutions ticked, `listaCuentasDesasociar` has 2 entries and
    // `consentimientosOtorgados` all 5.
    this.navigation.go('banca.billeteras.desasociacionCuentas', {
      templateOrigen: 'banca.billeteras.otorgados',
      listaCuentasDesasociar: this.seleccion.items,
      consentimientosOtorgados: this.consentimientosOtorgados,
    });
  });
}
