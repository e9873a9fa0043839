import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ErrorScreenComponent } from '../../shared/error/error-screen.component';

@Component({
  selector: 'validacion-sms-error',
  imports: [ErrorScreenComponent],
  template: `
    <app-error-screen
      titulo="Certificá tu celular"
      boton="Ir al Inicio"
      [mensaje]="mensaje"
      (volver)="navigation.go('banca.seguridad-movil.menu')"
    />
  `,
})
export class ValidacionSmsErrorCtrl {
  readonly navigation = inject(NavigationService);
  readonly mensaje = screenParams<'banca.clave-movil.certificacion-cel-validacion-sms-error'>().mensaje;
}
