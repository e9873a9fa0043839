/*
 * Lists the customer's recurring debits and filters them by status and days. The constructor loads
 * the list with the filter's starting criteria, and later changes go through consultar, which
 * merges them into the criteria in force. Both paths end in pedir, which runs the query through
 * consultarPor and shortens the account numbers. The rules for actions and texts come from the
 * functions of recurrencia.ts, exposed as fields so that the template can call them.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { collectorContext } from '../../shared/collector/collector-context';
import { DatoComponent } from '../../shared/dato/dato.component';
import { Filtro } from '../../shared/filter/filtro';
import { FiltroComponent } from '../../shared/filter/filtro.component';
import { FormatCuitPipe } from '../../shared/formats/cuentas';
import { DiaPipe } from '../../shared/formats/fechas';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { TandasComponent } from '../../shared/list/tandas.component';
import type { Recurrencia } from '../debin.model';
import { Consulta, DebinResource } from '../debin.resource';
import { CamposFiltroComponent } from '../filtro/campos-filtro.component';
import { Criterio, EstadoFiltro, PRIMER_DIA, consultarPor, ultimosDias } from '../filtro/criterio';
import { DebinEstadoComponent } from '../filtro/debin-estado.component';
import { ACCIONES, accionesDe, esProgramado, importeDe, monedaDe } from './recurrencia';

const ESTADOS: EstadoFiltro[] = [
  { value: 'TODOS', title: 'Todos', elegido: 'TODOS', enviado: null },
  ...['ACTIVA', 'INACTIVA', 'INACTIVA DEFINITIVA'].map((value) => ({ value, title: value, enviado: value })),
];

/** Removes the bank's code from the account number. */
const sinEntidad = (item: Recurrencia): Recurrencia => ({ ...item, cuenta: String(item.cuenta ?? '').replace('947-', '') });

@Component({
  imports: [
    CamposFiltroComponent,
    DatoComponent,
    DiaPipe,
    DebinEstadoComponent,
    FiltroComponent,
    FormatCuitPipe,
    ListadoComponent,
    ScreenComponent,
    TandasComponent,
  ],
  templateUrl: './views/recurrencias.html',
})
export class RecurrenciasCtrl {
  private readonly resource = inject(DebinResource);
  readonly navigation = inject(NavigationService);
  readonly estados = ESTADOS;
  readonly primerDia = PRIMER_DIA;
  readonly acciones = ACCIONES;
  readonly accionesDe = accionesDe;
  readonly esProgramado = esProgramado;
  readonly monedaDe = monedaDe;
  readonly importeDe = importeDe;

  /**
   * Starting criteria: active debits of the last seven days. The constructor reads them through
   * filtro.vigente, so they must be set before it runs.
   */
  readonly filtro = new Filtro<Criterio>({ ...ultimosDias(7), estado: 'ACTIVA' });
  readonly recurrencias = new Listado<Recurrencia>();

  constructor() {
    void collectorContext('debinRecurrentes');
    void this.recurrencias.cargar(() => this.pedir(this.filtro.vigente));
  }

  /** The filter sheet always opens with the last seven days. */
  openModalFilter(): void {
    // Writes the days into the existing copy instead of replacing the object.
    Object.assign(this.filtro.copia, ultimosDias(7));
  }

  /** After a failure the list keeps its items, and the filter keeps their status and days. */
  async consultar(cambios: Partial<Criterio>): Promise<void> {
    this.filtro.abierto = false;
    // The changes are spread last, so they win over the criteria in force: passing only an estado
    // keeps the current days.
    await this.filtro.filtrar(this.recurrencias, (criterio) => this.pedir(criterio), { ...this.filtro.vigente, ...cambios });
  }

  private async pedir(criterio: Criterio): Promise<Recurrencia[]> {
    // The optional chaining turns an answer without any of these levels into undefined instead of
    // an error.
    const pedir = async (consulta: Consulta) => (await this.resource.getDebinsRecurrentes(consulta))?.debinesRecurrentes?.preautorizacion;
    return (await consultarPor(criterio, ESTADOS, pedir)).map(sinEntidad);
  }
}
