/*
 * Shows the current step of the reset in its `ui-view` and handles the back button for all steps.
 * While the reset is in progress, a popup asks before the customer loses it; in the two final
 * states, back goes straight to the login.
 */
import { Component, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { onBackButton } from '../core/navigation/back-button';
import { NavigationService } from '../core/navigation/navigation.service';
import { PopupService } from '../core/popup/popup.service';
import { BlanqueoService } from './blanqueo.service';

/** The frame of the password reset's screens. It provides the service that they share. */
@Component({ selector: 'blanqueo-de-clave', imports: [UIView], providers: [BlanqueoService], template: '<ui-view />' })
export class BlanqueoComponent {
  private readonly popups = inject(PopupService);
  private readonly navigation = inject(NavigationService);

  constructor() {
    onBackButton(() => this.abandonar(), { asks: true });
  }

  private abandonar(): void {
    // The reset has ended: leave without a question.
    if (['blanqueo-de-clave.exitoso', 'blanqueo-de-clave.error'].includes(this.navigation.current)) return this.navigation.go('login');
    const text =
      '<b>Al salir de esta pantalla deberás comenzar nuevamente la solicitud de blanqueo de clave.</b><br>¿Está seguro que desea abandonar la operación?';
    // "No" has no action, so the customer stays on the same step and the shared data remain.
    this.popups.ask(text, '', [{ text: 'No' }, { text: 'Si', onTap: () => this.navigation.go('login') }]);
  }
}
