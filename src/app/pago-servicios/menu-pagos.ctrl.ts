/*
 * Offers the entry points to payments and top-ups as a fixed list, which the menu component
 * receives together with the permissions tied to each entry.
 */
import { Component } from '@angular/core';
import type { MenuEntry } from '../core/menu/menu-entries';
import { ScreenComponent } from '../core/screen/screen.component';
import { MensajeComponent } from '../mensajes-pantalla';
import { MenuComponent } from '../shared/menu/menu.component';

@Component({
  imports: [MensajeComponent, MenuComponent, ScreenComponent],
  template: `
    <app-screen titulo="Pagos y Recargas">
      <mensaje lugar="pagos_recarga" />
      <app-menu [entradas]="entradas" />
    </app-screen>
  `,
})
export class MenuPagosCtrl {
  /**
   * The first entry names two components because its destination has two tabs. It points at the
   * bills due even for a customer who may use only the registered services; `AgendaCtrl` then
   * redirects to the other tab.
   */
  readonly entradas: MenuEntry[] = [
    {
      text: 'Pago de Servicios y Tarjetas',
      icon: 'bill',
      label: 'Acceso a sus pagos de servicios',
      state: 'banca.pagoservicios.listados.proximos',
      pairs: ['pagoServicios/ingresar', 'serviciosAdheridos/ingresar'],
      components: ['pagoServicios', 'serviciosAdheridos'],
    },
    {
      text: 'Pagos ARCA (ex AFIP)',
      icon: 'document',
      label: 'Acceso a los pagos de VEP',
      state: 'banca.pagosVEP.VEP',
      pairs: ['consultarContribuyente/viewContribuyentes'],
      components: ['consultarVep'],
    },
    {
      text: 'Carga Virtual',
      icon: 'mobile',
      label: 'Acceso a carga virtual',
      state: 'banca.cargavirtual.inicio',
      pairs: ['adhesionCargaCredito/ingresar'],
      components: ['adhesionCargaCredito'],
    },
  ];
}
