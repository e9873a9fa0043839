import { Injectable, inject } from '@angular/core';
import { StateName, isWithin } from '../navigation/states';
import { UserDataService } from '../user/user-data.service';
import { termsScreen } from './first-screen';
import type { LoginAnswer, OnboardingDigital } from './login.resource';
import { onSessionEnd } from './session-end';

/** The data of the login answer that the screens of a first login need. */
export interface PrimerIngreso {
  tipo?: string;
  debeFirmarTyC?: boolean;
  tieneByPassActivo?: number | boolean;
  tokenJwtByPass?: string;
  sFActivo?: boolean;
  onboardingDigital?: OnboardingDigital;
}

/** The screens that are open before the terms are signed: those for signing, the mobile key with its identity challenges, and the login. */
const ALLOWED = ['login', 'banca.primer-ingreso', 'banca.clave-movil', 'clave-movil', 'banca.autenticacion'];

@Injectable({ providedIn: 'root' })
export class PrimerIngresoService {
  private readonly users = inject(UserDataService);
  private data: PrimerIngreso = {};
  /** The first screen after a login with unsigned terms. */
  private inicio?: StateName;

  constructor() {
    onSessionEnd(() => this.terminar());
  }

  /** The terms are not signed: the company may not operate yet. */
  get pendiente(): boolean {
    return !!this.inicio;
  }

  /** The screen that opens instead of `state` because of unsigned terms, if any. */
  enLugarDe(state: string): StateName | undefined {
    return ALLOWED.some((branch) => isWithin(state, branch)) ? undefined : this.inicio;
  }

  setData(answer: LoginAnswer): void {
    const { tipo, debeFirmarTyC, tieneByPassActivo, tokenJwtByPass, firmaItem, onboardingDigital } = answer;
    this.inicio = termsScreen(answer);
    const sFActivo = firmaItem?.estadoSegunfoFactor === 'ACTIVO';
    this.data = { tipo: String(tipo), debeFirmarTyC, tieneByPassActivo, tokenJwtByPass, sFActivo, onboardingDigital };
  }

  getData(): PrimerIngreso {
    return this.data;
  }

  /** The terms are signed: the rest of the session is like any other. */
  terminar(): void {
    this.data = {};
    this.inicio = undefined;
    if (this.users.user) this.users.user.firmaPrimerIngreso = null;
  }
}
