/*
 * Shows a fixed submenu that leads to the received cheques, the issued cheques and the request for
 * a digital chequebook. The class only supplies the entries, and `app-menu` does the rest.
 */
import { Component } from '@angular/core';
import type { MenuEntry } from '../../core/menu/menu-entries';
import { ScreenComponent } from '../../core/screen/screen.component';
import { MenuComponent } from '../../shared/menu/menu.component';
import { GENERADOS, RECIBIDOS } from '../operacion';

@Component({
  imports: [MenuComponent, ScreenComponent],
  template: `
    <app-screen titulo="Consulta y Gestión" volver="banca.cheques.menuChequesElectronicos"><app-menu [entradas]="entradas" /></app-screen>
  `,
})
export class MenuConsultaCtrl {
  /**
   * The last entry leads to a state outside `banca.echeq`, and it alone passes a parameter,
   * `isDigital`, along with the state.
   */
  readonly entradas: MenuEntry[] = [
    { text: 'Cheques Recibidos', icon: 'download', state: RECIBIDOS },
    { text: 'Cheques Generados', icon: 'pen', state: GENERADOS },
    {
      text: 'Solicitud de Chequera Digital',
      icon: 'cheque',
      state: 'banca.solicitudes.solicitudChequera',
      params: { isDigital: true },
      pairs: ['solicitudes/ingresar'],
      components: ['solicitudes'],
    },
  ];
}
