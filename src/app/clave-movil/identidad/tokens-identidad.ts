import { Injectable, inject } from '@angular/core';
import { onSessionEnd } from '../../core/session/session-end';
import { PrimerIngresoEnCurso } from '../primer-ingreso-en-curso';
import { esSi } from './identidad.resource';

/** The proof of the customer's identity: a passed check, or a skip that the bank granted. */
export interface Credencial {
  tokenBiometria?: string | null;
  tieneByPassActivo?: unknown;
  /** Token of the skip. */
  tokenJWT?: string | null;
}

/** The tokens of this session's identity checks. */
@Injectable({ providedIn: 'root' })
export class TokensIdentidad {
  private readonly primerIngreso = inject(PrimerIngresoEnCurso);

  /** Token of the last passed check. */
  globalBioToken: string | null = null;
  /** Token of a skip that the bank granted after the last passed check. */
  tokenJwtByPass: string | null = null;
  /** Token of the session's first attempt to certify the phone. Every attempt sends the captured face with this token. */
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

  /**
   * The token to request and activate a mobile key. After going back from the activation, the screen has no credential: then
   * use the last token.
   */
  deLaClave({ tokenBiometria, ...dada }: Credencial): string | null {
    const { registro } = this.primerIngreso;
    const { tieneByPassActivo, tokenJWT } = registro ? { ...registro, tokenJWT: registro.tokenJwtByPass } : dada;
    return (esSi(tieneByPassActivo) ? tokenJWT : tokenBiometria) || this.tokenJwtByPass || this.globalBioToken;
  }
}
