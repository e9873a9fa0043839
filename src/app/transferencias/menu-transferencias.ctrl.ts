import { Component, inject } from '@angular/core';
import { collectorContext } from '../core/collector/collector-context';
import type { MenuEntry } from '../core/menu/menu-entries';
import { MenuService } from '../core/menu/menu.service';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { SecurityDirective } from '../core/permissions/security.directive';
import { ViewcomponentDirective } from '../core/permissions/viewcomponent.directive';
import { PopupService } from '../core/popup/popup.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { MensajeComponent } from '../mensajesPantalla';
import { menus } from './menus';
import { TransferenciasTercerosService } from './transferencias.service';

/** The transfers menu and its sub-menus. */
@Component({
  selector: 'menu-transferencias-view',
  imports: [IconComponent, MensajeComponent, ScreenComponent, SecurityDirective, ViewcomponentDirective],
  templateUrl: './views/menu.html',
})
export class MenuTransferenciasCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly terceros = inject(TransferenciasTercerosService);
  private readonly whileShown = whileShown();
  private readonly user = inject(UserService).user;

  readonly menu = menus[this.navigation.current];
  readonly entradas = inject(MenuService).offered(this.menu.entradas);

  constructor() {
    void collectorContext(this.menu.contexto);
  }

  readonly abrir = oneAtATime(async ({ state, params }: MenuEntry) => {
    if (state === 'banca.pago-excedentes.cuentaDebitar' && !(await this.validarCooperativaTrabajo())) return;
    if (state === 'banca.transferencias.cuentas-terceros' && !this.validarFirmante()) return;
    this.navigation.go(state, params);
  });

  private async validarCooperativaTrabajo(): Promise<boolean> {
    const answer = await this.whileShown(this.terceros.esCooperativaDeTrabajo()).catch(() => 'failed' as const);
    if (answer === 'failed') return false;
    if (answer?.esCooperativaDeTrabajo === true) return true;
    const texto = 'No es posible realizar este tipo de transferencias, dado que la misma sólo está habilitada para Cooperativas de Trabajo';
    void this.popups.inform(texto, 'Atención');
    return false;
  }

  private validarFirmante(): boolean {
    if (this.user.operadorFirmante) return true;
    void this.popups.inform('Esta funcionalidad solo se encuentra habilitada para operadores firmantes de la empresa');
    return false;
  }
}
