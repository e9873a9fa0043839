/*
 * Shows whichever cheque menu belongs to the current state, with the message block only on the
 * menu that has no way back.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { MensajeComponent } from '../mensajes-pantalla';
import { MenuComponent } from '../shared/menu/menu.component';
import { MENUS, menuDeListas } from './menus';

@Component({
  imports: [MensajeComponent, MenuComponent, ScreenComponent],
  template: `
    <app-screen [titulo]="menu.titulo" [volver]="menu.volver">
      @if (!menu.volver) {
        <mensaje lugar="cheques" />
      }
      <app-menu [entradas]="menu.entradas" />
    </app-screen>
  `,
})
export class ChequesCtrl {
  /**
   * `menusiguiente` is the one state of this component without an entry in `MENUS`, because its
   * menu depends on a param.
   */
  readonly menu = MENUS[inject(NavigationService).current] ?? menuDeListas(screenParams<'banca.cheques.menusiguiente'>().chequesPropios);
}
