/*
 * Defines the bank's requests for the mobile key as typed functions, built once when the service
 * is created. Callers use the fields like methods, and nothing is sent until then. `activar` is
 * also wrapped in `act` with the texts of `ACTIVADA`, because a lost answer leaves open whether
 * the key was activated.
 */
import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';

export interface CelularHabilitado {
  id: number;
  codigoPais: string;
  codigoArea: string;
  numero: string;
}

const json = { headers: JSON_TYPE };

/** Only the next signature shows whether the key is active. */
const ACTIVADA: Lookup = { texto: 'con su próxima firma', aviso: 'Su Clave Móvil ya está activada.' };

@Injectable({ providedIn: 'root' })
export class ClaveMovilResource {
  /**
   * Has to come first, since the fields below use it while they are initialised.
   */
  private readonly api = inject(Api);

  readonly getHabilitados = this.api.get<void, { celularesHabilitados: CelularHabilitado[] }>('/privado/claveMovil/habilitados', json);
  readonly solicitarToken = this.api.post<{ idOperador: number; tokenPin: string; tokenJWT: string | null }, unknown>(
    '/privado/claveMovil/v2/solicitarToken',
  );
  readonly activar = this.api.act(
    this.api.post<{ tokenPin: string; tokenJWT: string | null }, unknown>('/privado/claveMovil/activar'),
    ACTIVADA,
    { hears: true },
  );
  /** The terms of use, as markup. */
  readonly getBases = this.api.get<void, { bases: string }>('/privado/claveMovil/bases', json);
  readonly solicitarFirma = this.api.get<void, unknown>('/privado/claveMovil/solicitarFirma', json);
}
