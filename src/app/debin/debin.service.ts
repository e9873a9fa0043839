import { Injectable, inject } from '@angular/core';
import { completed } from '../core/http/complete';
import { onSessionEnd } from '../core/session/session-end';
import { listaDe } from '../shared/list/rows';
import { Concepto, ConceptoService } from '../transferencias';
import type { CuentaDebin, Debin } from './debin.model';
import { DebinResource } from './debin.resource';
import type { Criterio } from './filtro/criterio';

interface Filtros {
  debines?: Criterio;
  preautorizaciones?: { criterio: Criterio; cuentas: CuentaDebin[] };
}

/** What several DEBIN screens ask for, and what lasts from one to the next. */
@Injectable({ providedIn: 'root' })
export class DebinService {
  private readonly resource = inject(DebinResource);
  private readonly conceptoService = inject(ConceptoService);
  private conceptos?: Concepto[];
  private filtros: Filtros = {};

  constructor() {
    onSessionEnd(() => {
      this.conceptos = undefined;
      this.filtros = {};
    });
  }

  async cargarCuentasAdheridas(): Promise<CuentaDebin[]> {
    return listaDe((await this.resource.findAdhesiones())?.cuentas).filter(({ adherida }) => adherida);
  }

  /** After a failure none are held. */
  async cargarConceptosDebin(): Promise<Concepto[]> {
    this.conceptos = undefined;
    return (this.conceptos = listaDe(await this.conceptoService.getConceptos('aceptarDebin')));
  }

  hayConceptos(): boolean {
    return !!this.conceptos;
  }

  async cargarDebin(listado: Debin): Promise<Debin> {
    const [debin] = listaDe((await this.resource.findDebin({ id: listado.idDebin }))?.debin);
    if (!debin) throw new Error('The answer has no DEBIN');
    return this.conConcepto(completed(listado, debin));
  }

  /** Its concept in words. */
  conConcepto(debin: Debin): Debin {
    const conceptoTraducido = this.conceptos?.find(({ businessPK }) => String(businessPK) === String(debin.concepto))?.description ?? '';
    return { ...debin, conceptoTraducido };
  }

  /** For the way back from a detail. */
  saveFiltros(filtros: Filtros): void {
    Object.assign(this.filtros, filtros);
  }

  /** A kept filter serves the next list of its kind, and no later one. */
  takeFiltros<Lista extends keyof Filtros>(lista: Lista): Filtros[Lista] {
    const guardado = this.filtros[lista];
    delete this.filtros[lista];
    return guardado;
  }
}
