/*
 * Offers the ATM keys for debit and credit cards and checks the mobile key before it loads any
 * cards. Each entry calls `abrir`, which waits for `claveActiva` and then hands the loaded cards
 * to the list screen of that key type. If the bank refuses the check, the customer goes to the
 * screen about activation; other failures end in the popup of `abrir`.
 */
import { Component, inject } from '@angular/core';
import { takeReason } from '../core/http/outcome';
import type { MenuEntry } from '../core/menu/menu-entries';
import { NavigationService } from '../core/navigation/navigation.service';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { MenuComponent } from '../shared/menu/menu.component';
import { DebitoService } from './clave-cajero.service';
import { TipoDeClave, fueRechazado, tiposDeClave } from './tipos-de-clave';

const NUEVO_PIN = 'Generar Nueva Clave Numérica (PIN)';

@Component({
  imports: [MenuComponent, ScreenComponent],
  template: `
    <app-screen titulo="Claves para Cajeros" etiquetaMenu="Menú tarjetas">
      <h2 class="subtitulo">Tarjeta de Débito</h2>
      <app-menu [entradas]="deDebito" />
      <h2 class="subtitulo">Tarjeta de Crédito</h2>
      <app-menu [entradas]="deCredito" />
    </app-screen>
  `,
})
export class ClaveCajeroCtrl {
  private readonly debito = inject(DebitoService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  /**
   * `tiposDeClave` calls `inject`, so it has to run while the component is created and not later
   * in `abrir`.
   */
  private readonly tipos = tiposDeClave();
  private readonly whileShown = whileShown();

  readonly deDebito: MenuEntry[] = [
    { text: NUEVO_PIN, icon: 'key', action: () => this.abrir('PIN') },
    {
      text: 'Blanquear Clave Alfabética (PIL)',
      icon: 'refresh',
      label: 'Blanquear Clave Alfanumérica (PIL)',
      action: () => this.abrir('PIL'),
    },
  ];
  readonly deCredito: MenuEntry[] = [{ text: NUEVO_PIN, icon: 'key', action: () => this.abrir('PIN-CREDITO') }];

  async abrir(tipo: TipoDeClave): Promise<void> {
    const { lista, tarjetas } = this.tipos[tipo];
    try {
      // False means that `claveActiva` has already opened another screen, so no cards are
      // requested.
      if (await this.claveActiva()) this.navigation.go(lista, { tipo, tarjetas: await this.whileShown(tarjetas()) });
    } catch (fallo) {
      void this.popups.failure(fallo, undefined, '');
    }
  }

  private async claveActiva(): Promise<boolean> {
    try {
      await this.whileShown(this.debito.claveMovilActivo({ componente: 'cmactivo' }));
      return true;
    } catch (fallo) {
      // Without an answer from the bank nothing is known about the mobile key. The failure goes on
      // to `abrir`, which shows it instead of sending the customer to activation.
      if (!fueRechazado(fallo)) throw fallo;
      this.navigation.go('banca.clave-cajero-automatico.validar-claveMovil', { mensaje: takeReason(fallo) });
      return false;
    }
  }
}
