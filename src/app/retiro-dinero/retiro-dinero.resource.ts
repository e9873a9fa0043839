import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { Verdict } from '../core/http/outcome';
import type { SolicitudODE } from './solicitud';

export interface Importe {
  id: number;
  /** As shown: "5.000,00". */
  importe: string;
  /** 1 if this amount can be requested without a login. */
  aptAnonimoBM?: number | string;
}

/** Without a login, the customer learns only by e-mail whether the request arrived. */
const CORREO: Lookup = { texto: 'en su correo electrónico' };

@Injectable({ providedIn: 'root' })
export class RetiroDineroResource {
  private readonly api = inject(Api);
  private readonly lista = { headers: JSON_TYPE, quiet: true };

  readonly getProvincias = this.api.get<void, { provincias?: { description: string }[] }>('/publico/retirodinero/provincias', this.lista);
  readonly getImportes = this.api.get<{ version: string }, Importe[]>('/publico/retirodinero/findImportes/:version', this.lista);
  readonly altaSolicitudODE = this.api.act(this.api.post<SolicitudODE, Verdict>('/publico/retirodinero/altaSolicitudOde'), CORREO, {
    speaks: true,
  });
}
