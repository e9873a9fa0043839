import { Component } from '@angular/core';
import { collectorContext } from '../core/collector/collector-context';
import type { MenuEntry } from '../core/menu/menu-entries';
import { ScreenComponent } from '../core/screen/screen.component';
import { MenuComponent } from '../shared/menu/menu.component';

@Component({
  selector: 'menu-debin-view',
  imports: [MenuComponent, ScreenComponent],
  template: '<app-screen titulo="Pagos DEBIN"><app-menu [entradas]="entradas" /></app-screen>',
})
export class MenuDebinCtrl {
  readonly entradas: MenuEntry[] = [
    {
      text: 'CREDIN',
      icon: 'transfer',
      state: 'banca.transferencias.credin',
      params: { tipoTransferencia: 'credin' },
      pairs: ['creditoDebin/ingresar'],
      components: ['creditoDebin'],
    },
  ];

  constructor() {
    void collectorContext('menuDebin/Credin');
  }
}
