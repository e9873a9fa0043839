import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../core/http/api';

/** A person's account. All fields except `vinculada` are sent back to the bank unchanged. */
export interface CuentaVinculable {
  descripcion: string;
  moneda: '$' | 'U$S';
  numero: string;
  /** Shown and usable in the person's banking. */
  vinculada: boolean;
  [field: string]: unknown;
}

export interface AvisoMigracion {
  id: number;
  businessPk: string;
  /** A PNG in Base64. */
  imagen: string;
  /** A web address or the name of a screen. */
  url?: string | null;
}

/** The requests for a person's linked accounts, the migration notice and the tax number. */
@Injectable({ providedIn: 'root' })
export class AdhesionService {
  private readonly api = inject(Api);

  readonly obtenerListado = this.api.get<void, { listaCuentasVinculadasIndividuo?: CuentaVinculable[] | null; errorMessage?: string }>(
    '/privado/adherentes/findCuentasVinculadasIndividuo',
  );
  readonly save = this.api.act(this.api.post<CuentaVinculable[], unknown>('/privado/adherentes/vincularCuentasIndividuo'), {
    texto: 'en “Cuentas”',
  });
  readonly obtenerPopup = this.api.get<void, { clavesExternasPopupDTO?: AvisoMigracion } | undefined>('/privado/adherentes/getPopup', {
    headers: JSON_TYPE,
  });
  readonly obtenerCUIT = this.api.get<void, { cuit?: string }>('/privado/adherentes/getCUIT', { headers: JSON_TYPE });
}
