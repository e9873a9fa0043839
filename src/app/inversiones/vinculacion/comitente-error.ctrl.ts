/*
 * Tells the customer why a custody-account operation failed and offers one button to leave.
 * errorDe turns a caught failure into the shape that the component reads back from its screen
 * parameters. The component shows the message and caption as they arrive.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import type { StateName } from '../../core/navigation/states';
import { ErrorScreenComponent } from '../../shared/error/error-screen.component';

export interface ComitenteError {
  mensaje: string;
  buttonTitle: string;
  returnState?: StateName;
}

/** The error screen's parameters for a request that failed. */
export const errorDe = (fallo: unknown): { error: ComitenteError } => ({
  error: { mensaje: reasonOf(fallo) ?? CONST_CORE.mensajeError.genericoExtendido, buttonTitle: 'Volver' },
});

@Component({
  imports: [ErrorScreenComponent],
  template: '<app-error-screen [mensaje]="error.mensaje" [boton]="error.buttonTitle" (volver)="goOut()" />',
})
export class ComitenteErrorCtrl {
  private readonly navigation = inject(NavigationService);
  readonly error: ComitenteError = screenParams<'banca.cuentaComitente.error'>().error;

  goOut(): void {
    // errorDe sets no returnState, so a failure described by it leads back to 'banca.inversiones'.
    this.navigation.go(this.error.returnState ?? 'banca.inversiones');
  }
}
