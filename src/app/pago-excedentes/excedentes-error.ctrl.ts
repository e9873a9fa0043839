import { Component, inject } from '@angular/core';
import { onBackButton } from '../core/navigation/back-button';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ErrorScreenComponent } from '../shared/error/error-screen.component';

/** Shows why a surplus wasn't paid. Going back opens its form, which still has all the data. */
@Component({
  imports: [ErrorScreenComponent],
  template: '<app-error-screen [mensaje]="params.mensaje" (volver)="volver()" />',
})
export class ExcedentesErrorCtrl {
  private readonly navigation = inject(NavigationService);
  readonly params = screenParams<'banca.pago-excedentes.error'>();
  readonly volver = () => this.navigation.go('banca.pago-excedentes.cuentaDebitar', { data: this.params.data });

  constructor() {
    onBackButton(this.volver);
  }
}
