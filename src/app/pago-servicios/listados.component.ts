/*
 * Draws the tabs above the two lists and navigates when one is chosen, while the router fills
 * `ui-view` with the list itself. A tab whose component is switched off for the user is left out.
 */
import { Component, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { NavigationService } from '../core/navigation/navigation.service';
import { isSwitchedOff } from '../core/permissions/permissions';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { TabsComponent } from '../shared/tabs/tabs.component';

/** The frame of the two lists: the bills due and the registered services. */
@Component({
  imports: [ScreenComponent, TabsComponent, UIView],
  template: `
    <app-screen titulo="Pago de Servicios y Tarjetas" volver="banca.pagos.menu">
      @if (tabs.length) {
        <app-tabs [tabs]="tabs" [tab]="actual" (tabChange)="navigation.go($event.state)" />
      }
      <ui-view />
    </app-screen>
  `,
})
export class ListadosComponent {
  private readonly user = inject(UserService).user;
  readonly navigation = inject(NavigationService);

  /**
   * `as const` keeps the state names as literal types for `navigation.go`. The initialiser reads
   * `user`, which must therefore be declared first.
   */
  readonly tabs = (
    [
      { texto: 'Próximos a vencer', state: 'banca.pagoservicios.listados.proximos', componente: 'pagoServicios' },
      {
        texto: this.user.tipo === 'persona' ? 'Consulta y Adhesión' : 'Consulta',
        state: 'banca.pagoservicios.listados.consulta',
        componente: 'serviciosAdheridos',
      },
    ] as const
  ).filter(({ componente }) => !isSwitchedOff(this.user, [componente]));

  /**
   * Falls back to the first tab if the current state belongs to none. With no tabs at all it is
   * undefined, which the template avoids by checking the length.
   */
  get actual() {
    return this.tabs.find(({ state }) => state === this.navigation.current) ?? this.tabs[0];
  }
}
