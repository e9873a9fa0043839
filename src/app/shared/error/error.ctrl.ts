import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import type { StateName } from '../../core/navigation/states';
import { ErrorScreenComponent } from './error-screen.component';

export interface ErrorParams {
  fallo?: unknown;
  /** What is told of it, where that is not the bank's reason. */
  mensaje?: string;
  /** The state that the way on leads to. `StateName` is made of the tables that hold this. */
  salida: string;
}

/** Where a flow ends that can't go on: a screen for any feature's states. */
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
