/*
 * Collects the account, dates and state for a search of digitized cheques, runs it and passes the
 * deposits found to the results screen. The catalogue of states is requested when the screen is
 * created and supplies both the options and the default state. A search can't run without a state,
 * so consultar() loads the catalogue again if none is available.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../../core/navigation/navigation.service';
import { oneAtATime } from '../../../core/one-at-a-time';
import { PopupService } from '../../../core/popup/popup.service';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { whileShown } from '../../../core/while-shown';
import { addDays, today } from '../../../shared/calendar/dates';
import { CuentaComponent } from '../../../shared/cuenta/cuenta.component';
import type { CuentaPropia } from '../../../shared/cuenta/cuentas-propias.service';
import { DateFieldComponent } from '../../../shared/calendar/date-field.component';
import { FormsModule } from '../../../shared/form/forms.module';
import { Listado } from '../../../shared/list/listado';
import { leerLista } from '../../../shared/list/listas';
import { Opcion, SelectorComponent } from '../../../shared/selector/selector.component';
import { frase } from '../../../shared/textos';
import { ChequesResource, EstadoGUV } from '../../cheques.resource';
import { OperadorService } from '../operador.service';

@Component({
  imports: [CuentaComponent, DateFieldComponent, FormsModule, ScreenComponent, SelectorComponent],
  templateUrl: './views/filtro.html',
})
export class FiltroChequesDigitalesCtrl {
  private readonly resource = inject(ChequesResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly catalogo = new Listado<EstadoGUV>();
  private readonly navigation = inject(NavigationService);

  readonly cuentas = new Listado(inject(OperadorService).cuentas);
  readonly hoy = today();
  readonly sinEstados = 'No se encontraron estados.';
  cuenta?: CuentaPropia;
  /**
   * With today on the 10th, the range starts on the 6th: five days, counting both ends.
   */
  desde = addDays(this.hoy, -4);
  hasta = this.hoy;
  /** The chosen state. Without one, the last state of the catalogue is used. */
  elegido?: string;

  constructor() {
    void this.cargarEstados();
  }

  /**
   * An empty catalogue and no choice give undefined, which consultar() takes as the sign that it
   * can't search yet.
   */
  get estadoCheque(): string | undefined {
    return this.elegido ?? this.catalogo.items.at(-1)?.businessID;
  }

  /**
   * desc is filled only for states that have a kind; it puts the description and the kind into one
   * sentence.
   */
  get estados(): Opcion<string>[] {
    return this.catalogo.items.map(({ businessID, descripcion, ayuda, tipo }) => ({
      value: businessID,
      title: descripcion,
      detalle: ayuda,
      desc: tipo && frase`${descripcion}. Tipo de estado: ${tipo}`,
    }));
  }

  readonly consultar = oneAtATime(async () => {
    // Gives a failed first load another chance each time the user searches.
    if (!this.estadoCheque) await this.cargarEstados();
    // estadoCheque is a getter and must be read after the wait; a value read earlier would miss
    // the states that were just loaded.
    const { catalogo, estadoCheque } = this;
    if (!estadoCheque) return void this.popups.inform(catalogo.motivo ?? catalogo.aviso(this.sinEstados));
    // An account must be chosen before this runs. Its id is sent as text.
    const filtro = { fechaDesde: this.desde, fechaHasta: this.hasta, idCuenta: String(this.cuenta!.id), estadoCheque };
    const depositos = leerLista(this.resource.getDepositosGUV(filtro).then((respuesta) => respuesta?.chequeMovilDepositosDTO));
    this.navigation.go('banca.cheques.filtered', { data: await this.whileShown(depositos) });
  });

  private cargarEstados(): Promise<void> {
    // States without an id are dropped, because the id is what the search sends. If one stayed in
    // last place, the default state would be undefined.
    return this.catalogo.cargar(async () => (await this.resource.getEstadosGUV())?.estadosGUV?.filter(({ businessID }) => businessID));
  }
}
