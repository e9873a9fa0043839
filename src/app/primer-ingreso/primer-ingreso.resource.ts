import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { OnboardingDigital } from '../core/session/login.resource';
import type { FirmaPrimerIngreso } from '../core/user/user.model';
import type { FirmaDeOperador, RespuestaCreacion, ResultadoFirma } from '../segundo-factor';

export interface Firmante {
  nombreApellido: string;
}

export interface Firmantes {
  operadoresPendienteDeFirma?: Firmante[] | null;
}

/** The terms of a first login: of an account opened online ("TyC"), or of the company's current account. */
@Injectable({ providedIn: 'root' })
export class PrimerIngresoResource {
  private readonly api = inject(Api);

  readonly crearSolicitarFirma = this.api.post<OnboardingDigital, RespuestaCreacion>('/privado/onboardingTyC/crearYSolicitarFirmaTyC');
  readonly firmarActivarTyC = this.api.post<FirmaDeOperador, ResultadoFirma>('/privado/onboardingTyC/firmarYActivarTyC');
  readonly firmarYActivar = this.api.post<FirmaDeOperador, Firmantes>('/privado/firmaPrimerIngresoZWO/firmarYActivar');

  crearYSolicitarFirma({ idCuenta, nroCuentaFormateada }: FirmaPrimerIngreso): Promise<RespuestaCreacion> {
    const cuenta = { idCuenta, nroCuentaFormateada };
    return this.postWithQuery('/privado/firmaPrimerIngresoZWO/crearYSolicitarFirma', cuenta, cuenta);
  }

  /** The bank knows the operation by a name with its accent in the address, and without it in the body. */
  findPendientesDeFirma({ idCuenta, idOperacion }: FirmaPrimerIngreso): Promise<Firmantes> {
    const query = { idCuenta, idOperación: idOperacion };
    return this.postWithQuery('/privado/operaciones/findOperadoresPendienteDeFirma', query, { idCuenta, idOperacion });
  }

  private postWithQuery<Out>(path: string, query: object, body: object): Promise<Out> {
    const texts = Object.entries(query).flatMap(([name, value]) => (value === undefined ? [] : [[name, String(value)]]));
    return this.api.post<object, Out>(`${path}?${new URLSearchParams(texts)}`)(body);
  }
}
