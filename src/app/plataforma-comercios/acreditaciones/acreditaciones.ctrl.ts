import { Component, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { ModalComponent } from '../../core/modal/modal.component';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { collectorContext } from '../../shared/collector/collector-context';
import { DiaPipe } from '../../shared/filters/fechas';
import { HelpComponent } from '../../shared/help/help.component';
import { Listado } from '../../shared/list/listado';
import { PlataformaComerciosResource } from '../plataforma-comercios.resource';
import { Busqueda, Jornada, porDia, ultimaSemana } from './consulta';
import { DescargaComponent } from './descarga.component';
import { FiltroAcreditacionesComponent } from './filtro.component';
import { ImporteComponent } from './importes.component';

const VISTAS_DE_NOVEDADES = 3;

/** What was credited, by day and currency. */
@Component({
  selector: 'acreditaciones-view',
  imports: [
    DescargaComponent,
    DiaPipe,
    FiltroAcreditacionesComponent,
    HelpComponent,
    IconComponent,
    ImporteComponent,
    ModalComponent,
    ScreenComponent,
  ],
  templateUrl: './views/acreditaciones.html',
  styles:
    '.fila-titulo > span { margin-left: auto } .lista > h3 { padding: 8px var(--espacio); background: var(--fondo) } ol { margin: 0; padding-left: 20px }',
})
export class AcreditacionesCtrl {
  private readonly resource = inject(PlataformaComerciosResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();

  readonly listado = new Listado<Jornada>();
  busqueda = screenParams<'banca.plataforma-comercios.acreditaciones'>().busqueda ?? { consulta: ultimaSemana() };
  novedades: boolean;

  constructor() {
    const { plainStorage } = inject(Platform);
    const vistas = parseInt(String(plainStorage.get('modalCount'))) || 0;
    this.novedades = vistas < VISTAS_DE_NOVEDADES;
    if (this.novedades) plainStorage.set('modalCount', vistas + 1);
    void collectorContext('consultaAcreditaciones');
    void this.buscar(this.busqueda);
  }

  async buscar(busqueda: Busqueda): Promise<void> {
    this.busqueda = busqueda;
    await this.listado.cargar(
      this.resource.getAcreditaciones(busqueda.consulta).then((r) => porDia(r?.acreditaciones?.acreditaciones ?? [])),
    );
    const { estado, motivo } = this.listado;
    if (estado === 'fallido') this.navigation.go('banca.plataforma-comercios.errorPc', { motivo });
  }

  verMas(): void {
    void this.buscar({ consulta: { ...this.busqueda.consulta, flag: '3' } });
  }

  readonly verDia = oneAtATime(async (dia: string, moneda: number) => {
    const { busqueda } = this;
    try {
      const respuesta = await this.whileShown(
        this.resource.postAcreditacionesTotales({ ...busqueda.consulta, desde: dia, hasta: dia, moneda }),
      );
      this.navigation.go('banca.plataforma-comercios.AcreditacionesDetalle', { busqueda, totales: respuesta?.liquidacionesTotales ?? {} });
    } catch (failure) {
      this.navigation.go('banca.plataforma-comercios.errorPc', { motivo: reasonOf(failure) });
    }
  });
}
