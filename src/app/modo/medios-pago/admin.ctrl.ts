/*
 * Shows the linked cards and accounts in two tabs, and starts the two changes that can be made to
 * them. Changing the favourite account goes straight to its signature, while adding or removing
 * goes first to a screen with switches. That second path carries two copies of the list, one to
 * edit and one to compare with.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { CuentaListItemComponent } from '../../shared/modo/cuenta-list-item.component';
import { TarjetaModo, esFavorita } from '../../shared/modo/medios';
import { SelectTarjetaListComponent } from '../../shared/modo/select-tarjeta-list.component';
import { TabsComponent } from '../../shared/tabs/tabs.component';
import { alResponder } from '../respuestas';
import { CuentaBilletera, MediosPago, ModoMediosPagoService, vinculadas } from './medios-pago.service';

type Tab = 'Tarjetas' | 'Cuentas';

/** The wallet's cards and accounts. Each list is asked for when its tab is chosen. */
@Component({
  imports: [CuentaListItemComponent, ScreenComponent, SelectTarjetaListComponent, TabsComponent],
  templateUrl: './views/admin.html',
})
export class AdminMediosPagoCtrl {
  private readonly medios = inject(ModoMediosPagoService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly alResponder = alResponder({ alEntrar: true });

  readonly tabs: Tab[] = ['Tarjetas', 'Cuentas'];
  readonly vinculadas = vinculadas;
  tab: Tab = 'Tarjetas';
  tarjetas?: TarjetaModo[];
  cuentas?: CuentaBilletera[];

  constructor() {
    this.elegir('Tarjetas');
  }

  /**
   * A list that has arrived with items is kept, so returning to its tab sends no request. One that
   * is undefined or empty is asked for again each time its tab is chosen.
   */
  elegir(tab: Tab): void {
    this.tab = tab;
    if (tab === 'Tarjetas' && !this.tarjetas?.length) {
      void this.alResponder(this.medios.getTarjetasGestionMediosPago(), (tarjetas) => (this.tarjetas = tarjetas));
    } else if (tab === 'Cuentas' && !this.cuentas?.length) {
      void this.alResponder(this.medios.getCuentasGestionMediosPago(), (cuentas) => (this.cuentas = cuentas));
    }
  }

  readonly cambiarFavorita = oneAtATime(async (cuenta: CuentaBilletera) => {
    // The favourite is checked first, so choosing it again opens no question.
    if (esFavorita(cuenta) || !(await this.whileShown(this.popups.confirm('¿Está seguro que desea modificar la cuenta favorita?')))) return;
    this.navigation.go('banca.modo.medios-pago.firmar-favorita', { cuenta });
  });

  agregarOQuitar(): void {
    // Only the list of the current tab is filled. The later screens tell accounts from cards by
    // which list has items.
    const mediosPagoSrc: MediosPago =
      this.tab === 'Cuentas' ? { cuentas: this.cuentas ?? [], tarjetas: [] } : { cuentas: [], tarjetas: this.tarjetas ?? [] };
    // The clone must be deep: with shared objects, switching an account in the view would also
    // change the source, and the comparison made when signing would find nothing to send.
    this.navigation.go('banca.modo.medios-pago.agregar-y-quitar', { mediosPagoSrc, mediosPagoView: structuredClone(mediosPagoSrc) });
  }
}
