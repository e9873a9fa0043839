import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { DatoComponent } from '../../shared/dato/dato.component';
import { capitalizeDate } from '../../shared/filters/fechas';
import { Liquidacion, PlataformaComerciosResource } from '../plataforma-comercios.resource';
import { Busqueda, resumenDe } from './consulta';
import { FiltroAcreditacionesComponent } from './filtro.component';
import { ImporteComponent, ImportesComponent } from './importes.component';
import { MedioDePagoComponent } from './medio-de-pago.component';

/** The totals of one day in one currency, and the settlements behind them. */
@Component({
  selector: 'acreditaciones-dia-view',
  imports: [DatoComponent, FiltroAcreditacionesComponent, ImporteComponent, ImportesComponent, MedioDePagoComponent, ScreenComponent],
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
  readonly fecha = capitalizeDate(this.liquidaciones[0]?.fecha?.string) || 'Fecha no disponible';
  readonly filtros = resumenDe(this.params.busqueda.consulta);
  readonly filtrada = Object.values(this.filtros).some(Boolean);

  readonly aLaLista = (busqueda: Busqueda = this.params.busqueda) =>
    this.navigation.go('banca.plataforma-comercios.acreditaciones', { busqueda });

  readonly verLiquidacion = oneAtATime(async ({ nroComercio, medioDePago, fecha, nroLiquidacion }: Liquidacion) => {
    const pedido = { nroComercio, marca: medioDePago?.marca, fecha: fecha?.string, nroLiquidacion };
    const liquidacion = (await this.whileShown(this.resource.postAcreditacionParticular(pedido)).catch(() => undefined))?.acreditacion;
    if (liquidacion?.neto) this.navigation.go('banca.plataforma-comercios.liquidacionesDetalle', { dia: this.params, pedido, liquidacion });
    else this.navigation.go('banca.plataforma-comercios.errorPc');
  });
}
