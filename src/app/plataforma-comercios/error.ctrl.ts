/*
 * Shows why a merchant screen failed and offers the way back to the accounts. The text is the
 * reason found in the `fallo` parameter, or the generic message when there is none.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { reasonOf } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ErrorScreenComponent } from '../shared/error/error-screen.component';

@Component({
  imports: [ErrorScreenComponent],
  template: `<app-error-screen [mensaje]="mensaje" (volver)="navigation.go('banca.cuentas')" />`,
})
export class ErrorComerciosCtrl {
  readonly navigation = inject(NavigationService);
  readonly mensaje = reasonOf(screenParams<'banca.plataforma-comercios.errorPc'>().fallo) ?? CONST_CORE.mensajeError.genericoExtendido;
}
