import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ErrorScreenComponent } from '../shared/error/error-screen.component';

@Component({
  selector: 'excedentes-error-view',
  imports: [ErrorScreenComponent],
  template: `<app-error-screen [mensaje]="mensaje" (volver)="navigation.go('banca.transferencias.menu')" />`,
})
export class ExcedentesErrorCtrl {
  readonly navigation = inject(NavigationService);
  readonly mensaje = screenParams<'banca.pago-excedentes.error'>().mensaje;
}
