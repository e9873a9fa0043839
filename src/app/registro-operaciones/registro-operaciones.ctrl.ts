/*
 * Shows the operation log: it loads the last three days at first, then whatever the filter sheet
 * asks for, and opens an operation's details. Every load of the log goes through `cargar`, which
 * joins the filter, the list and the request, and differs only in the function that builds the
 * query. Sorting works on the loaded rows without a new request. The kinds of operation for the
 * sheet have a list of their own, so their loading is separate from that of the log.
 */
import { Component, inject } from '@angular/core';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { FormsModule } from '../shared/form/forms.module';
import { TandasComponent } from '../shared/list/tandas.component';
import { ImporteDirective } from '../shared/monto/importe.directive';
import { errorBody } from '../core/http/error-body';
import { refusal } from '../core/http/outcome';
import { ModalComponent } from '../core/modal/modal.component';
import { toCents } from '../core/money';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { DatosOperacionComponent, DetalleOperacion, OperacionesPreparadasResource } from '../operaciones-preparadas';
import { OperacionesResource } from '../segundo-factor';
import { addDays, today } from '../shared/calendar/dates';
import { collectorContext } from '../shared/collector/collector-context';
import { RangoDiasComponent } from '../shared/calendar/rango-dias.component';
import { Filtro } from '../shared/filter/filtro';
import { FiltroComponent } from '../shared/filter/filtro.component';
import { alfabetico } from '../shared/list/alfabetico';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { listaDe, exigirRespuesta } from '../shared/list/listas';
import { Opcion, SelectorComponent } from '../shared/selector/selector.component';
import { ESTADOS, FiltroRegistro, consultaDe, errorDeMontos, estaCompleto, ultimosTresDias } from './filtro-registro';
import { ConsultaRegistro, Registro, RegistroOperacionResource } from './registro-operaciones.resource';
import { RegistroComponent } from './registro.component';

/** The operation log's answers have the reason for a refusal in `mensajeError`. */
const mensajeErrorDe = (fallo: unknown) => errorBody(fallo)['mensajeError'] as string | undefined;

/** The customer's past operations, with a search, sorting by amount, and details. */
@Component({
  imports: [
    DatosOperacionComponent,
    FiltroComponent,
    FormsModule,
    IconComponent,
    ImporteDirective,
    ListadoComponent,
    ModalComponent,
    NumberValidationDirective,
    RangoDiasComponent,
    RegistroComponent,
    ScreenComponent,
    SelectorComponent,
    TandasComponent,
  ],
  templateUrl: './views/registro-operaciones.html',
})
export class RegistroOperacionCtrl {
  private readonly resource = inject(RegistroOperacionResource);
  private readonly operaciones = inject(OperacionesResource);
  private readonly preparadas = inject(OperacionesPreparadasResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  readonly ESTADOS = ESTADOS;
  readonly estaCompleto = estaCompleto;
  /** The bank lists at most `tope` operations, and none before `minimo`. */
  readonly tope = inject(UserService).user.tipo === 'empresa' ? 180 : 120;
  readonly hoy = today();
  /**
   * Both days are set once, when the screen is created. If `hoy` is 2026-04-01, `minimo` is
   * 2026-01-01.
   */
  readonly minimo = addDays(this.hoy, -90);

  readonly listado = new Listado<Registro>();
  readonly tipos = new Listado<Opcion<string>>();
  readonly filtro = new Filtro<FiltroRegistro>({});
  /** The operation number of the removed filter. The filter sheet offers it again. */
  numeroQuitado: FiltroRegistro['idOperacion'];
  /**
   * The direction of the last sort. `ordenar` flips it before sorting, so the first use puts the
   * smallest amount on top.
   */
  ascendente = false;
  detalle: DetalleOperacion = {};
  detalleAbierto = false;

  constructor() {
    void collectorContext('modelosOrdenesFrecuentes');
    this.reiniciar();
  }

  /**
   * Derived from the list's failure at each read, so there is no second copy to keep in step.
   */
  get mensajeError(): string | undefined {
    return mensajeErrorDe(this.listado.fallo);
  }

  /**
   * The amounts are checked in the draft, before any request. With an error the customer gets a
   * popup and the list stays as it is.
   */
  filtrar(): void {
    const error = errorDeMontos(this.filtro.copia);
    if (error) void this.popups.inform(error, 'Montos');
    else this.cargar(consultaDe);
  }

  quitar(): void {
    // Has to be read before `reiniciar`, which loads with an empty filter.
    this.numeroQuitado = this.filtro.copia.idOperacion;
    this.reiniciar();
  }

  private reiniciar(): void {
    this.cargar(ultimosTresDias, {});
    if (!this.tipos.items.length) void this.tipos.cargar(() => this.pedirTipos());
  }

  /** Sorts by amount, each time in the other direction. An unreadable amount is always last. */
  ordenar(): void {
    this.ascendente = !this.ascendente;
    // Gives the sort key in cents: '999,99' is 99999 when ascending and -99999 when descending. An
    // unreadable amount gets the largest key without a change of sign, which keeps it last both
    // ways. A NaN in the comparison would leave the order undefined.
    const lugar = ({ importeTotal }: Registro) => {
      const cents = toCents(importeTotal);
      return Number.isNaN(cents) ? Number.MAX_SAFE_INTEGER : this.ascendente ? cents : -cents;
    };
    // Sorts the list's own array in place. The sort is stable, so equal amounts keep the order
    // they had.
    this.listado.items.sort((a, b) => lugar(a) - lugar(b));
  }

  readonly verDetalle = oneAtATime(async ({ idOperacion, idTipoOperacion }: Registro) => {
    try {
      const detalle = await this.whileShown(this.preparadas.getDetalle({ idOperacion, tipoOperacion: idTipoOperacion }));
      // An answer without an operation is treated like a failed request: it goes to the `catch`
      // below, and the details stay closed.
      if (!detalle?.operacion) throw refusal(detalle);
      // The details are set before the flag, so what opens is this operation and not the previous
      // one.
      this.detalle = detalle;
      this.detalleAbierto = true;
    } catch (fallo) {
      void this.popups.failure(fallo);
    }
  });

  /**
   * `consulta` turns the values that `filtrar` hands over into the bank's query. Without
   * `valores`, the choice of values is left to `filtrar`. A failure is announced with the bank's
   * own reason, if it gave one.
   */
  private cargar(consulta: (valores: FiltroRegistro) => ConsultaRegistro, valores?: FiltroRegistro): void {
    const avisar = (fallo: unknown) => this.popups.failure(fallo, mensajeErrorDe(fallo));
    void this.filtro.filtrar(this.listado, (pedidos) => this.pedir(consulta(pedidos)), valores, avisar);
  }

  private async pedir(consulta: ConsultaRegistro): Promise<Registro[] | undefined> {
    return exigirRespuesta(await this.resource.getRegistros(consulta)).operaciones;
  }

  private async pedirTipos(): Promise<Opcion<string>[]> {
    const tipos = listaDe(await this.operaciones.getAll())
      .filter(({ descripcion }) => descripcion)
      .map(({ codigoComponente, descripcion }) => ({ value: codigoComponente, title: descripcion }));
    return alfabetico([...tipos, { value: '', title: 'Todos' }], ({ title }) => title);
  }
}
