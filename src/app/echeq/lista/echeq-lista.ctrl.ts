/*
 * Runs one screen for two lists: the current state name selects `recibidos` or `generados`, which
 * fix the request, the parameter name, the row lines and the actions. Queries pass through
 * `consultar`, which drops the ticks and stores the answer only once the filter reports success.
 * `ejecutar` turns an action into a navigation and sends the list and the filter along, so that
 * they can be restored when the customer returns. Ticks change how the screen behaves: the title
 * counts them, rows stop unfolding, and going back first clears them.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { alreadyReported } from '../../core/http/error-body';
import { codeOf, reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import type { Pair } from '../../core/permissions/permissions';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { BancaInternetComponent } from '../../shared/banca-internet/banca-internet.component';
import { RangoDiasComponent } from '../../shared/calendar/rango-dias.component';
import { Filtro } from '../../shared/filter/filtro';
import { FiltroComponent } from '../../shared/filter/filtro.component';
import { FormsModule } from '../../shared/form/forms.module';
import { IdentificadorComponent } from '../../shared/identificador/identificador.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { exigirRespuesta } from '../../shared/list/listas';
import { Seleccion } from '../../shared/list/seleccion';
import { TandasComponent } from '../../shared/list/tandas.component';
import { TildeDirective } from '../../shared/list/tilde.directive';
import { NO_A_LA_ORDEN, centavosDe } from '../cheque';
import { EcheqUtil } from '../echeq-util';
import { Consulta, EcheqResource, EstadoEcheq, ListaCheques } from '../echeq.resource';
import { EcheqService } from '../echeq.service';
import { RECIBIDOS } from '../operacion';
import { Accion, accionesDelEmisor, accionesDelTenedor, accionesPara } from './acciones';
import { CuentasEmisorasComponent } from './cuentas-emisoras.component';
import { EcheqEstadoComponent } from './echeq-estado.component';
import { FilaComponent } from './fila.component';
import { ChequeListado, lineasDeGenerado, lineasDeRecibido } from './filas';
import { FiltroCheques, consultaDe, faltaEn, filtroInicial, ultimoMes } from './filtro-cheques';

const { genericoExtendido } = CONST_CORE.mensajeError;
const SIN_IMPORTE = 'No se pudo leer el importe del cheque. Vuelva a consultar el listado e intente nuevamente.';
const msgNoALaOrden =
  'No es posible endosar este echeq "No a la Orden" a un beneficiario que no corresponda a una Entidad Financiera o para ser negociado en el Mercado de Valores';

/**
 * `as const` keeps `pedir` and `param` as literal types, so they can index the resource and the
 * screen parameters with type checking.
 */
const recibidos = {
  titulo: 'Cheques Electrónicos Recibidos',
  vacio: 'No se encontraron cheques electrónicos con el estado seleccionado',
  pedir: 'getChequesRecibidos',
  param: 'chequesRecibidos',
  lineas: lineasDeRecibido,
  acciones: accionesDelTenedor,
} as const;

const generados = {
  titulo: 'Cheques Electrónicos Generados',
  vacio: `${recibidos.vacio}.`,
  pedir: 'getChequesGenerados',
  param: 'chequesGenerados',
  lineas: lineasDeGenerado,
  acciones: accionesDelEmisor,
} as const;

/** The received or the issued eCheqs, one state at a time. The actions of `acciones.ts` start here. */
@Component({
  imports: [
    BancaInternetComponent,
    CuentasEmisorasComponent,
    EcheqEstadoComponent,
    FilaComponent,
    FiltroComponent,
    FormsModule,
    IconComponent,
    IdentificadorComponent,
    ListadoComponent,
    NgTemplateOutlet,
    RangoDiasComponent,
    ScreenComponent,
    SecurityDirective,
    TandasComponent,
    TildeDirective,
  ],
  templateUrl: '../views/echeq-lista.html',
  styleUrl: '../views/echeq-lista.css',
})
export class EcheqListaCtrl {
  private readonly resource = inject(EcheqResource);
  private readonly util = inject(EcheqUtil);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly params = screenParams<typeof RECIBIDOS>();

