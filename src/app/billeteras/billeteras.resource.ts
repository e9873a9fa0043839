import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { Verdict } from '../core/http/outcome';
import type { RespuestaCreacion } from '../segundo-factor';

/** Another bank, or a wallet. */
export interface Institucion {
  nombre: string;
  clienteId: string;
  imagenUrl?: string | null;
  /** If true, the result of unlinking has the title "Mis Cuentas de Otros Bancos". */
  rutaVolver?: boolean;
}

export interface CuentaVinculada {
  id: number | string;
  /** CBU or CVU. */
  cbu: string;
}

/** An institution from which the customer may transfer money to this bank. */
export interface ConsentimientoSolicitado extends Institucion {
  idConsentimiento: number | string;
  cbu?: CuentaVinculada[];
}

export interface Revocado extends Verdict {
  nombre?: string;
}

export interface Revocacion extends Verdict {
  iconoGeneral?: number | string | null;
  consentimientoRevocado?: Revocado | null;
  consentimientosRevocados?: Revocado[] | null;
}

interface IngresoDineroCbu {
  idConsCbuOrigen: number | string;
  idCuentaDestino: string;
  monto: number;
  observacion: string;
  nombreBancoOrigen: string;
  nroCuentaOrigen: string;
  /** Type, branch and number of the destination account, without separators. */
  cuentaDidivi: string;
  /** The name is spelt as the bank reads it. */
  idconsentimiento: number | string;
}

const CONSENTIMIENTOS: Lookup = { texto: 'Consentimientos', state: 'banca.billeteras.menu' };

/** Consents that this bank has requested from other institutions, and consents that the customer has granted to them. */
@Injectable({ providedIn: 'root' })
export class BilleterasResource {
  private readonly api = inject(Api);

  readonly getConsentimientosSolicitados = this.api.get<void, { consentimientosSolicitados?: ConsentimientoSolicitado[] } | undefined>(
    '/privado/consentimientos/solicitados',
  );
  readonly postIngresoDineroCbu = this.api.create<IngresoDineroCbu, RespuestaCreacion>('/privado/consentimientos/ingreso/dinero/s');
  /** The URL of the consent page for a `clienteId`. An empty text is for linking a new institution. */
  readonly postConsentimientosSolicitadosObtenerUrl = this.api.post<string, { url?: string | null } | undefined>(
    '/privado/consentimientos/solicitados/obtenerUrl',
  );
  readonly postConsentimientosSolicitadosRevocar = this.api.act(
    this.api.post<string, Revocacion | undefined>('/privado/consentimientos/solicitados/revocar'),
    CONSENTIMIENTOS,
    { speaks: true },
  );

  readonly getConsentimientosOtorgados = this.api.get<void, { consentimientosOtorgados?: Institucion[] } | undefined>(
    '/privado/consentimientos/otorgados',
  );
  readonly revocarConsentimientosOtorgados = this.api.act(
    this.api.post<Pick<Institucion, 'nombre' | 'clienteId'>[], Revocacion | undefined>('/privado/consentimientos/otorgados/revocar'),
    CONSENTIMIENTOS,
    { speaks: true },
  );
}
