/*
 * Lists the accounts and starts an alias change or deletion for one of them. The accounts come
 * with the screen parameters or from a request, and travel on with the selected one so that later
 * screens can return them. Editing opens the form, while deleting has nothing to type and goes
 * from the question straight to the signature.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { AccionesComponent } from '../shared/acciones/acciones.component';
import { cuentaHablada } from '../shared/cuenta/cuenta-texto.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { AliasService, CuentaAlias } from './alias.service';
import { pedirFirma } from './cambio-alias';

const advertencia =
  'El Alias será eliminado; no obstante quedará disponible para ser ultilizado en otra cuenta propia.<br>¿Desea continuar?';

/** The customer's accounts, each with its CBU and alias. */
@Component({
  imports: [AccionesComponent, DatoComponent, ListadoComponent, ScreenComponent],
  templateUrl: './views/alias.html',
  styles: '.tarjeta { flex-direction: row; align-items: start; gap: 0; padding-right: 4px } .datos { flex: 1 }',
})
export class AliasCtrl {
  private readonly service = inject(AliasService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  /**
   * Called in a field initializer because `pedirFirma` injects its services.
   */
  private readonly pedirFirma = pedirFirma();

  /** A customer sent here to check a change whose answer was lost brings no `aliasList`: request it. */
  readonly cuentas = new Listado(screenParams<'banca.alias.listado'>().aliasList ?? (() => this.service.obtenerListado())).pedirSiFalta();

  /**
   * Builds one text for the whole account. With CBU 947 and alias VIEJO.1 it ends in "CBU Número:
   * 947. Alias: VIEJO.1"; a missing or empty alias is put into words instead.
   */
  hablada(cuenta: CuentaAlias): string {
    return `${cuentaHablada(cuenta)}. CBU Número: ${cuenta.cbu ?? ''}. Alias: ${cuenta.alias || 'Esta cuenta no posee alias'}`;
  }

  editar(cuentaSelecc: CuentaAlias): void {
    this.navigation.go('banca.alias.administracion', { data: { cuentas: this.cuentas.items, cuentaSelecc } });
  }

  async eliminar(cuentaSelecc: CuentaAlias): Promise<void> {
    // Declining ends here, before any challenge is requested.
    if (!(await this.whileShown(this.popups.confirm(advertencia, 'Eliminar Alias', ['Cancelar', 'Continuar'])))) return;
    // Action 3 is the deletion. `alias` names what is deleted, so the signing screen will send the
    // same value as `alias` and `aliasOriginal`.
    await this.pedirFirma({ cuentas: this.cuentas.items, cuentaSelecc, accion: 3, alias: cuentaSelecc.alias });
  }
}
