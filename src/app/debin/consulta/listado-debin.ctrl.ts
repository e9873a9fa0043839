/*
 * Lists DEBINs in two tabs, requested and received, with a filter by period, status and account.
 * The selected tab supplies the side and the status options, the filter supplies the criteria, and
 * `pedir` combines both into requests. The first load and every filter change go through `pedir`.
 * The filter is saved when a DEBIN is opened and taken up again when the list is next created.
 */
import { Component, inject } from '@angular/core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { collectorContext } from '../../shared/collector/collector-context';
import { EstadoComponent } from '../../shared/estado/estado.component';
import { Filtro } from '../../shared/filter/filtro';
import { FiltroComponent } from '../../shared/filter/filtro.component';
import { conCentavos } from '../../shared/formats/importes';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { exigirRespuesta } from '../../shared/list/listas';
import { TandasComponent } from '../../shared/list/tandas.component';
import { TabsComponent } from '../../shared/tabs/tabs.component';
import type { CuentaDebin, Debin, Lado } from '../debin.model';
import { Consulta, DebinResource } from '../debin.resource';
import { DebinService } from '../debin.service';
import { CamposFiltroComponent } from '../filtro/campos-filtro.component';
import { CriterioComponent } from '../filtro/criterio.component';
import { Criterio, EstadoFiltro, PRIMER_DIA, consultarPor, ultimosDias } from '../filtro/criterio';
import { DisponiblePipe } from '../formatos';

/**
 * The statuses that have an option of their own; "OTROS" is defined as whatever is not in this
 * list, so a new option must be added here too.
 */
const conocido = (estado: string) => ['INICIADO', 'ACREDITADO', 'VENCIDO'].includes(estado);

/**
 * Builds a tab. The two tabs differ in side, title and the word for a credited DEBIN: "Pagado"
 * gives the option title "Pagados", while `elegido` stays "Acreditados" and the value sent stays
 * "ACREDITADO". For "OTROS", `deja` tests the status of a row: "VENCIDO" is dropped, an unlisted
 * status is kept.
 */
const pestana = (lado: Lado, texto: string, acreditado: string) => ({
  lado,
  texto,
  textos: new Map([
    ['INICIADO', 'Pendiente'],
    ['ACREDITADO', acreditado],
    ['VENCIDO', 'Vencido'],
  ]),
  estados: [
    { value: 'TODOS', title: 'Todos' },
    { value: 'INICIADO', title: 'Pendientes', enviado: 'INICIADO' },
    { value: 'ACREDITADO', title: `${acreditado}s`, elegido: 'Acreditados', enviado: 'ACREDITADO' },
    { value: 'VENCIDO', title: 'Vencidos', enviado: 'VENCIDO' },
    { value: 'OTROS', title: 'Otros', enviado: '', deja: (estado) => !conocido(estado) },
  ] satisfies EstadoFiltro[],
});

/**
 * A function rather than a constant, so the seven days are worked out afresh each time the initial
 * filter is needed.
 */
const inicial = (): Criterio => ({ ...ultimosDias(7), estado: 'TODOS' });

const solicitados = pestana('V', 'Pagos solicitados', 'Acreditado');
const recibidos = pestana('C', 'Cobros recibidos', 'Pagado');

/** The requested or received DEBINs, by status. With `aceptacion`, only received ones that wait for an answer. */
@Component({
  imports: [
    CamposFiltroComponent,
    CriterioComponent,
    DisponiblePipe,
    EstadoComponent,
    FiltroComponent,
    IconComponent,
    InformacionComponent,
    ListadoComponent,
    ScreenComponent,
    SecurityDirective,
    TabsComponent,
    TandasComponent,
  ],
  templateUrl: './views/listado-debin.html',
  styles: `
    /* Only for persons: the theme colour of companies is the green that means received money. */
    :host-context(.banca-persona) .registro-importe {
      color: var(--tema);
    }
  `,
})
export class ListadoDebinCtrl {
  private readonly resource = inject(DebinResource);
  private readonly debin = inject(DebinService);
  private readonly navigation = inject(NavigationService);
  private readonly params = screenParams<'banca.consultaPorEstados'>();
  readonly aceptacion = this.params.aceptacion;
  readonly primerDia = PRIMER_DIA;
  readonly conCentavos = conCentavos;

  readonly pestanas = [solicitados, recibidos];
  /**
   * The acceptance list starts on the received tab whatever the parameters say. Otherwise only
   * "Pendientes" selects it, and a missing value opens the requested tab.
   */
  pestana = this.aceptacion || this.params.listadoTabSelected === 'Pendientes' ? recibidos : solicitados;
  /**
   * Uses the filter stored by `verDebin` if there is one. `inicial` is also passed as a function,
   * so the filter can produce the starting values again.
   */
  readonly filtro = new Filtro(this.debin.tomarFiltros('debines') ?? inicial(), inicial);
  readonly debines = new Listado<Debin>();
  readonly cuentas = new Listado<CuentaDebin>(() => this.debin.cargarCuentasAdheridas());

  constructor() {
    void collectorContext(this.aceptacion ? 'aceptarDebin' : 'consDebin');
    // Concepts are requested only if the service holds none. The list does not wait for them, and
    // their failure does not stop it.
    if (!this.debin.hayConceptos()) this.debin.cargarConceptosDebin().catch(keepFromAlert);
    this.consultar();
  }

  consultar(): void {
    // Reads the filter inside the callback, so a repeated load uses the criteria in force at that
    // moment.
    void this.debines.cargar(() => this.pedir(this.filtro.vigente));
  }

  filtrar(criterio: Criterio): void {
    void this.filtro.filtrar(this.debines, (valores) => this.pedir(valores), criterio);
  }

  verDebin(debin: Debin): void {
    // Must come before the navigation: the constructor of the next list reads these values.
    this.debin.saveFiltros({ debines: this.filtro.vigente });
    // The acceptance route gets no side, while the other one passes the tab's side so that the
    // detail screen can lead back to the same tab.
    if (this.aceptacion) this.navigation.go('banca.solicitudRecibidaDesdeAceptacion', { debin });
    else this.navigation.go('banca.debinSolicitudRecibida', { debin, estadoPrevio: this.pestana.lado });
  }

  /** The acceptance list always requests "INICIADO". This is not stored in the filter, because the other list may reuse the filter. */
  private pedir(criterio: Criterio): Promise<Debin[]> {
    // Read once per call, so all requests of one query use the same tab even if the customer
    // switches meanwhile.
    const { lado: tipoSujeto, estados } = this.pestana;
    // Sends one request for the part of the query that `consultarPor` hands over. `tipo` and
    // `idCuenta` follow the spread, so the query cannot override them; without a selected account
    // `idCuenta` is undefined.
    const pedir = async (consulta: Consulta) =>
      exigirRespuesta(await this.resource.listarDebin({ tipoSujeto, ...consulta, tipo: 'Todos', idCuenta: criterio.cuenta?.id })).debin;
    return consultarPor(this.aceptacion ? { ...criterio, estado: 'INICIADO' } : criterio, estados, pedir);
  }
}
