/*
 * Offers the two ways to pay salaries, to accounts in this bank or in others, as entries of the
 * shared menu.
 */
import { Component } from '@angular/core';
import type { MenuEntry } from '../../core/menu/menu-entries';
import { ScreenComponent } from '../../core/screen/screen.component';
import { MenuComponent } from '../../shared/menu/menu.component';

@Component({
  selector: 'menu-haberes-view',
  imports: [MenuComponent, ScreenComponent],
  template: '<app-screen titulo="Pago de Haberes" volver="banca.transferencias.menu"><app-menu [entradas]="entradas" /></app-screen>',
})
export class MenuHaberesCtrl {
  /**
   * The state decides which kind of batch opens. In both entries the name in components is also
   * the first part of the text in pairs, so a change to one must be made in the other.
   */
  readonly entradas: MenuEntry[] = [
    {
      text: 'A Cuentas del Banco',
      icon: 'home',
      state: 'banca.pago-haberes.cuentasPropiasTerceros',
      pairs: ['payroll/ingresar'],
      components: ['payroll'],
    },
    {
      text: 'A Cuentas de otros Bancos',
      icon: 'business',
      state: 'banca.pago-haberes.diferidas',
      pairs: ['payrollOtherBanks/ingresar'],
      components: ['payrollOtherBanks'],
    },
  ];
}
