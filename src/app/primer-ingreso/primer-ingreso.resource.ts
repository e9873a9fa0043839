import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { OnboardingDigital } from '../core/session/login.resource';
import type { FirmaPrimerIngreso } from '../core/user/user.model';
import type { FirmaDeOperador, RespuestaCreacion, ResultadoFirma } from '../segundo-factor';

export interface Firmante {
  nombreApellido: string;
}

export interface Firmantes {
  operadoresPendienteDeFirma?: Firmante[] | null;
}

/** Only the next login shows whether the terms still have to be signed. */
export const TERMINOS: Lookup = { texto: 'en el próximo ingreso' };

const cuentaDe = ({ idCuenta, nroCuentaFormateada }: FirmaPrimerIngreso) => ({ idCuenta, nroCuentaFormateada });

/** The terms of a first login: of an account opened online ("TyC"), or of the company's current account. */
@Injectable({ providedIn: 'root' })
export class PrimerIngresoResource {
  private readonly api = inject(Api);

  readonly crearSolicitarFirma = this.api.act(
    this.api.post<OnboardingDigital, RespuestaCreacion>('/privado/onboardingTyC/crearYSolicitarFirmaTyC'),
    TERMINOS,
    { speaks: true },
  );
  readonly firmarActivarTyC = this.api.act(
    this.api.post<FirmaDeOperador, ResultadoFirma>('/privado/onboardingTyC/firmarYActivarTyC'),
    TERMINOS,
    { hears: true },
  );

  readonly crearYSolicitarFirma = this.api.act(
    this.api.post<FirmaPrimerIngreso, RespuestaCreacion>('/privado/firmaPrimerIngresoZWO/crearYSolicitarFirma', {
      body: cuentaDe,
      query: cuentaDe,
    }),
    TERMINOS,
    { speaks: true },
  );
  readonly firmarYActivar = this.api.act(
    this.api.post<FirmaDeOperador, Firmantes>('/privado/firmaPrimerIngresoZWO/firmarYActivar'),
    TERMINOS,
    { hears: true },
  );
  /** The bank expects `idOperación` with its accent in the URL, and `idOperacion` without it in the body. */
  readonly findPendientesDeFirma = this.api.post<FirmaPrimerIngreso, Firmantes>('/privado/operaciones/findOperadoresPendienteDeFirma', {
    body: ({ idCuenta, idOperacion }) => ({ idCuenta, idOperacion }),
    query: ({ idCuenta, idOperacion }) => ({ idCuenta, idOperación: idOperacion }),
  });
}
