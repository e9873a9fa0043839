import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import { evenIfRefused } from '../core/http/outcome';
import type { RespuestaFirma } from './operaciones.resource';

/** The challenge of operations that already exist. */
@Injectable({ providedIn: 'root' })
export class SegundoFactorService {
  private readonly api = inject(Api);
  private readonly one = this.api.get<{ idOperacion: number }, RespuestaFirma>('/privado/operaciones/segundoFactor/:idOperacion');
  private readonly several = this.api.post<{ idOperaciones: number[] }, RespuestaFirma>('/privado/operaciones/segundoFactor');

  getSegundoFactor(idOperacion: number): Promise<RespuestaFirma> {
    return evenIfRefused(this.one({ idOperacion }));
  }

  getSegundoFactorMultiple(idOperaciones: number[]): Promise<RespuestaFirma> {
    return evenIfRefused(this.several({ idOperaciones }));
  }
}
