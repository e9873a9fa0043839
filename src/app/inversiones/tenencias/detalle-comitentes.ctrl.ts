/*
 * Shows one account that arrives complete through the navigation. The holdings are converted
 * directly from its balances, without a request, while the movements are requested on opening,
 * whichever tab comes first. `variante` holds what differs between securities and funds: the
 * period, the request for the movements and the conversion of each item into a `Bloque`.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { SecurityDirective } from '../../core/permissions/security.directive';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { AccionesComponent } from '../../shared/acciones/acciones.component';
import { FilasComponent } from '../../shared/dato/filas.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { listaDe, itemsDe } from '../../shared/list/listas';
import { TandasComponent } from '../../shared/list/tandas.component';
import { TabsComponent } from '../../shared/tabs/tabs.component';
import { PantallaInversion } from '../comun/pantalla-inversion';
import type { CuentaConSaldos, TenenciaFondo } from '../cuentas-comitentes.resource';
import { Bloque, fondos, titulos } from './variantes';

/**
 * The texts are also the values that `mostrar` compares and that the navigation passes in
 * `pestana`.
 */
const pestanas = ['Tenencias', 'Últimos Movimientos'] as const;
type Pestana = (typeof pestanas)[number];

export interface DetalleComitentesParams {
  /** `unica`: the list had only this account and opened it automatically, so "back" skips the list. */
  cuenta: CuentaConSaldos & { fci: boolean; unica: boolean };
  pestana: Pestana;
}

const DIA_MS = 86_400_000;

/** The holdings of a custody account, and its latest movements. */
@Component({
  imports: [
    AccionesComponent,
    FilasComponent,
    IconComponent,
    ListadoComponent,
    NgTemplateOutlet,
    ScreenComponent,
    SecurityDirective,
    TabsComponent,
    TandasComponent,
  ],
  templateUrl: './views/detalle-comitentes.html',
  styles: '.numero { font-size: 24px; } .bloque { display: grid; gap: 12px; padding: var(--espacio); }',
})
export class DetalleComitentesCtrl extends PantallaInversion {
  /**
   * Must come first, because the fields below read it while they are initialised.
   */
  private readonly params: DetalleComitentesParams = screenParams<'banca.cuentaComitente.detalle.tenencias'>();

  readonly cuenta = this.params.cuenta;
  readonly variante = this.cuenta.fci ? fondos : titulos;
  readonly tenencias = itemsDe(this.cuenta.saldos).map(this.variante.tenencia);
  readonly movimientos = new Listado<Bloque>();
  readonly pestanas = pestanas;
  pestana = this.params.pestana;

  constructor() {
    super();
    this.cargarMovimientos();
  }

  mostrar(pestana: Pestana): void {
    this.pestana = pestana;
    // Opening the movements again is the way to retry them after a failure. While they are loading
    // or once they are loaded, changing tabs sends nothing.
    if (pestana !== 'Tenencias' && this.movimientos.estado === 'fallido') this.cargarMovimientos();
  }

  readonly volver = (): void => {
    // The list is reopened without `redirigir`, so it stays open even if it has a single account.
    if (this.cuenta.unica) this.navigation.go('banca.inversiones');
    else this.navigation.go('banca.cuentaComitente.listado', { consultaFci: this.cuenta.fci });
  };

  /**
   * Receives the holding as the bank sent it, not the formatted rows.
   */
  goToRescatar(tenencia: TenenciaFondo): void {
    this.navigation.go('banca.cuentaComitente.rescatar', { tenencia, cuenta: this.cuenta.nroCuenta });
  }

  private cargarMovimientos(): void {
    const { cuenta, variante } = this;
    // Read once, so that both ends of the period rest on the same instant. Securities go back 30
    // days, 30 × 86,400,000 = 2,592,000,000 ms, to the same time of day and not to midnight.
    const fechaHasta = Date.now();
    const consulta = { numCuenta: cuenta.nroCuenta, estado: cuenta.estado, fechaDesde: fechaHasta - variante.dias * DIA_MS, fechaHasta };
    // `variante.movimientos` is the name of a method, so the same line requests the movements of
    // securities or of funds.
    const pedido = this.comitentes[variante.movimientos](consulta);
    void this.movimientos.cargar(pedido.then((respuesta) => listaDe(respuesta?.movimientos).map(variante.movimiento)));
  }
}
