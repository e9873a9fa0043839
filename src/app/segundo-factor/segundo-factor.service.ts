/*
 * Fetches the signing challenge of one existing operation, with its id in the path, or of several,
 * with their ids in a posted body. Both requests are built once, when the service is created, and
 * each answer passes through `evenIfRefused` before the caller gets it.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import { evenIfRefused } from '../core/http/outcome';
import type { RespuestaDesafio } from './operaciones.resource';

/** The challenge of operations that already exist. */
@Injectable({ providedIn: 'root' })
export class SegundoFactorService {
  /**
   * Must stay above the two requests: field initializers run in order, and both use it.
   */
  private readonly api = inject(Api);
  // `quiet`: the loading overlay would block "Cancelar" during the wait.
  private readonly one = this.api.get<{ idOperacion: number }, RespuestaDesafio>('/privado/operaciones/segundoFactor/:idOperacion', {
    quiet: true,
  });
  private readonly several = this.api.post<{ idOperaciones: number[] }, RespuestaDesafio>('/privado/operaciones/segundoFactor', {
    quiet: true,
  });

  getSegundoFactor(idOperacion: number): Promise<RespuestaDesafio> {
    return evenIfRefused(this.one({ idOperacion }));
  }

  getSegundoFactorMultiple(idOperaciones: number[]): Promise<RespuestaDesafio> {
    return evenIfRefused(this.several({ idOperaciones }));
  }
}
