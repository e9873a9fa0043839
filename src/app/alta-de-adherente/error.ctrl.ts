import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ErrorScreenComponent } from '../shared/error/error-screen.component';

@Component({
  selector: 'alta-de-adherente-error',
  imports: [ErrorScreenComponent],
  templateUrl: './views/error.html',
})
export class AltaDeAdherenteErrorCtrl {
  readonly navigation = inject(NavigationService);
  readonly mensajeError = screenParams<'alta-de-adherente.error'>().mensajeError;
}
