/*
 * Ends the enrolment with a result screen. It has no state or requests of its own and gives its
 * template only the navigation.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { ResultComponent } from '../shared/result/result.component';

@Component({
  imports: [ResultComponent, ScreenComponent],
  templateUrl: './views/exitoso.html',
})
export class AltaDeAdherenteExitosoCtrl {
  readonly navigation = inject(NavigationService);
}