  /**
   * Must stay above the fields that follow, as their initializers depend on it directly or through
   * `lista`.
   */
  readonly esRecibidos = this.navigation.current === RECIBIDOS;
  readonly lista = this.esRecibidos ? recibidos : generados;
  /**
   * Starts with the cheques handed back by another screen, if there are any.
   */
  readonly listado = new Listado<ChequeListado>(this.params[this.lista.param]);
  readonly seleccion = new Seleccion<ChequeListado>();
  readonly filtro = new Filtro(this.params.filtro ?? filtroInicial(this.params.filterState), ({ filterState }) =>
    filtroInicial(filterState),
  );
  readonly estados = new Listado<EstadoEcheq>();
  /**
   * Last successful answer, kept for its `msgNoAptoEndoso`; undefined while the list comes from
   * the parameters.
   */
  respuesta?: ListaCheques;

  constructor() {
    const service = inject(EcheqService);
    // The states are loaded in any case, since the field needs them even when no cheques are
    // requested.
    void this.estados.cargar(() => service.getEstados());
    const { filterState, [this.lista.param]: cheques } = this.params;
    // Always request active received cheques again: `msgNoAptoEndoso` comes only with the answer, which isn't passed back.
    if (!filterState || (cheques && !(this.esRecibidos && filterState === 'ACTIVO'))) return;
    // Asks by state alone, whereas `setEstado` builds its query with `ultimoMes`.
    void this.consultar(filtroInicial(filterState), { codigoEstado: filterState });
  }

  get titulo(): string {
    const { length } = this.seleccion.items;
    return length ? `${length}  ${length > 1 ? 'cheques seleccionados' : 'cheque seleccionado'}` : this.lista.titulo;
  }

  /** Several cheques can be ticked only to deposit them. Meanwhile the list hides those that can't be deposited. */
  private get juntaDepositos(): boolean {
    // The first ticked cheque decides, so the mode starts with the first tick and ends when the
    // last one goes.
    return this.esRecibidos && !!this.seleccion.items[0]?.aptoDeposito;
  }

  get visibles(): ChequeListado[] {
    return this.juntaDepositos ? this.listado.items.filter(({ aptoDeposito }) => aptoDeposito) : this.listado.items;
  }

  puedeTildar(cheque: ChequeListado): boolean {
    // With nothing ticked, the cheque stands in for the first one and is compared with itself, so
    // the currency test passes.
    const [primero = cheque] = this.seleccion.items;
    // Received cheques ticked together must share one currency, since they may be deposited
    // together. `String` makes 2 and '2' equal.
    return !!cheque.accionesHabilitadas && (!this.esRecibidos || String(cheque.moneda) === String(primero.moneda));
  }

  setCheckbox(cheque: ChequeListado): void {
    if (!this.puedeTildar(cheque)) return;
    // Outside the deposit mode at most one tick remains. With A ticked, a click on B drops A and
    // then ticks B; a click on A keeps it here, so that the next line can untick it.
    if (!this.juntaDepositos) this.seleccion.conservar((tildado) => tildado === cheque);
    this.seleccion.alternar(cheque);
  }

  alternarFila(cheque: ChequeListado): void {
    // While cheques are ticked, rows don't unfold.
    if (!this.seleccion.items.length) cheque.mostrarAcciones = !cheque.mostrarAcciones;
  }

  readonly goToBackOrResetSelection = (): void => {
    if (this.seleccion.items.length) this.seleccion.vaciar();
    else this.navigation.go('banca.echeq.menuConsultaEcheq');
  };

  /** Shows all cheques of the last month in this state, and drops the other filters. */
  setEstado(filterState: string): Promise<void> {
    return this.consultar(filtroInicial(filterState), ultimoMes(filterState));
  }

