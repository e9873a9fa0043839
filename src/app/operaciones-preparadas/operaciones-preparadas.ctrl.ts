/*
 * Loads the prepared operations, lets an operator filter, tick and switch views, and passes the
 * ticked ones on to be signed or activated. The constructor picks the first request from the entry
 * parameters; later ones come from the filter, its removal or the activation view. Answers land in
 * `listado`, whose items `bandeja` reads to work out what shows and what may be ticked.
 * `pasos.regreso` follows the kind of request in use, so that the next screen can reopen the same
 * list.
 */
import { Component, inject } from '@angular/core';
import { screenParams } from '../core/navigation/navigation.service';
import { SecurityDirective } from '../core/permissions/security.directive';
import { PopupService } from '../core/popup/popup.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { MensajeComponent } from '../mensajes-pantalla';
import { addDays, today } from '../shared/calendar/dates';
import { collectorContext } from '../shared/collector/collector-context';
import { RangoDiasComponent } from '../shared/calendar/rango-dias.component';
import { EstadoComponent } from '../shared/estado/estado.component';
import { Filtro } from '../shared/filter/filtro';
import { FiltroComponent } from '../shared/filter/filtro.component';
import { DiaPipe } from '../shared/formats/fechas';
import { FormsModule } from '../shared/form/forms.module';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { exigirRespuesta } from '../shared/list/listas';
import { TandasComponent } from '../shared/list/tandas.component';
import { TildeDirective } from '../shared/list/tilde.directive';
import { SelectorComponent } from '../shared/selector/selector.component';
import { Bandeja, MAX_ACTIVABLES, Vista, entraEn } from './bandeja';
import { ESTADOS, FiltroPreparadas, VISTAS, consultaDe, consultas, filtroInicial } from './consultas';
import { esActivable, esFirmable, importe, tieneDetalle } from './operacion';
import { Consulta, OperacionPreparada, OperacionesPreparadasResource } from './operaciones-preparadas.resource';
import { Pasos } from './pasos';

export interface ListadoParams {
  /** True if the home's "Firmar" opens the list. The side menu passes the text "false". */
  verificarFiltro?: boolean | 'false';
  /** The applied filter, when the customer returns from the detail screen. */
  filtro?: FiltroPreparadas;
  /** The view to open. If it is set, the list also has operations with a date far in the future or in the past. */
  filtroEstado?: 'activacion' | 'todas';
}

const SIN_OPERACIONES = 'Usted no posee operaciones preparadas';

/** The operations that were sent for signature. A company's operators view, sign or activate them here. */
@Component({
  imports: [
    DiaPipe,
    EstadoComponent,
    FiltroComponent,
    FormsModule,
    IconComponent,
    ListadoComponent,
    MensajeComponent,
    RangoDiasComponent,
    ScreenComponent,
    SecurityDirective,
    SelectorComponent,
    TandasComponent,
    TildeDirective,
  ],
  templateUrl: './views/operaciones-preparadas.html',
})
export class OperacionesPreparadasCtrl {
  private readonly resource = inject(OperacionesPreparadasResource);
  private readonly popups = inject(PopupService);
  private readonly params = screenParams<'banca.operacionespreparadas.listado'>();
  /**
   * The strict comparison keeps out the text 'false' of the side menu, which is truthy. `Number`
   * accepts true, 1 and '1' alike as the mark of a signer. A filter in the parameters takes
   * precedence.
   */
  private readonly verificar =
    this.params.verificarFiltro === true && !this.params.filtro && Number(inject(UserService).user.operadorFirmante) === 1;

  readonly ESTADOS = ESTADOS;
  readonly VISTAS = VISTAS;
  readonly MAX_ACTIVABLES = MAX_ACTIVABLES;
  readonly esFirmable = esFirmable;
  readonly esActivable = esActivable;
  readonly tieneDetalle = tieneDetalle;
  readonly importe = importe;
  readonly minimo = addDays(today(), -90);
  readonly maximo = addDays(today(), 90);

  readonly listado = new Listado<OperacionPreparada>();
  readonly filtro = new Filtro(this.params.filtro ?? filtroInicial(), filtroInicial);
  /**
   * The fields depend on their order: `bandeja` needs `listado`, and `seleccion` needs `bandeja`.
   * `bandeja` reads the items at each access, so a reload needs no handover.
   */
  readonly bandeja = new Bandeja(this.listado);
  readonly seleccion = this.bandeja.seleccion;
  readonly pasos = new Pasos(this.params);
  vacio = SIN_OPERACIONES;
  /**
   * The selector's text instead of "Todas las operaciones": the filter's status, or "Seleccione" if the customer returns to a
   * filtered list.
   */
  rotulo = '';

