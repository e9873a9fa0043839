import { Injectable, inject } from '@angular/core';
import { onSessionEnd } from '../../core/session/session-end';
import { PrimerIngresoEnCurso } from '../primer-ingreso-en-curso';
import { esSi } from './identidad.resource';

/** How the customer's identity was settled: by a check, or by a skip that the bank has granted. */
export interface Credencial {
  tokenBiometria?: string | null;
  tieneByPassActivo?: unknown;
  /** Of the skip. */
  tokenJWT?: string | null;
}

/** What this session's identity checks have yielded. */
@Injectable({ providedIn: 'root' })
export class TokensIdentidad {
  private readonly primerIngreso = inject(PrimerIngresoEnCurso);

  /** Of the last check that was passed. */
  globalBioToken: string | null = null;
  /** Of a skip granted since. */
  tokenJwtByPass: string | null = null;
  /** A certification sends every face under the token of its first. */
  segundoIngresoTokenStorage = '';

  constructor() {
    onSessionEnd(() => {
      this.globalBioToken = this.tokenJwtByPass = null;
      this.segundoIngresoTokenStorage = '';
    });
  }

  aprobada(token: string): void {
    this.globalBioToken = token;
    this.tokenJwtByPass = null;
  }

  /** What a key is requested and activated under. A way back hands a screen no credential: then the last one serves. */
  deLaClave({ tokenBiometria, ...dada }: Credencial): string | null {
    const { registro } = this.primerIngreso;
    const { tieneByPassActivo, tokenJWT } = registro ? { ...registro, tokenJWT: registro.tokenJwtByPass } : dada;
    return (esSi(tieneByPassActivo) ? tokenJWT : tokenBiometria) || this.tokenJwtByPass || this.globalBioToken;
  }
}
