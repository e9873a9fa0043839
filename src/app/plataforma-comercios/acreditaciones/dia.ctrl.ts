/*
 * Shows totals that the list has already fetched, so opening this screen makes no request.
 * Choosing a settlement fetches its detail and moves on to the next screen. A change of filter is
 * not applied here: it becomes a new query that is handed to the list. The list's own `busqueda`
 * is kept untouched for the way back.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { Filtro } from '../../shared/filter/filtro';
import { capitalizeDate } from '../../shared/formats/fechas';
import { TandasComponent } from '../../shared/list/tandas.component';
import { Liquidacion, PlataformaComerciosResource } from '../plataforma-comercios.resource';
import { Busqueda, Controles, busquedaDe, resumenDe } from './consulta';
import { FiltradoComponent } from './filtrado.component';
import { FiltroAcreditacionesComponent } from './filtro.component';
import { ImporteComponent, ImportesComponent } from './importes.component';
import { MedioDePagoComponent } from './medio-de-pago.component';

/** The totals of one day in one currency, and the settlements behind them. */
@Component({
  imports: [
    FiltradoComponent,
    FiltroAcreditacionesComponent,
    IconComponent,
    ImporteComponent,
    ImportesComponent,
    MedioDePagoComponent,
    ScreenComponent,
    TandasComponent,
  ],
  templateUrl: './views/dia.html',
  styles: '.procesadora { text-transform: uppercase } .lineas { flex: 1 } .neto { text-align: right }',
})
export class DiaCtrl {
  private readonly resource = inject(PlataformaComerciosResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  private readonly params = screenParams<'banca.plataforma-comercios.AcreditacionesDetalle'>();

  readonly totales = this.params.totales;
  readonly liquidaciones = this.totales.acreditacionesDetalladas ?? [];
  /**
   * All the settlements belong to the same day, so the first one supplies the date. `||` also
   * replaces an empty text, and covers a day without settlements.
   */
  readonly fecha = capitalizeDate(this.liquidaciones[0]?.fecha?.string) || 'Fecha no disponible';
  /**
   * The list's query, without the day and currency that were added to fetch these totals.
   */
  readonly consulta = this.params.busqueda.consulta;
  /**
   * `resumenDe` leaves out the dates, so a query limited only by period doesn't count as filtered.
   * A currency of 0 does count, because it has become the text 'ARS'.
   */
  readonly filtrada = Object.values(resumenDe(this.consulta)).some(Boolean);
  readonly filtro = new Filtro<Controles>(this.params.busqueda.controles ?? {});

  /**
   * Called without an argument, it returns to the list as it was. The list loads its rows again
   * from this `busqueda`.
   */
  readonly aLaLista = (busqueda: Busqueda = this.params.busqueda) =>
    this.navigation.go('banca.plataforma-comercios.acreditaciones', { busqueda });

  filtrar(): void {
    // The totals here are of one day under the old filter, so the new one can only be shown by the
    // list.
    this.aLaLista(busquedaDe(this.filtro.aplicar()));
  }

  readonly verLiquidacion = oneAtATime(async ({ nroComercio, medioDePago, fecha, nroLiquidacion }: Liquidacion) => {
    // Identifies the settlement. It is also passed to the next screen, together with the
    // parameters of this one, so that nothing has to be looked up again there.
    const pedido = { nroComercio, marca: medioDePago?.marca, fecha: fecha?.string, nroLiquidacion };
    try {
      const liquidacion = (await this.whileShown(this.resource.postAcreditacionParticular(pedido)))?.acreditacion;
      // A settlement without a net amount is treated like a missing one and leads to the error
      // screen.
      if (liquidacion?.neto)
        this.navigation.go('banca.plataforma-comercios.liquidacionesDetalle', { dia: this.params, pedido, liquidacion });
      else this.navigation.go('banca.plataforma-comercios.errorPc');
    } catch (fallo) {
      this.navigation.go('banca.plataforma-comercios.errorPc', { fallo });
    }
  });
}
