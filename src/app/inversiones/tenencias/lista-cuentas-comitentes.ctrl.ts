/*
 * Lists the accounts for securities or for funds, with the variant deciding which balances are
 * requested. A tap and the automatic opening of a single account share `redirigirDetalle`, which
 * asks the bank about the account before it navigates. The chosen account travels with its
 * balances, so the detail doesn't have to request them again.
 */
import { Component } from '@angular/core';
import type { MenuEntry } from '../../core/menu/menu-entries';
import { screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { MenuComponent } from '../../shared/menu/menu.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import type { CuentaConSaldos } from '../cuentas-comitentes.resource';
import { Variante, fondos, titulos } from './variantes';

/**
 * The rescue opens from here without a holding, unlike from the detail of an account, which passes
 * the chosen one.
 */
const operaciones: MenuEntry[] = [
  {
    text: 'Suscribir FCI',
    icon: 'add',
    state: 'banca.cuentaComitente.suscribir',
    pairs: ['suscribirFondos/ingresar'],
    components: ['suscribirFondos'],
  },
  {
    text: 'Rescatar FCI',
    icon: 'debit',
    state: 'banca.cuentaComitente.rescatar',
    pairs: ['rescatarFondos/ingresar'],
    components: ['rescatarFondos'],
  },
];

/** The custody accounts. A tap shows the account's securities or, with `consultaFci`, its funds. */
@Component({
  imports: [IconComponent, ListadoComponent, MenuComponent, ScreenComponent],
  templateUrl: './views/lista-cuentas-comitentes.html',
})
export class ListaCuentasComitentesCtrl extends PantallaInversion {
  private readonly params = screenParams<'banca.cuentaComitente.listado'>();

  /**
   * A missing parameter counts as `false` and shows the securities.
   */
  readonly fci: boolean = !!this.params.consultaFci;
  readonly variante: Variante = this.fci ? fondos : titulos;
  readonly operaciones = operaciones;
  readonly cuentas = new Listado<CuentaConSaldos>();

  constructor() {
    super();
    void this.cargar();
  }

  /**
   * Another tap while the bank is still checking an account doesn't start a second opening.
   */
  readonly redirigirDetalle = oneAtATime(async (elegida: CuentaConSaldos, unica: boolean) => {
    try {
      // The answer itself isn't used. Only a refusal matters: it skips the navigation and leaves
      // the list open with a message.
      await this.whileShown(this.comitentes.getEstadoCuentaComitente({ numCuenta: elegida.nroCuenta, estado: elegida.estado }));
      // `unica` and `fci` tell the detail where "back" leads and which variant to show.
      const cuenta = { ...elegida, unica, fci: this.fci };
      this.navigation.go(this.fci ? 'banca.cuentaComitente.detalle-fci.tenencias-fci' : 'banca.cuentaComitente.detalle.tenencias', {
        cuenta,
      });
    } catch (fallo) {
      this.avisar(fallo, 'Problema de validación');
    }
  });

  private async cargar(): Promise<void> {
    await this.cuentas.cargar(() => this.cuentasDe(this.comitentes[this.variante.saldos]()));
    const { items } = this.cuentas;
    // Has to wait for the load above, since the number of accounts is unknown before. With none or
    // several the list stays open.
    if (this.params.redirigir && items.length === 1) await this.redirigirDetalle(items[0], true);
  }
}
