import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ErrorScreenComponent } from '../../shared/error/error-screen.component';

/** Why the economic census stands in the way of a custody account. */
@Component({
  selector: 'censo-economico',
  imports: [ErrorScreenComponent],
  template: `<app-error-screen [mensaje]="mensaje" (volver)="navigation.go('banca.inversiones')" />`,
})
export class CensoEconomicoCtrl {
  readonly navigation = inject(NavigationService);
  readonly mensaje = screenParams<'banca.solicitudes.censoeconomico'>().mensaje;
}
