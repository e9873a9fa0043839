/*
 * Shows the error that the previous step passed as a screen parameter; the template reads `params`
 * and `navigation` directly, so both are public.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { ResultComponent } from '../shared/result/result.component';

@Component({
  imports: [ResultComponent, ScreenComponent],
  templateUrl: './views/blanqueo-de-clave-error.html',
})
export class BlanqueoDeClaveErrorCtrl {
  readonly navigation = inject(NavigationService);
  readonly params = screenParams<'blanqueo-de-clave.error'>();
}
