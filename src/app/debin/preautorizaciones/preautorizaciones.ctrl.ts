import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { EstadoComponent } from '../../shared/estado/estado.component';
import { whileShown } from '../../core/while-shown';
import { Filtro } from '../../shared/filter/filtro';
import { FiltroComponent } from '../../shared/filter/filtro.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { TandasComponent } from '../../shared/list/tandas.component';
import { leerLista } from '../../shared/list/listas';
import type { CuentaDebin, Preautorizacion } from '../debin.model';
import { Consulta, DebinResource } from '../debin.resource';
import { DebinService } from '../debin.service';
import { CamposFiltroComponent } from '../filtro/campos-filtro.component';
import { CriterioComponent } from '../filtro/criterio.component';
import { Criterio, EstadoFiltro, consultarPor, ultimosDias } from '../filtro/criterio';
import { montoMaximo } from './preautorizacion';

const PENDIENTES = ['CREADA', 'CREADA SIN ADHESION'];

const ESTADOS: EstadoFiltro[] = [
  { value: 'TODOS', title: 'Todos', enviado: '' },
  { value: 'CREADA', title: 'Pendientes', enviado: '', deja: (estado) => PENDIENTES.includes(estado) },
  { value: 'ACTIVA', title: 'Aceptadas', enviado: 'ACTIVA' },
  { value: 'VENCIDA', title: 'Vencidas', enviado: 'VENCIDA' },
  { value: 'OTROS', title: 'Otros', enviado: '', deja: (estado) => ![...PENDIENTES, 'ACTIVA', 'VENCIDA'].includes(estado) },
];

const inicial = (cuenta?: CuentaDebin): Criterio => ({ ...ultimosDias(5), estado: 'TODOS', cuenta });

/** The pre-authorisations of one account: by status, or those that wait for an answer. */
@Component({
  imports: [
    CamposFiltroComponent,
    CriterioComponent,
    EstadoComponent,
    FiltroComponent,
    IconComponent,
    ListadoComponent,
    ScreenComponent,
    SecurityDirective,
    TandasComponent,
  ],
  templateUrl: './views/preautorizaciones.html',
})
export class PreautorizacionesCtrl {
  private readonly resource = inject(DebinResource);
  private readonly debin = inject(DebinService);
  private readonly popups = inject(PopupService);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  readonly pendientes = screenParams<'banca.irAceptarRechazarPreautorizaciones'>().pendientes;
  readonly mostrados = this.pendientes ? undefined : ESTADOS;
  readonly sinLimite = this.pendientes ? 'SIN LÍMITE' : 'SIN LIMITE';
  readonly montoMaximo = montoMaximo;

  readonly cuentas = new Listado<CuentaDebin>();
  readonly filtro = new Filtro(inicial(), ({ cuenta }) => inicial(cuenta));
  readonly preautorizaciones = new Listado<Preautorizacion>();

  constructor() {
    const guardado = this.debin.tomarFiltros('preautorizaciones');
    if (guardado) {
      void this.cuentas.cargar(Promise.resolve(guardado.cuentas));
      this.empezar(guardado.criterio);
    } else void this.cuentas.cargar(() => this.pedirCuentas());
  }

  filtrar(dado: Criterio): void {
    void this.filtro.filtrar(this.preautorizaciones, (criterio) => this.pedir(criterio), dado);
  }

  verDetallePreautorizacion(preautorizacionData: Preautorizacion): void {
    const criterio = this.filtro.vigente;
    this.debin.saveFiltros({ preautorizaciones: { criterio, cuentas: this.cuentas.items } });
    const detalle = this.pendientes ? 'banca.irADetalleAceptacionPreautorizacion' : 'banca.irADetallePreautorizacion';
    this.navigation.go(detalle, { preautorizacionData, cuentaDebito: criterio.cuenta! });
  }

  /** Sets the filter before the request: if the request fails, the next attempt still has the account. */
  private empezar(criterio: Criterio): void {
    this.filtro.vigente = criterio;
    void this.preautorizaciones.cargar(() => this.pedir(this.filtro.vigente));
  }

  private pedir(criterio: Criterio): Promise<Preautorizacion[]> {
    return consultarPor(this.pendientes ? { ...criterio, estado: 'CREADA' } : criterio, ESTADOS, async (consulta: Consulta) => {
      const pedido = { tipoSujeto: 'C', ...consulta, idCuenta: criterio.cuenta?.id } as const;
      return (await this.resource.preautorizacionesDebin(pedido))?.preautorizaciones;
    });
  }

  private async pedirCuentas(): Promise<CuentaDebin[]> {
    const cuentas = await this.whileShown(leerLista(this.debin.cargarCuentasAdheridas()));
    if (cuentas.length) this.empezar(inicial(cuentas[0]));
    else {
      void this.popups.inform('Usted no posee cuentas adheridas a Preautorizacion', '');
      this.navigation.go('banca.menuDebin');
    }
    return cuentas;
  }
}
