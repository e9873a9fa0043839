/*
 * Lists the customer's certificates for a chosen state and lets the customer filter them and act
 * on them. A state picked above the list, the button of the filter sheet and the removal of the
 * filter arrive at setEstado, ejecutarFiltro and quitar. These all request through consultar,
 * which converts the filter into the bank's query and fills cedips. Afterwards it brings visto and
 * hayMas into line with the result. The filter in force is vigente, and copia is the one being
 * edited.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { addDays, today } from '../../shared/calendar/dates';
import { collectorContext } from '../../shared/collector/collector-context';
import { RangoDias, RangoDiasComponent } from '../../shared/calendar/rango-dias.component';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { Filtro } from '../../shared/filter/filtro';
import { FiltroComponent } from '../../shared/filter/filtro.component';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { itemsDe } from '../../shared/list/listas';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { PlazoFijoResource } from '../plazo-fijo.resource';
import { ACTIVO, Cedip, FiltroCedips, PENDIENTE, RespuestaCedips, consulta } from './cedip';
import { Accion, CertificadosComponent } from './certificados.component';
import { detallePropio } from './filas';

/**
 * The order here is the order in which a certificate's actions come out. "Anular" has no apto
 * flag, so the pending state is enough for it. Any state other than these two offers no action.
 */
const acciones: Accion[] = [
  {
    texto: 'Transmitir',
    par: 'consultaGestionCedip/solicitarTransmision',
    operacion: 'transmitirCedip',
    estado: ACTIVO,
    apto: 'isAptoTransmision',
  },
  {
    texto: 'Modificar Acreditación',
    par: 'consultaGestionCedip/modificarCtaAcreditar',
    operacion: 'modificarAcreditacion',
    estado: ACTIVO,
    apto: 'isAptoModificacionCta',
  },
  {
    texto: 'Depositar',
    principal: true,
    par: 'consultaGestionCedip/depositar',
    operacion: 'depositarCedip',
    estado: ACTIVO,
    apto: 'isAptoDeposito',
  },
  { texto: 'Anular', par: 'consultaGestionCedip/anularTransmision', operacion: 'anularCedip', estado: PENDIENTE },
];

/** Finds the certificates issued in the last 30 days. */
const filtroInicial = (estado = '', numIdentificador = ''): Required<FiltroCedips> => ({
  estado,
  numIdentificador,
  emision: { desde: addDays(today(), -30), hasta: today() },
  vencimiento: {},
});
/**
 * True when exactly one end of the range is filled in. Only desde gives false !== true, hence
 * true; an empty range or a full one gives false.
 */
const aMedias = ({ desde, hasta }: RangoDias) => !desde !== !hasta;

/** The customer's own and transferred certificates, one state at a time. */
@Component({
  imports: [
    CertificadosComponent,
    FiltroComponent,
    FormsModule,
    InformacionComponent,
    NgTemplateOutlet,
    NumberValidationDirective,
    RangoDiasComponent,
    ScreenComponent,
    SelectorComponent,
  ],
  templateUrl: '../views/mis-cedip.html',
})
export class MisCedipCtrl {
  private readonly resource = inject(PlazoFijoResource);
  private readonly popups = inject(PopupService);
  readonly acciones = acciones;
  readonly detalle = detallePropio;

  readonly cedips = new Listado<Cedip>();
  hayMas = false;
  /**
   * The second argument builds a filter that keeps only the state: the days return to the default
   * range and the holder's number is dropped.
   */
  readonly filtro = new Filtro(filtroInicial(), ({ estado }) => filtroInicial(estado));
  /** The state in the field above the list. It changes at once, before the certificates arrive. */
  readonly visto = { estado: '' };
  readonly estados = new Listado(async () => (await this.resource.getEstadoCedip({ tipoEstado: 'T' }))?.estados).pedirSiFalta();

  constructor() {
    void collectorContext('misCedip');
  }

  get opciones(): Opcion<string>[] {
    // A state without a name is left out, since the name is also the value sent in the query. The
    // detail joins its actions into one text, such as "Transmitir, Depositar".
    return this.estados.items
      .filter(({ descripcion }) => descripcion)
      .map(({ descripcion, acciones }) => ({
        value: descripcion,
        title: descripcion,
        detalle: itemsDe(acciones)
          .map((accion) => accion.descripcion)
          .join(', '),
      }));
  }

  get infoEstado(): string | undefined {
    return this.estados.items.find(({ businessPK }) => businessPK === this.filtro.vigente.estado)?.descripcionTransmitido;
  }

  /** A state chosen above the list is requested at once, with the default days. In the filter sheet it waits for the button. */
  setEstado(estado: string): void {
    // The holder's number is taken from the filter in force, so it survives a change of state,
    // while both date ranges start afresh.
    if (!this.filtro.abierto) void this.consultar(filtroInicial(estado, this.filtro.vigente.numIdentificador));
  }

  ejecutarFiltro(): void {
    // A half-filled range stops here, before any request. If both are incomplete, only the issue
    // date is reported first.
    const { emision, vencimiento } = this.filtro.copia;
    if (aMedias(emision)) void this.popups.inform('Completar la "Fecha de emisión"');
    else if (aMedias(vencimiento)) void this.popups.inform('Completar la "Fecha de vencimiento"');
    else void this.consultar(this.filtro.copia);
  }

  quitar(): void {
    // The bank is asked only if a state is chosen. Without one the cleared filter is just put in
    // force.
    const limpio = this.filtro.limpio();
    if (limpio.estado) void this.consultar(limpio);
    else this.filtro.aplicar(limpio);
  }

  private async consultar(valores: Required<FiltroCedips>): Promise<void> {
    // Kept outside the callback because pedir hands over only the certificates, and the flag for
    // further ones would otherwise be lost.
    let respuesta: RespuestaCedips | undefined;
    const pedir = async (pedidos: FiltroCedips) => (respuesta = await this.resource.getCedipTransmitidos(consulta(pedidos)))?.cedips;
    const vino = await this.filtro.filtrar(this.cedips, pedir, valores);
    // Done whether or not certificates came, so the field shows the state in force and not one
    // that was merely tried.
    this.visto.estado = this.filtro.vigente.estado;
    // Changed only together with the list, so that the flag does not describe an answer that was
    // not shown.
    if (vino) this.hayMas = !!respuesta?.excedeLimiteBM;
  }
}
