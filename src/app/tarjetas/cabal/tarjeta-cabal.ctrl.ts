/*
 * Opens the chosen Cabal account and offers its operations as a menu. The constructor hands a new
 * account to `TarjetaCabalService`, which starts checking it, and builds the entries without
 * waiting. Entries that depend on the check share one promise. If the account turns out to be
 * unusable, the screen forgets it and goes back to the card list.
 */
import { Component, inject } from '@angular/core';
import { alreadyReported } from '../../core/http/error-body';
import type { MenuEntry } from '../../core/menu/menu-entries';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { formatAccountWithDash } from '../../shared/formats/cuentas';
import { MenuComponent } from '../../shared/menu/menu.component';
import type { CuentaTarjeta } from '../tarjetas.model';
import { TarjetaCabalService } from './tarjeta-cabal.service';

/** The menu of a person's Cabal account. Without an account in its parameters, it shows the last chosen one. */
@Component({
  imports: [MenuComponent, ScreenComponent],
  template: '<app-screen volver="banca.tarjetas-listado" [titulo]="titulo"><app-menu [entradas]="entradas" /></app-screen>',
})
export class TarjetaCabalCtrl {
  private readonly cabal = inject(TarjetaCabalService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly titulo: string;
  readonly entradas: MenuEntry[];

  constructor() {
    const elegida = screenParams<'banca.tarjeta-cabal-menu'>();
    // `elegir` discards everything prepared for the former account. Without a number it isn't
    // called, so the account and its finished or pending check are reused.
    if (elegida.nroCuenta) this.cabal.elegir(elegida as CuentaTarjeta);
    // Also needed when the same account is kept, since `elegir` didn't run to clear the
    // conditions.
    this.cabal.condicionesCuotificacion = undefined;

    // The service writes `componente` into this very object when its search ends. A copy would
    // never receive it, and the entries for the holder would stay hidden.
    const cuenta = this.cabal.accountData;
    // Started once, here, so the message and the return to the list happen without a tap, and a
    // single time for the four or more entries that wait for it.
    const hallada = this.esperarBusqueda();
    const check = () => hallada;
    // `shown` is a function because `componente` may still be unknown now; it reads the value at
    // each call.
    const deTitular = { check, shown: () => Number(cuenta?.componente) === 1 };
    this.titulo = `Cuenta Cabal ${formatAccountWithDash(cuenta?.nroCuenta)}`;
    this.entradas = [
      { text: 'Consultas', icon: 'list', state: 'banca.tarjetas-detalle.ultimos', params: cuenta },
      { text: 'Pagar Tarjeta', icon: 'bill', state: 'banca.pagoservicios.listados.proximos' },
      { text: 'Tarjeta Virtual', icon: 'card', state: 'banca.tarjeta-cabal-tvirtual', check },
      { text: 'Aviso de Viaje', icon: 'plane', state: 'banca.aviso-de-viaje', check },
      { text: 'Bloqueo de Tarjeta', icon: 'lock', state: 'banca.tarjeta-cabal-bloqueo-tarjeta', check },
      { text: 'Informe Anual de Consumos', icon: 'chart', state: 'banca.tarjeta-cabal-info-anual-consumos', ...deTitular },
      { text: 'Cuotificación', icon: 'calendar', state: 'banca.tarjeta-cabal-cuotificacion', ...deTitular },
    ];
  }

  private async esperarBusqueda(): Promise<boolean> {
    // No pending check means that no account was ever chosen: the code then skips the message and
    // goes straight to the list.
    const pendiente = this.cabal.impedimento;
    const impedimento = pendiente && (await this.whileShown(pendiente));
    // The check resolves with undefined for a usable account, so the absence of a reason is the
    // success case.
    if (pendiente && !impedimento) return true;
    // A failure that has already been told to the customer isn't announced twice.
    if (impedimento && !alreadyReported(impedimento.fallo)) void this.popups.inform(impedimento.mensaje);
    this.cabal.olvidar();
    this.navigation.go('banca.tarjetas-listado');
    return false;
  }
}
