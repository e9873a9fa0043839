import { Component, inject } from '@angular/core';
import type { MenuEntry } from '../core/menu/menu-entries';
import { NavigationService } from '../core/navigation/navigation.service';
import { SecurityDirective } from '../core/permissions/security.directive';
import { ScreenComponent } from '../core/screen/screen.component';
import { AccionesComponent } from '../shared/acciones/acciones.component';
import { collectorContext } from '../shared/collector/collector-context';
import { MenuComponent } from '../shared/menu/menu.component';

@Component({
  imports: [AccionesComponent, MenuComponent, ScreenComponent, SecurityDirective],
  template: `
    <app-screen titulo="Pagos DEBIN">
      <app-acciones barra>
        <button type="button" class="fila" [security]="['admDebin/ingresar']" (click)="navigation.go('banca.debinAdhesiones')">
          Dar de baja adhesiones
        </button>
      </app-acciones>
      <app-menu [entradas]="entradas" />
    </app-screen>
  `,
})
export class MenuDebinCtrl {
  readonly navigation = inject(NavigationService);

  readonly entradas: MenuEntry[] = [
    { text: 'Adhesión DEBIN', icon: 'add', state: 'banca.debinAdhesion', pairs: ['admDebin/ingresar'] },
    { text: 'Orden de DEBIN', icon: 'debit', state: 'banca.ordenDeDebin', pairs: ['crearDebin/ingresar'], components: ['admDebin'] },
    {
      text: 'Aceptación/Rechazo de DEBIN',
      label: 'Aceptación de DEBIN',
      icon: 'check-circle',
      state: 'banca.listadoAceptacionDeDebin',
      params: { listadoTabSelected: 'Pendientes' },
      pairs: ['consDebin/ingresar'],
      components: ['aceptarDebin', 'dinvexa'],
    },
    {
      text: 'Consulta por Estados DEBIN',
      label: 'Consulta por estados',
      icon: 'list',
      state: 'banca.consultaPorEstados',
      params: { listadoTabSelected: 'Otros' },
      pairs: ['consDebin/ingresar'],
      components: ['consDebin'],
    },
    {
      text: 'CREDIN',
      icon: 'transfer',
      state: 'banca.transferencias.credin',
      params: { tipoTransferencia: 'credin' },
      pairs: ['creditoDebin/ingresar'],
      components: ['creditoDebin'],
    },
    {
      text: 'Autorización o Rechazo de Recurrencias',
      icon: 'refresh',
      state: 'banca.autorizaRechazaRecurrencia',
      pairs: ['consDebin/ingresar'],
      components: ['autorizaRechazaRecurrencia'],
    },
  ];

  constructor() {
    void collectorContext('menuDebin/Credin');
  }
}
