/*
 * Serves two menu screens with one component: the current state's name selects the entries and the
 * way back. One entry runs a function instead of simply opening its state. It fetches the granted
 * consents first, then goes to their list or to a screen for customers who have none.
 */
import { Component, inject } from '@angular/core';
import type { MenuEntry } from '../core/menu/menu-entries';
import { NavigationService } from '../core/navigation/navigation.service';
import type { StateName } from '../core/navigation/states';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { leerLista } from '../shared/list/listas';
import { MenuComponent } from '../shared/menu/menu.component';
import { BilleterasResource } from './billeteras.resource';

/**
 * Keyed by state name. A state that uses this component needs an entry here, because the template
 * reads `menu.volver` without a check. The top menu has no `volver`.
 */
const menus: Record<string, { volver?: StateName; entradas: MenuEntry[] }> = {
  'banca.billeteras.menu': {
    entradas: [
      { text: 'Adm. Cuentas / Consentimiento', icon: 'settings', state: 'banca.billeteras.misCuentas' },
      { text: 'Desde Mis Otros Bancos', icon: 'banks', state: 'banca.billeteras.ingresoDinero' },
    ],
  },
  'banca.billeteras.misCuentas': {
    volver: 'banca.billeteras.menu',
    entradas: [
      { text: 'Mis Cuentas de Otros Bancos', icon: 'banks', state: 'banca.billeteras.cuentasAsociadas' },
      { text: 'Mis Cuentas Orvalenta', icon: 'bank', state: 'banca.billeteras.otorgados', action: validarTieneCuentasAsociadas },
    ],
  },
};

/** The menu "Conexiones Billeteras", and its submenu for managing accounts and consents. */
@Component({
  imports: [MenuComponent, ScreenComponent],
  template: '<app-screen titulo="Conexiones Billeteras" [volver]="menu.volver"><app-menu [entradas]="menu.entradas" /></app-screen>',
})
export class BilleterasCtrl {
  /**
   * Read once, when the component is created.
   */
  readonly menu = menus[inject(NavigationService).current];
}

/**
 * Must be called in an injection context, and the `inject` calls have to stay ahead of the first
 * `await`, after which that context is gone. The loaded list is passed on as a parameter of the
 * next state.
 */
async function validarTieneCuentasAsociadas(): Promise<void> {
  const navigation = inject(NavigationService);
  const pedido = inject(BilleterasResource).getConsentimientosOtorgados();
  const consentimientosOtorgados = await whileShown()(leerLista(pedido.then((respuesta) => respuesta?.consentimientosOtorgados)));
  if (consentimientosOtorgados.length) navigation.go('banca.billeteras.otorgados', { consentimientosOtorgados });
  else navigation.go('banca.billeteras.sinCuentasAsociadas');
}
