import { Injectable, inject } from '@angular/core';
import { UserService } from '../user/user.service';
import type { LoginAnswer, OnboardingDigital } from './login.resource';
import { onSessionEnd } from './session-end';

/** What a first login has to settle before the company may operate. */
export interface PrimerIngreso {
  tipo?: string;
  debeFirmarTyC?: boolean;
  tieneByPassActivo?: number | boolean;
  tokenJwtByPass?: string;
  sFActivo?: boolean;
  onboardingDigital?: OnboardingDigital;
}

@Injectable({ providedIn: 'root' })
export class PrimerIngresoService {
  private readonly users = inject(UserService);
  private data: PrimerIngreso = {};

  constructor() {
    onSessionEnd(() => (this.data = {}));
  }

  setData({ tipo, debeFirmarTyC, tieneByPassActivo, tokenJwtByPass, firmaItem, onboardingDigital }: LoginAnswer): void {
    const sFActivo = firmaItem?.estadoSegunfoFactor === 'ACTIVO';
    this.data = { tipo: String(tipo), debeFirmarTyC, tieneByPassActivo, tokenJwtByPass, sFActivo, onboardingDigital };
  }

  getData(): PrimerIngreso {
    return this.data;
  }

  /** The terms are signed: the rest of the session is like any other. */
  terminar(): void {
    this.data = {};
    this.users.user.firmaPrimerIngreso = null;
  }
}
