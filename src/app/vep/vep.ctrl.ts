/*
 * Shows one of two menus from a single component, depending on the state that opened it. The
 * state's name picks the entries, the title and the way back. The parameters received go out again
 * with each entry and on the way back, so that the next screen finds the data already loaded.
 */
import { Component, inject } from '@angular/core';
import type { MenuEntry } from '../core/menu/menu-entries';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { InformacionComponent } from '../shared/informacion/informacion.component';
import { MenuComponent } from '../shared/menu/menu.component';

const inicio: MenuEntry[] = [
  {
    text: 'Consulta y Pago de VEP',
    icon: 'bill',
    state: 'banca.pagosVEP.VEP-ConsultayPago',
    pairs: ['consultarVep/ingresar'],
    components: ['consultarVep'],
  },
  {
    text: 'ARCA Contribuyentes',
    icon: 'people',
    state: 'banca.pagosVEP.VEP-AFIP-Contribuyentes',
    pairs: ['consultarContribuyente/viewContribuyentes'],
    components: ['consultarContribuyente'],
  },
];

/**
 * Each of these states presets its own `origen`, which is how the next screen knows which slips to
 * search for.
 */
const origenes: MenuEntry[] = [
  { text: 'Generados para su Usuario', icon: 'user', state: 'banca.pagosVEP.VEP-GeneradoUsuario' },
  { text: 'Generados para Terceros', icon: 'people', state: 'banca.pagosVEP.VEP-GeneradoTerceros' },
  { text: 'Generados por un Tercero', icon: 'business', state: 'banca.pagosVEP.VEP-GeneradoPorUnTercero' },
];

/**
 * The main menu of the tax slips (VEP), and the submenu that asks by whom or for whom they were generated. Both pass on the
 * data loaded so far.
 */
@Component({
  imports: [InformacionComponent, MenuComponent, ScreenComponent],
  template: `
    <app-screen [titulo]="esInicio ? 'ARCA Contribuyentes' : 'Consulta y Pago VEP'" [volver]="esInicio ? 'banca.pagos.menu' : volver">
      @if (esInicio) {
        <app-informacion
          >La generación de Volante Electrónico de Pago (VEP) se realiza accediendo al sitio de ARCA desde la Banca Internet a través de
          Pagos VEP/Generación VEP.</app-informacion
        >
      }
      <app-menu [entradas]="entradas" />
    </app-screen>
  `,
})
export class VEPCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly params = screenParams<'banca.pagosVEP.VEP'>();

  /**
   * True only for the main menu. The submenu runs under "banca.pagosVEP.VEP-ConsultayPago".
   */
  readonly esInicio = this.navigation.current === 'banca.pagosVEP.VEP';
  /**
   * Copies the entries instead of writing into them: the lists belong to the module and outlive
   * the screen, so parameters written there would still be present at the next opening.
   */
  readonly entradas = (this.esInicio ? inicio : origenes).map((entrada) => ({ ...entrada, params: this.params }));
  /**
   * Only the submenu uses this; the main menu goes back to the payments menu.
   */
  readonly volver = () => this.navigation.go('banca.pagosVEP.VEP', this.params);
}
