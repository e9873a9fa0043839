import { Component, inject } from '@angular/core';
import { collectorContext } from '../core/collector/collector-context';
import { IfStateDirective } from '../core/navigation/if-state.directive';
import { NavigationService } from '../core/navigation/navigation.service';
import { ViewcomponentDirective } from '../core/permissions/viewcomponent.directive';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';

@Component({
  selector: 'menu-seguridad-movil',
  imports: [IconComponent, IfStateDirective, ScreenComponent, ViewcomponentDirective],
  templateUrl: './views/menu-seguridad-movil.html',
})
export class MenuSeguridadMovilCtrl {
  readonly navigation = inject(NavigationService);
  readonly esPersona = inject(UserService).user.tipo === 'persona';

  constructor() {
    void collectorContext('menuSeguridadMovil');
  }
}
