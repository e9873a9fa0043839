import { Component, inject } from '@angular/core';
import { collectorContext } from '../core/collector/collector-context';
import { NavigationService } from '../core/navigation/navigation.service';
import { SecurityDirective } from '../core/permissions/security.directive';
import { ViewcomponentDirective } from '../core/permissions/viewcomponent.directive';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';

@Component({
  selector: 'menu-debin-view',
  imports: [IconComponent, ScreenComponent, SecurityDirective, ViewcomponentDirective],
  templateUrl: './views/menuDebin.html',
})
export class MenuDebinCtrl {
  readonly navigation = inject(NavigationService);

  constructor() {
    void collectorContext('menuDebin/Credin');
  }
}
