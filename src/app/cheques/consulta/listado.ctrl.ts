/*
 * Shows the cheques that a query has found. It sends no request of its own: everything comes from
 * the summary in the `consulta` param, and going back returns the same params, so the form opens
 * with its account, days and result.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { BancaInternetComponent } from '../../shared/banca-internet/banca-internet.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { FormatCurrencyPipe } from '../../shared/formats/importes';
import { TandasComponent } from '../../shared/list/tandas.component';
import { listaDelTipo } from './listas';

/** The bank sends at most this number to a phone. */
const MAX_CHEQUES = 40;

@Component({
  imports: [BancaInternetComponent, DatoComponent, DiaPipe, FormatCurrencyPipe, IconComponent, ScreenComponent, TandasComponent],
  templateUrl: './views/listado.html',
  styles: '.registro-estado { color: var(--tema) }',
})
export class ChequesListadoCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly params = screenParams<'banca.cheques.listado'>();

  readonly lista = listaDelTipo(this.params);
  /**
   * The state makes sure of `consulta`, not of the summary in it, so this screen may be opened
   * only after a query that found cheques.
   */
  readonly resumen = this.params.consulta.resumen!;
  /**
   * True from 41 cheques on, not at 40. A missing count becomes `NaN`, which compares as false.
   */
  readonly irABancaInternetNotification = Number(this.resumen.cantidad) > MAX_CHEQUES;

  readonly volver = () => this.navigation.go('banca.cheques.indicarcuenta', this.params);
}
