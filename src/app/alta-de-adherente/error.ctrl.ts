import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { ResultComponent } from '../shared/result/result.component';

@Component({
  selector: 'alta-de-adherente-error',
  imports: [ResultComponent, ScreenComponent],
  templateUrl: './views/alta-de-adherente-error.html',
})
export class AltaDeAdherenteErrorCtrl {
  readonly navigation = inject(NavigationService);
  readonly mensajeError = screenParams<{ mensajeError: string }>().mensajeError;
}
