/*
 * Declares the request for a company's chances and the shape of its answer, whose fields are all
 * optional, so readers must allow for gaps.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';

export interface Chances {
  totalMensual?: number;
  totalAnual?: number;
  /** "201911": the year, then the month. */
  fecha?: string;
  conceptos?: { descripcion?: string; chances?: number }[];
}

@Injectable({ providedIn: 'root' })
export class ChancesResource {
  readonly getChancesMensual = inject(Api).get<{ idDidivi: string | null }, { chances?: Chances }>(
    '/privado/chances/findDetalleMensual/:idDidivi',
  );
}