  quitarFiltro(): void {
    // Takes the state from the filter in force, not from the copy being edited. Without a state
    // there is nothing to request, so the panel just closes.
    const { filterState } = this.filtro.vigente;
    if (filterState) void this.setEstado(filterState);
    else this.filtro.abierto = false;
  }

  ejecutarFiltroDeListado(): void {
    // Checks and sends the edited copy. If something is missing, the customer is told and no
    // request goes out.
    const filtro = this.filtro.copia;
    const falta = faltaEn(filtro);
    void (falta ? this.popups.inform(falta) : this.consultar(filtro, consultaDe(filtro)));
  }

  accionesPara(cheques: readonly ChequeListado[]): Accion[] {
    return accionesPara(this.lista.acciones, cheques);
  }

  paresDe({ funcion }: Accion): Pair[] {
    return [`consultaGestionECheq/${funcion}`];
  }

  /**
   * Expects at least one cheque. The checks come before any navigation, so a blocked action leaves
   * list and ticks as they were.
   */
  ejecutar({ state, tipo, conVarios }: Accion, cheques: readonly ChequeListado[]): void {
    const [cheque] = cheques;
    // One unreadable amount among the ticked cheques blocks the action for all of them.
    const ilegible = cheques.some((cheque) => Number.isNaN(centavosDe(cheque)));
    // The unreadable amount takes precedence; endorsement has its own checks, and other actions
    // yield false here and go on.
    const impedimento = ilegible ? SIN_IMPORTE : state === 'banca.echeq.endosar' && this.impedimentoDeEndoso(cheque);
    if (impedimento) return void this.popups.inform(impedimento);
    // The computed key returns the items under the name that the constructor reads later,
    // `chequesRecibidos` or `chequesGenerados`.
    const lista = { filterState: cheque.estado?.descripcion, filtro: this.filtro.vigente, [this.lista.param]: this.listado.items };
    // Several cheques travel as an array, and to another screen. Otherwise the first one goes as a
    // shallow copy, so fields that the next screen sets on it don't change the row in the list.
    if (cheques.length > 1 && typeof conVarios === 'object') this.navigation.go(conVarios.state, { ...lista, cheque: cheques });
    else this.navigation.go(state, { ...lista, cheque: { ...cheque }, tipo });
  }

  private impedimentoDeEndoso({ aptoEndoso, chequeCaracter }: ChequeListado): string | false {
    // `||` also replaces an empty message with the generic one.
    if (!aptoEndoso) return this.respuesta?.msgNoAptoEndoso || genericoExtendido;
    // Gives false for a cheque that may be endorsed, which `ejecutar` takes as no impediment.
    return chequeCaracter === NO_A_LA_ORDEN && msgNoALaOrden;
  }

  private async consultar(filtro: FiltroCheques, consulta: Consulta): Promise<void> {
    // Filled from inside `pedir`, because the filter receives just the cheques while the message
    // for endorsements is in the full answer.
    let respuesta: ListaCheques | undefined;
    const pedir = async () => (respuesta = exigirRespuesta(await this.resource[this.lista.pedir](consulta))).cheques;
    // If the filter doesn't report success, the earlier answer and the ticks stay.
    if (!(await this.filtro.filtrar(this.listado, pedir, filtro, (fallo) => this.avisar(fallo)))) return;
    // The ticks refer to rows of the previous list, so they must not outlive it.
    this.seleccion.vaciar();
    this.respuesta = respuesta;
  }

  /**
   * On the issued list, a failure with the generic code that hasn't been reported yet appears as a
   * notice with its own reason, or the generic text if it has none. Everything else goes to the
   * usual error display.
   */
  private avisar(fallo: unknown): void {
    const deNegocio = codeOf(fallo) === CONST_CORE.codigosError.generico;
    if (this.esRecibidos || !deNegocio || alreadyReported(fallo)) return this.util.showError(fallo);
    void this.popups.getAlert(reasonOf(fallo) ?? genericoExtendido, 'Aviso', [{ text: 'OK' }]);
  }
}
