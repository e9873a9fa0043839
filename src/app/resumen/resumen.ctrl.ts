import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { collectorContext } from '../shared/collector/collector-context';
import { cuentaHablada } from '../shared/cuenta/cuenta-texto.component';
import { CuentaPropia, CuentasPropiasService } from '../shared/cuenta/cuentas-propias.service';
import { DatepickeryearmonthComponent } from '../shared/month-range/datepickeryearmonth.component';
import { borrarMes, rangoInicial } from '../shared/month-range/rango-meses';
import { Opcion, SelectorComponent } from '../shared/selector/selector.component';
import { FiltroResumen, tarjetas } from './filtro-resumen';

/** Chooses whose statements to list, and of which months. */
@Component({
  selector: 'resumen-filtro',
  imports: [DatepickeryearmonthComponent, ScreenComponent, SelectorComponent],
  templateUrl: './views/resumen.html',
  styleUrl: './views/resumen.css',
})
export class ResumenCtrl {
  private readonly propias = inject(CuentasPropiasService);
  readonly navigation = inject(NavigationService);

  readonly tipos = (['Cuentas', 'Tarjetas'] as const).map((tipo) => ({ value: tipo, title: tipo }));
  readonly tarjetas = tarjetas.map((tarjeta) => ({ value: tarjeta, title: tarjeta.descripcion }));
  readonly data = screenParams<'banca.resumen.inicio'>().data ?? this.nuevoFiltro();

  constructor() {
    void collectorContext('ResumenElectronico');
  }

  get cuentas(): Opcion<CuentaPropia>[] {
    return this.data.cuentas
      .filter((cuenta) => cuenta.opera)
      .map((cuenta) => ({
        value: cuenta,
        title: [cuenta.descripcionCorta, cuenta.cuentaFormateada].join(' '),
        desc: cuentaHablada(cuenta),
      }));
  }

  get completo(): boolean {
    const { cuenta, tarjeta, monthYear, monthYearHasta } = this.data;
    return !!((cuenta ?? tarjeta) && monthYear && monthYearHasta);
  }

  setTipo(tipo: FiltroResumen['tipoResumen']): void {
    const { data } = this;
    if (data.tipoResumen && data.tipoResumen !== tipo) {
      data.cuenta = data.tarjeta = undefined;
      borrarMes(data, '');
      borrarMes(data, 'Hasta');
    }
    data.tipoResumen = tipo;
  }

  private nuevoFiltro(): FiltroResumen {
    const data: FiltroResumen = { ...rangoInicial(), cuentas: [] };
    void this.propias.getAll('buzonElectronico').then((cuentas) => (data.cuentas = cuentas));
    return data;
  }
}
