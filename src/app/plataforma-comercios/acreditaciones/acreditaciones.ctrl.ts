/*
 * Lists credited totals by day and opens the detail of one day and currency. `busqueda` holds the
 * query behind the rows on show. It is replaced only after a new request has succeeded, so the
 * detail of a day is asked for with the filters that produced its row. The query travels to the
 * detail screen and comes back from it, which lets the list be rebuilt with the same filter.
 */
import { Component, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { ModalComponent } from '../../core/modal/modal.component';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { collectorContext } from '../../shared/collector/collector-context';
import { DiaPipe } from '../../shared/formats/fechas';
import { Filtro } from '../../shared/filter/filtro';
import { HelpComponent } from '../../shared/help/help.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { Consulta, PlataformaComerciosResource } from '../plataforma-comercios.resource';
import { Busqueda, Controles, Jornada, busquedaDe, consultaDe, porDia, ultimaSemana } from './consulta';
import { DescargaComponent } from './descarga.component';
import { FiltradoComponent } from './filtrado.component';
import { FiltroAcreditacionesComponent } from './filtro.component';
import { ImporteComponent } from './importes.component';

const VISTAS_DE_NOVEDADES = 3;

/** What was credited, by day and currency. */
@Component({
  imports: [
    DescargaComponent,
    DiaPipe,
    FiltradoComponent,
    FiltroAcreditacionesComponent,
    HelpComponent,
    IconComponent,
    ImporteComponent,
    ListadoComponent,
    ModalComponent,
    ScreenComponent,
  ],
  templateUrl: './views/acreditaciones.html',
  styles:
    '.fila-titulo { flex-wrap: wrap } .fila-titulo > span { margin-left: auto } .lista > h3 { padding: 8px var(--espacio); background: var(--fondo) } ol { margin: 0; padding-left: 20px }',
})
export class AcreditacionesCtrl {
  private readonly resource = inject(PlataformaComerciosResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();

  readonly listado = new Listado<Jornada>();
  /**
   * Present when the customer returns from a day's detail or has changed the filter there.
   * Otherwise the list starts with the last seven days.
   */
  busqueda: Busqueda = screenParams<'banca.plataforma-comercios.acreditaciones'>().busqueda ?? { consulta: ultimaSemana() };
  readonly filtro = new Filtro<Controles>(this.busqueda.controles ?? {});
  novedades: boolean;

  constructor() {
    const { plainStorage } = inject(Platform);
    // A missing or unreadable count gives NaN, which `|| 0` turns into zero views.
    const vistas = parseInt(String(plainStorage.get('modalCount'))) || 0;
    // Stored counts of 0, 1 and 2 show the news and are saved as 1, 2 and 3. From 3 on it stays
    // hidden and the count is no longer written.
    this.novedades = vistas < VISTAS_DE_NOVEDADES;
    if (this.novedades) plainStorage.set('modalCount', vistas + 1);
    void collectorContext('consultaAcreditaciones');
    void this.cargar();
  }

  async filtrar(): Promise<void> {
    // The request uses the controls passed to the callback, not `busqueda`, which still describes
    // the old rows at this point.
    const vino = await this.filtro.filtrar(this.listado, (controles) => this.pedir(consultaDe(controles)));
    // Skipped if no new list came, so that `busqueda` keeps matching what is on screen.
    if (vino) this.busqueda = busquedaDe(this.filtro.vigente);
  }

  async verMas(): Promise<void> {
    // Widens the period to the three months of flag '3' and keeps the other filters, such as
    // account or brand.
    const consulta: Consulta = { ...this.busqueda.consulta, flag: '3' };
    // The new `busqueda` has no `controles`, since this query no longer corresponds to what the
    // filter sheet holds.
    if (await this.listado.actualizarOAvisar(this.pedir(consulta))) this.busqueda = { consulta };
  }

  /**
   * A row stands for one day in one currency, so both are needed to ask for its totals.
   */
  readonly verDia = oneAtATime(async (dia: string, moneda: number) => {
    const { busqueda } = this;
    try {
      // Using the day as both ends narrows the query to it. The remaining filters are kept, or the
      // totals would not match the row. The spread makes a copy, so `busqueda` itself goes on
      // describing the whole list.
      const respuesta = await this.whileShown(
        this.resource.postAcreditacionesTotales({ ...busqueda.consulta, desde: dia, hasta: dia, moneda }),
      );
      // An answer without totals counts as a failure, because the detail screen reads its fields
      // while being built.
      const totales = respuesta?.liquidacionesTotales;
      if (totales) this.navigation.go('banca.plataforma-comercios.AcreditacionesDetalle', { busqueda, totales });
      else this.navigation.go('banca.plataforma-comercios.errorPc');
    } catch (fallo) {
      this.navigation.go('banca.plataforma-comercios.errorPc', { fallo });
    }
  });

  /** If the first request fails, the error screen opens. With a filter it does not: the customer can change the filter here. */
  private async cargar(): Promise<void> {
    // The failure is read from the state of `listado` afterwards, not caught here.
    await this.listado.cargar(this.pedir(this.busqueda.consulta));
    if (this.listado.estado === 'fallido' && !this.busqueda.controles)
      this.navigation.go('banca.plataforma-comercios.errorPc', { fallo: this.listado.fallo });
  }

  private async pedir(consulta: Consulta): Promise<Jornada[]> {
    // A missing level in the answer gives an empty list, not an error. `porDia` then joins the
    // rows: one in pesos and one in dollars for the same day become one `Jornada` with two lines.
    return porDia((await this.resource.getAcreditaciones(consulta))?.acreditaciones?.acreditaciones ?? []);
  }
}
