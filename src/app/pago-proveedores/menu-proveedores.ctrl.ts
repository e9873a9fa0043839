/*
 * Shows the menu of payments to suppliers, with one entry for accounts in this bank and one for
 * other banks. The class holds only the data that the shared menu component receives.
 */
import { Component } from '@angular/core';
import type { MenuEntry } from '../core/menu/menu-entries';
import { ScreenComponent } from '../core/screen/screen.component';
import { MenuComponent } from '../shared/menu/menu.component';

@Component({
  selector: 'menu-proveedores-view',
  imports: [MenuComponent, ScreenComponent],
  template: '<app-screen titulo="Pago a Proveedores" volver="banca.transferencias.menu"><app-menu [entradas]="entradas" /></app-screen>',
})
export class MenuProveedoresCtrl {
  /**
   * The codes in `pairs` and `components` belong to the same kind of payment as `state`, so keep
   * the three in step.
   */
  readonly entradas: MenuEntry[] = [
    {
      text: 'A Cuentas del Banco',
      icon: 'home',
      state: 'banca.pago-proveedores.cuentasPropiasTerceros',
      pairs: ['paymentProviders/ingresar'],
      components: ['paymentProviders'],
    },
    {
      text: 'A Cuentas de otros Bancos',
      icon: 'business',
      state: 'banca.pago-proveedores.diferidas',
      pairs: ['paymentProvidersOther/ingresar'],
      components: ['paymentProvidersOther'],
    },
  ];
}
