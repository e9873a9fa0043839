/*
 * Shows the wallet's home, a logo above a menu in which each entry names the state it opens. It is
 * also where a cancelled signature leads by default.
 */
import { Component } from '@angular/core';
import type { MenuEntry } from '../core/menu/menu-entries';
import { ScreenComponent } from '../core/screen/screen.component';
import { MenuComponent } from '../shared/menu/menu.component';
import { ModoLogoComponent } from '../shared/modo/logo.component';

@Component({
  imports: [MenuComponent, ModoLogoComponent, ScreenComponent],
  template: '<app-screen titulo="MODO"><modo-logo /><app-menu [entradas]="entradas" /></app-screen>',
})
export class ModoHomeCtrl {
  /**
   * `label` is given where the short text alone says too little, as 'Enviar dinero con MODO' for
   * 'Enviar'; 'Tu Actividad' and 'Configuración' go without one.
   */
  readonly entradas: MenuEntry[] = [
    { text: 'Enviar', icon: 'transfer', label: 'Enviar dinero con MODO', state: 'banca.modo.envia.seleccionar-contactos' },
    { text: 'Gestionar tus Medios de Pago', icon: 'card', label: 'Gestionar tus medios de pago', state: 'banca.modo.medios-pago.admin' },
    { text: 'Tu Actividad', icon: 'list', state: 'banca.modo.cancelacion.actividad' },
    { text: 'Configuración', icon: 'settings', state: 'banca.modo.administrar-cuenta' },
    { text: 'Desvincular Billetera', icon: 'ban', label: 'Desvincular billetera', state: 'banca.modo.desvincular-billetera' },
  ];
}
