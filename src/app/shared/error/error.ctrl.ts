import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import type { StateName } from '../../core/navigation/states';
import { ErrorScreenComponent } from './error-screen.component';

export interface ErrorParams {
  fallo?: unknown;
  /** Error message, if it is not the bank's reason. */
  mensaje?: string;
  /**
   * The state that the button opens. It is not typed as `StateName`, because that type is built from the state tables that
   * use this interface.
   */
  salida: string;
}

/** The last screen of a flow that can't continue. Any feature can use it in its states. */
@Component({
  imports: [ErrorScreenComponent],
  template: '<app-error-screen [mensaje]="mensaje" (volver)="volver()" />',
})
export class ErrorCtrl {
  private readonly navigation = inject(NavigationService);
  readonly params: ErrorParams = screenParams<'banca.cuentaComitente.error'>();
  readonly mensaje = this.params.mensaje ?? reasonOf(this.params.fallo) ?? CONST_CORE.mensajeError.genericoExtendido;

  volver(): void {
    this.navigation.go(this.params.salida as StateName);
  }
}
