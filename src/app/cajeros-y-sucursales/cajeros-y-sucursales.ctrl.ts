/*
 * Offers the choice between the search for ATMs and the search for branches. Both entries lead
 * through `ver`, which opens the list of the chosen kind.
 */
import { Component, inject } from '@angular/core';
import type { MenuEntry } from '../core/menu/menu-entries';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { collectorContext } from '../shared/collector/collector-context';
import { MenuComponent } from '../shared/menu/menu.component';

/**
 * The back arrow leads to the login only where the screen has no menu.
 */
@Component({
  imports: [MenuComponent, ScreenComponent],
  template: `
    <app-screen #pantalla titulo="Buscadores" [volver]="pantalla.hasMenu ? undefined : 'login'">
      <app-menu [entradas]="entradas" />
    </app-screen>
  `,
})
export class CajerosYSucursalesCtrl {
  private readonly navigation = inject(NavigationService);

  readonly entradas: MenuEntry[] = [
    { text: 'Cajeros', icon: 'atm', label: 'Ingreso a cajeros', action: () => this.ver('cajeros') },
    { text: 'Filiales', icon: 'bank', label: 'Ingreso a filiales', action: () => this.ver('sucursales') },
  ];

  constructor() {
    void collectorContext('Buscadores');
  }

  private ver(lugares: 'cajeros' | 'sucursales'): void {
    // "cajeros" gives `cajerosysucursales.cajeros.listado`. During a session, `twin` turns this
    // into the state of the same name below `banca`.
    this.navigation.go(this.navigation.twin(`cajerosysucursales.${lugares}.listado`));
  }
}
