/*
 * Shows the entry menu of the appointments section, with one entry to request an appointment and
 * one for the current ones. Requesting starts at the list of near branches, not the full one.
 */
import { Component } from '@angular/core';
import type { MenuEntry } from '../core/menu/menu-entries';
import { ScreenComponent } from '../core/screen/screen.component';
import { collectorContext } from '../shared/collector/collector-context';
import { MenuComponent } from '../shared/menu/menu.component';

@Component({
  imports: [MenuComponent, ScreenComponent],
  template: '<app-screen titulo="Turnos para Filiales"><app-menu [entradas]="entradas" /></app-screen>',
})
export class TurnosCtrl {
  readonly entradas: MenuEntry[] = [
    { text: 'Solicitar Turno', icon: 'calendar', state: 'banca.turnosFiliales.sucursales.listadoCercanas' },
    { text: 'Turnos Vigentes', icon: 'list', state: 'banca.turnosFiliales.turnosVigentes' },
  ];

  constructor() {
    // The result is not awaited, so the menu doesn't wait for it.
    void collectorContext('Buscadores');
  }
}
