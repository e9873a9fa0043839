/*
 * Shows the outcome of an adhesion, which arrives complete in the screen's parameters, so nothing
 * is requested here. The back button is taken over to lead to the list of bills due, not back into
 * the form that was just sent.
 */
import { Component, inject } from '@angular/core';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { ResultComponent } from '../../shared/result/result.component';

export interface ResultadoAdhesionParams {
  /** The message to show. It may contain the bank's HTML. */
  resultado: string;
  /** Missing if the adhesion failed. */
  adherido?: { empresa: string; codIdentificador: string; anotacion: string };
}

@Component({
  imports: [DatoComponent, ResultComponent, ScreenComponent],
  templateUrl: '../views/resultado-adhesion.html',
})
export class ResultadoAdhesionCtrl {
  readonly navigation = inject(NavigationService);
  readonly params = screenParams<'banca.pagoservicios.resultado-adhesion'>();

  constructor() {
    onBackButton(this.volver);
  }

  /**
   * An arrow function, because `onBackButton` receives it without its object and `this` must still
   * be the screen.
   */
  readonly volver = () => this.navigation.go('banca.pagoservicios.listados.proximos');
}
