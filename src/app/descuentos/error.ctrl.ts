/*
 * Shows an error message with one button, whose label and destination the error itself can set.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import type { StateName } from '../core/navigation/states';
import { ErrorScreenComponent } from '../shared/error/error-screen.component';

export interface ErrorParams {
  /**
   * Optional: without it the screen gets no message, and the button reads "Volver" and leads to
   * salida.
   */
  error?: { mensaje: string; buttonTitle?: string; returnState?: StateName };
  /** Where the button leads unless the error says. */
  salida: 'banca.echeq.descuentoNegociado' | 'banca.cheques.menuChequesFisicos';
}

@Component({
  imports: [ErrorScreenComponent],
  template: `<app-error-screen [mensaje]="params.error?.mensaje" [boton]="params.error?.buttonTitle ?? 'Volver'" (volver)="volver()" />`,
})
export class ChequesErrorCtrl {
  private readonly navigation = inject(NavigationService);
  readonly params = screenParams<'banca.echeq.echeqError'>();

  volver(): void {
    // The error's own destination wins. salida is required, so there is always somewhere to go.
    this.navigation.go(this.params.error?.returnState ?? this.params.salida);
  }
}
