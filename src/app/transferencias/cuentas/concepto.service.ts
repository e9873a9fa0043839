import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import { listaDe } from '../../shared/list/listas';
import type { Opcion } from '../../shared/selector/selector.component';

/** The reason for a transfer. */
export interface Concepto {
  /** The bank's code, such as "VAR". */
  businessPK: string;
  description: string;
  /** The customer has to declare that the concept is true. */
  requiereAceptarCondiciones?: boolean;
}

@Injectable({ providedIn: 'root' })
export class ConceptoService {
  private readonly todos = inject(Api).get<{ componente: string }, { conceptos?: Concepto[] }>('/privado/conceptos/:componente');

  async getConceptos(componente: string): Promise<Concepto[]> {
    return (await this.todos({ componente })).conceptos ?? [];
  }

  /** The concepts as options of a picker. */
  async getOpciones(componente: string): Promise<Opcion<Concepto>[]> {
    return listaDe(await this.getConceptos(componente)).map((value) => ({ value, title: value.description }));
  }
}
