/*
 * Declares the backend calls that open and close a session, with the shapes of what they send and
 * receive. `save` and `cambioClave` both send the device data along and both answer with a
 * `LoginAnswer`, so the code that picks the first screen takes either.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../http/api';
import { NEW_PASSWORD } from '../http/lost-answer';
import type { FirmaPrimerIngreso, Mandatos, UserSource } from '../user/user.model';
import type { DeviceData } from './device-data.service';

interface SentWithEveryLogin extends DeviceData {
  numeroAdherente?: string | number | null;
  tipoDocumento?: string;
  numeroDocumento?: string | number | null;
  usuario?: string | null;
  customerSessionId?: string;
  parametrosLink?: string;
}

interface LoginRequest extends SentWithEveryLogin {
  clave: string | null;
  idDispositivo?: string;
}

interface CambioClaveRequest extends SentWithEveryLogin {
  idAdherente?: string | number;
  idOperador?: string | number;
  claveVieja: string;
  claveNueva: string;
  claveRep: string;
}

/** Who has logged in, and what decides the first screen. */
export interface LoginAnswer extends Omit<UserSource, 'firmaPrimerIngreso'> {
  debeFirmarTyC?: boolean;
  firmaItem?: { estadoSegunfoFactor?: string };
  /**
   * Takes the place of the field that the `Omit` removes from `UserSource`; `termsScreen` treats
   * null and a missing value alike.
   */
  firmaPrimerIngreso?: FirmaPrimerIngreso | null;
  tieneByPassActivo?: number | boolean;
  tokenJwtByPass?: string;
  onboardingDigital?: OnboardingDigital;
  onboardingNuevaCuenta?: { visto?: boolean } | null;
  alertaMandatos?: Mandatos | null;
  versionAndroidActiva?: boolean;
  versionIOSActiva?: boolean;
}

/** The product of a digitally opened account; goes back to the backend as it came. */
export interface OnboardingDigital {
  codigoProducto?: string;
  producto?: string;
  [field: string]: unknown;
}

@Injectable({ providedIn: 'root' })
export class LoginResource {
  private readonly api = inject(Api);

  readonly save = this.api.post<LoginRequest, LoginAnswer>('/login/v2');
  /**
   * The answer is typed `unknown`, so callers can't rest on its fields. The start-up test expects
   * the session to end even if this request fails.
   */
  readonly logout = this.api.get<void, unknown>('/privado/logout', { quiet: true });
  readonly cambioClave = this.api.act(this.api.post<CambioClaveRequest, LoginAnswer>('/login/cambioclave'), NEW_PASSWORD, { speaks: true });
  readonly getMensajeBancamovil = this.api.get<void, { mensaje?: string }>('/publico/getmensajebancamovil');
}
