/*
 * Collects the account or card and the months that the statement list needs. Everything chosen is
 * kept in the one object `data`: the customer's earlier one if the list screen sent it back, else
 * a new one with the initial months and an account list that has its own loader.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { collectorContext } from '../shared/collector/collector-context';
import { cuentaHablada } from '../shared/cuenta/cuenta-texto.component';
import { CuentaPropia, CuentasPropiasService } from '../shared/cuenta/cuentas-propias.service';
import { FormsModule } from '../shared/form/forms.module';
import { Listado } from '../shared/list/listado';
import { DatepickeryearmonthComponent } from '../shared/month-range/datepickeryearmonth.component';
import { rangoInicial } from '../shared/month-range/rango-meses';
import { Opcion, SelectorComponent } from '../shared/selector/selector.component';
import { FiltroResumen, tarjetas } from './filtro-resumen';

/** Asks for the account or card, and for the months of its statements. */
@Component({
  imports: [DatepickeryearmonthComponent, FormsModule, ScreenComponent, SelectorComponent],
  templateUrl: './views/resumen.html',
  styleUrl: './views/resumen.css',
})
export class ResumenCtrl {
  private readonly propias = inject(CuentasPropiasService);
  readonly navigation = inject(NavigationService);

  readonly tipos = (['Cuentas', 'Tarjetas'] as const).map((tipo) => ({ value: tipo, title: tipo }));
  /**
   * The values are the shared card objects themselves, so a card in returned `data` is still one
   * of these options.
   */
  readonly tarjetas = tarjetas.map((tarjeta) => ({ value: tarjeta, title: tarjeta.descripcion }));
  readonly data: FiltroResumen = screenParams<'banca.resumen.inicio'>().data ?? {
    ...rangoInicial(),
    cuentas: new Listado(() => this.propias.getCuentas('buzonElectronico')),
  };

  constructor() {
    void collectorContext('ResumenElectronico');
  }

  /**
   * Leaves out accounts without `opera`. The options are built anew at each read, but their values
   * are the loaded account objects, so a chosen account stays recognisable.
   */
  get cuentas(): Opcion<CuentaPropia>[] {
    return this.data.cuentas.items
      .filter((cuenta) => cuenta.opera)
      .map((cuenta) => ({
        value: cuenta,
        title: [cuenta.descripcionCorta, cuenta.cuentaFormateada].join(' '),
        desc: cuentaHablada(cuenta),
      }));
  }

  elegirTipo(tipo: FiltroResumen['tipoResumen']): void {
    const { data } = this;
    // The first choice of a type keeps the initial months, and choosing the same type again keeps
    // everything. A change clears both account and card, because a card left behind would give
    // `consultaDe` its `codTipo` together with an account's number.
    if (data.tipoResumen && data.tipoResumen !== tipo) {
      data.cuenta = data.tarjeta = data.desde = data.hasta = undefined;
    }
    data.tipoResumen = tipo;
  }
}
