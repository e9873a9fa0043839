import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../core/http/api';

export interface CelularHabilitado {
  id: number;
  codigoPais: string;
  codigoArea: string;
  numero: string;
}

const json = { headers: JSON_TYPE };

@Injectable({ providedIn: 'root' })
export class ClaveMovilResource {
  private readonly api = inject(Api);

  readonly getHabilitados = this.api.get<void, { celularesHabilitados: CelularHabilitado[] }>('/privado/claveMovil/habilitados', json);
  readonly solicitarToken = this.api.post<{ idOperador: number; tokenPin: string; tokenJWT: string | null }, unknown>(
    '/privado/claveMovil/v2/solicitarToken',
  );
  readonly activar = this.api.post<{ tokenPin: string; tokenJWT: string | null }, unknown>('/privado/claveMovil/activar');
  /** The terms of use, as markup. */
  readonly getBases = this.api.get<void, { bases: string }>('/privado/claveMovil/bases', json);
  readonly solicitarFirma = this.api.get<void, unknown>('/privado/claveMovil/solicitarFirma', json);
}
