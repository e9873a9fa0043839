/*
 * Lists the custody accounts and, once one is picked, loads the bank accounts that belong to it
 * before leaving. The next screen therefore starts with its data at hand and receives both the
 * account number and the list as parameters. A failed load leads to the error screen instead.
 */
import { Component } from '@angular/core';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormatCurrencyPipe } from '../../shared/formats/importes';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import type { CuentaConSaldos } from '../cuentas-comitentes.resource';
import { cuentasOperativas } from './vinculacion';

/** Asks for the custody account whose linked bank accounts will be changed. */
@Component({
  imports: [FormatCurrencyPipe, IconComponent, ListadoComponent, ScreenComponent],
  templateUrl: './views/consulta-comitente.html',
})
export class ConsultaComitenteCtrl extends PantallaInversion {
  readonly cuentas = new Listado(() => this.cuentasDe(this.comitentes.getSaldos())).pedirSiFalta();

  readonly redirigirDetalleCC = oneAtATime(async ({ nroCuenta }: CuentaConSaldos) => {
    try {
      // This rejects if the answer holds no list, so the change screen does not open on a
      // malformed answer.
      const cuentasVinculadas = await this.whileShown(cuentasOperativas(this.comitentes, nroCuenta));
      this.navigation.go('banca.cuentaComitente.gestionCC', { cuentaSeleccionada: nroCuenta, cuentasVinculadas });
    } catch (fallo) {
      this.navigation.go('banca.cuentaComitente.error', { fallo });
    }
  });
}
