/*
 * Shows the investments menu and starts the request for a custody account. The menu is a constant
 * list in which an entry names its target state and the permissions that go with it. The request
 * button has its own permission and first asks the bank about the economic census; the answer, or
 * the reason given with a failure, decides which screen opens.
 */
import { Component } from '@angular/core';
import { reasonOf } from '../core/http/outcome';
import type { MenuEntry } from '../core/menu/menu-entries';
import { oneAtATime } from '../core/one-at-a-time';
import { SecurityDirective } from '../core/permissions/security.directive';
import { ViewcomponentDirective } from '../core/permissions/viewcomponent.directive';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { MensajeComponent } from '../mensajes-pantalla';
import { AccionesComponent } from '../shared/acciones/acciones.component';
import { collectorContext } from '../shared/collector/collector-context';
import { MenuComponent } from '../shared/menu/menu.component';
import { PantallaInversion } from './comun/pantalla-inversion';

/**
 * Shared by the entries for funds and for settlements, so that both depend on the same
 * permissions.
 */
const saldosFCI = { pairs: ['saldosFCI/ingresar', 'saldosFCI/buscar'], components: ['saldosFCI'] } as const;

/**
 * Shares and funds open the same state, and `consultaFci` tells the list which of them to show.
 * The shares entry also passes `redirigir`. The last entry uses the same permission pair as the
 * request button in the template.
 */
const entradas: MenuEntry[] = [
  {
    text: 'Plazo Fijo',
    icon: 'time',
    state: 'banca.plazofijo.listado',
    pairs: ['constitucionPlazoFijo/constituir', 'consultaPlazosFijosVigentes/ingresar'],
    components: ['consultaPlazosFijosVigentes', 'constitucionPlazoFijo'],
  },
  { text: 'Moneda Extranjera', icon: 'cash', state: 'banca.monex.menu', pairs: ['monex/prepararCompraVentaMonex'], components: ['monex'] },
  {
    text: 'Títulos y Acciones',
    icon: 'chart',
    state: 'banca.cuentaComitente.listado',
    params: { consultaFci: false, redirigir: true },
    pairs: ['saldosTitulos/ingresar', 'saldosTitulos/buscar'],
    components: ['saldosTitulos'],
  },
  {
    text: 'Fondos Comunes de Inversión',
    icon: 'pie-chart',
    state: 'banca.cuentaComitente.listado',
    params: { consultaFci: true },
    ...saldosFCI,
  },
  { text: 'Consulta de Liquidaciones', icon: 'document', state: 'banca.cuentaComitente.liquidaciones', ...saldosFCI },
  { text: 'Cuentas Comitentes', icon: 'wallet', state: 'banca.cuentaComitente.consultaCC', pairs: ['solAperCuentaComitente/Ingresar'] },
];

@Component({
  imports: [AccionesComponent, IconComponent, MensajeComponent, MenuComponent, ScreenComponent, SecurityDirective, ViewcomponentDirective],
  template: `
    <app-screen titulo="Inversiones">
      <app-acciones barra [viewcomponent]="['solAperCuentaComitente']">
        <button type="button" class="fila" [security]="['solAperCuentaComitente/Ingresar']" (click)="solicitud()">
          <app-icon name="add" /><span>Solicitud Cuenta Comitente</span>
        </button>
      </app-acciones>
      <mensaje lugar="inversiones" />
      <app-menu role="group" aria-label="Lista de opciones para Inversiones" [entradas]="entradas" />
    </app-screen>
  `,
})
export class InversionCtrl extends PantallaInversion {
  /**
   * Puts the constant within reach of the template, which can read just the members of its
   * component.
   */
  readonly entradas = entradas;

  constructor() {
    super();
    void collectorContext('Inversiones');
  }

  /** Opens the request for a custody account. A customer who still has to complete the economic census can't make one. */
  readonly solicitud = oneAtATime(async () => {
    // There are four ways out. An answer whose `resultado` is false or missing opens the request,
    // and one with `resultado` true leaves the customer here. A failure with a reason opens the
    // census screen with that reason as its message. A failure without one, such as a timeout with
    // no body, is reported on this screen.
    try {
      const censo = await this.whileShown(this.comitentes.getCensoEconomico());
      if (!censo?.resultado) this.navigation.go('banca.solicitudes.solicitudCuentaComitente', { tipoSolicitud: 'comitente' });
    } catch (fallo) {
      const mensaje = reasonOf(fallo);
      if (mensaje) this.navigation.go('banca.solicitudes.censoeconomico', { mensaje });
      else this.avisar(fallo);
    }
  });
}
