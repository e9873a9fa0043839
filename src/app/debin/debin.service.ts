import { Injectable, inject } from '@angular/core';
import { completed } from '../core/http/complete';
import { onSessionEnd } from '../core/session/session-end';
import { listaDe } from '../shared/list/listas';
import { Concepto, ConceptoService } from '../transferencias';
import type { CuentaDebin, Debin } from './debin.model';
import { DebinResource } from './debin.resource';
import type { Criterio } from './filtro/criterio';

interface Filtros {
  debines?: Criterio;
  preautorizaciones?: { criterio: Criterio; cuentas: CuentaDebin[] };
}

/** Requests and data that several DEBIN screens share. */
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

  /** Loads and stores the concepts. After a failure none are stored, so the next list requests them again. */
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

  /** Adds the concept as text. */
  conConcepto(debin: Debin): Debin {
    const conceptoTraducido = this.conceptos?.find(({ businessPK }) => String(businessPK) === String(debin.concepto))?.description ?? '';
    return { ...debin, conceptoTraducido };
  }

  /** Stores a list's filter until the customer returns from a detail. */
  saveFiltros(filtros: Filtros): void {
    Object.assign(this.filtros, filtros);
  }

  /** Returns the stored filter and deletes it: only the next list of its kind uses it. */
  tomarFiltros<Lista extends keyof Filtros>(lista: Lista): Filtros[Lista] {
    const guardado = this.filtros[lista];
    delete this.filtros[lista];
    return guardado;
  }
}
