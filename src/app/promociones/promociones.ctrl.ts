/*
 * Offers a menu with two entries, the promotions and the network of shops. The back target is
 * 'login' only when the screen has no menu of its own.
 */
import { Component, inject } from '@angular/core';
import type { MenuEntry } from '../core/menu/menu-entries';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { MenuComponent } from '../shared/menu/menu.component';
import { leaveForUpdate } from '../shared/nueva-app/leave-for-update';

@Component({
  imports: [MenuComponent, ScreenComponent],
  template: `
    <app-screen #pantalla titulo="Beneficios" [volver]="pantalla.hasMenu ? undefined : 'login'">
      <app-menu [entradas]="entradas" />
    </app-screen>
  `,
})
export class PromocionesCtrl {
  private readonly navigation = inject(NavigationService);

  /**
   * The target is worked out inside each action, so twin is asked at the moment of the tap and not
   * when the menu is built.
   */
  readonly entradas: MenuEntry[] = [
    { text: 'Promociones', icon: 'ticket', action: () => this.navigation.go(this.navigation.twin('promocion.listado')) },
    { text: 'Red de Comercios', icon: 'shop', action: () => this.navigation.go(this.navigation.twin('red.listado')) },
  ];

  constructor() {
    leaveForUpdate();
  }
}