  /**
   * `filtroEstado` is tested first, so returning to the activation view ignores a filter that came
   * along. With neither parameter, `quitar` makes the request, and `verificar` decides its range.
   */
  constructor() {
    void collectorContext('operacionesPreparadas');
    const { filtroEstado, filtro } = this.params;
    if (filtroEstado === 'activacion') this.vacio = 'No hay operaciones para activación';
    if (filtroEstado) this.cargar(() => this.pedirPara(filtroEstado), filtroEstado);
    else if (filtro) this.cargar(() => this.pedir(consultaDe(filtro)), 'todas', 'Seleccione');
    else void this.quitar();
  }

  async filtrar(): Promise<void> {
    // A filter that fails ends here, before anything changes: the old list, its ticks, the view
    // and the return parameters still belong together.
    if (!(await this.filtro.filtrar(this.listado, (valores) => this.pedir(consultaDe(valores))))) return;
    const { vigente } = this.filtro;
    const estado = ESTADOS.find(({ value }) => value === vigente.estado);
    this.pasos.regreso = { filtro: vigente };
    this.mostrar(estado ? 'todas' : this.bandeja.vista, estado?.title);
    this.vacio = `${SIN_OPERACIONES}.`;
  }

  async quitar(): Promise<void> {
    // Removing the filter returns to the list with which the screen opened: a signer who came from
    // "Firmar" gets the pending signatures again, not the usual range.
    const consulta = this.verificar ? consultas.firmar() : consultas.habitual();
    // `limpio()` supplies the values to put in force, but the request ignores them and uses
    // `consulta`, whose range may be wider.
    if (!(await this.filtro.filtrar(this.listado, () => this.pedir(consulta), this.filtro.limpio()))) return;
    this.pasos.regreso = { verificarFiltro: this.verificar };
    this.mostrar('todas');
    this.vacio = SIN_OPERACIONES;
  }

  /** To activate operations, the list is reloaded: the usual one lacks those that were signed for a later day. */
  elegir(vista: Vista): void {
    // No reload if a filter is applied, which must stay in force, or if `filtroEstado` is set,
    // since the list then already has the wide range. Changing the view is enough in both cases.
    if (vista !== 'activacion' || this.pasos.regreso.filtro || this.pasos.regreso.filtroEstado) return this.mostrar(vista);
    this.pasos.regreso = { filtroEstado: vista };
    // Uses `pedir` and not `pedirPara`: the other operations stay on the list even if none can be
    // activated, so the other views still have something to show.
    this.cargar(() => this.pedir(consultas.todas()), vista);
  }

  /**
   * Without `rotulo` the text is reset, so the status of an earlier filter does not linger. The
   * ticks are cleared as well.
   */
  mostrar(vista: Vista, rotulo = ''): void {
    this.bandeja.mostrar(vista);
    this.rotulo = rotulo;
  }

  alternar(op: OperacionPreparada): void {
    // False means that the limit was reached and nothing was ticked, which the customer is told;
    // unticking is not limited.
    if (this.bandeja.alternar(op)) return;
    void this.popups.inform('Ya seleccionaste las cinco operaciones que podés activar en simultáneo.', 'Límite de selección');
  }

  activarSeleccionadas(): Promise<void> {
    // Filtering the visible operations gives them in list order: ticks made as 2 and then 1 are
    // passed on as 1, 2. `seleccion.items` would keep the order of the ticks.
    return this.pasos.activarVarias(this.bandeja.visibles.filter((op) => this.seleccion.tiene(op)));
  }

  private cargar(pedir: () => Promise<OperacionPreparada[]>, vista: Vista, rotulo = ''): void {
    // The view is set before the request, so the old ticks are gone by the time the new operations
    // arrive.
    this.mostrar(vista, rotulo);
    void this.listado.cargar(pedir);
  }

  /** Returns an empty list if the requested view has no operations. */
  private async pedirPara(vista: Vista): Promise<OperacionPreparada[]> {
    // If the answer holds operations but none for this view, the empty list makes the screen show
    // the text in `vacio`. Otherwise the whole answer is kept, so that changing the view needs no
    // new request.
    const todas = await this.pedir(consultas.todas());
    return todas.some(entraEn[vista]) ? todas : [];
  }

  private async pedir(consulta: Consulta): Promise<OperacionPreparada[]> {
    // An answer without a body becomes a failure here; otherwise it would pass for a customer
    // without operations.
    return exigirRespuesta(await this.resource.getOpPreparadas(consulta));
  }
}
