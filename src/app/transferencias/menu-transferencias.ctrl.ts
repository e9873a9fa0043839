/*
 * Renders whichever menu belongs to the current navigation state, so that one component serves the
 * main menu and its sub-menus.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { MensajeComponent } from '../mensajes-pantalla';
import { collectorContext } from '../shared/collector/collector-context';
import { MenuComponent } from '../shared/menu/menu.component';
import { menus } from './menus';

/** The transfers menu and its sub-menus. */
@Component({
  imports: [MensajeComponent, MenuComponent, ScreenComponent],
  template: `
    <app-screen [titulo]="menu.titulo" [volver]="menu.volver">
      @if (menu.lugar; as lugar) {
        <mensaje [lugar]="lugar" />
      }
      <app-menu [entradas]="menu.entradas" />
    </app-screen>
  `,
})
export class MenuTransferenciasCtrl {
  /**
   * Read once, on creation. The state must be a key of `menus`: the record's type doesn't reveal a
   * missing one, and the constructor would then throw.
   */
  readonly menu = menus[inject(NavigationService).current];

  constructor() {
    if (this.menu.contexto) void collectorContext(this.menu.contexto);
  }
}
