/*
 * Offers the two ways in, discount and negotiation, as entries that the shared menu component
 * displays.
 */
import { Component } from '@angular/core';
import type { MenuEntry } from '../../core/menu/menu-entries';
import { ScreenComponent } from '../../core/screen/screen.component';
import { MenuComponent } from '../../shared/menu/menu.component';

@Component({
  imports: [MenuComponent, ScreenComponent],
  template: `
    <app-screen titulo="Descuento y Negociación" volver="banca.cheques.menuChequesElectronicos"
      ><app-menu [entradas]="entradas"
    /></app-screen>
  `,
})
export class MenuDescuentosCtrl {
  /**
   * Only the discount entry has a components list. Its 'descontarEcheq' also begins the signing
   * paths in EcheqDetalleDescuento.
   */
  readonly entradas: MenuEntry[] = [
    { text: 'Descuento', icon: 'cash', state: 'banca.echeq.descuento', components: ['descontarEcheq'] },
    { text: 'Negociación', icon: 'transfer', state: 'banca.echeq.negociado' },
  ];
}
