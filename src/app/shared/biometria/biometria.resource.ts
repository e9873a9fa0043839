import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import type { Fingerprint } from '../fingerprint/fingerprint.service';

/** Identifies an applicant's identity check at the bank. */
export interface IdsTramite {
  tramiteId?: string | number | null;
  tokenBiometria?: string | null;
  solicitudId?: string | number | null;
}

export interface Tramite extends IdsTramite {
  /** A new onboarding token. */
  jwt?: string | null;
  /** The check failed, and `mensaje` says why. */
  errorIdentidad?: boolean;
  mensaje?: string;
  reintentar?: boolean;
  lecturaParcial?: boolean;
  contacto?: boolean;
}

export interface LecturaDni extends IdsTramite {
  uiTemplate: string;
  tipoCuenta: string;
  reintento: boolean;
}

interface PruebaDeVida extends IdsTramite {
  fotoRostro: string;
  uiTemplate: string;
  reintento: boolean;
  fingerprint: Fingerprint;
}

@Injectable({ providedIn: 'root' })
export class BiometriaResource {
  private readonly api = inject(Api);

  readonly validarDNIArg = this.api.post<LecturaDni & { fingerprint: Fingerprint }, Tramite>(
    '/onbording/alta/v2/biometria/validarDni/uitemplate',
  );
  readonly validarPruebaDeVida = this.api.post<PruebaDeVida, Tramite>('/onbording/alta/biometria/pruebaVida');
  readonly validarPruebaDeVidaEstado = this.api.post<PruebaDeVida, Tramite>('/onbording/alta/biometria/pruebaVida/estado');
}
