import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { ENV } from '../config/env';
import { NavigationService } from '../navigation/navigation.service';
import { PopupService } from '../popup/popup.service';
import { UserService } from '../user/user.service';
import type { Mandatos, TipoUsuario } from '../user/user.model';
import type { DeviceData } from './device-data.service';
import { IdleTimer } from './idle-timer';
import { LoginAnswer, LoginResource } from './login.resource';
import { PrimerIngresoService } from './primer-ingreso.service';

/** What the customer typed, with the collector's session. */
export interface LoginForm {
  tipo: TipoUsuario;
  numero: string | null;
  tipoDocumento: string;
  dni: string | null;
  password: string | null;
  usuario: string | null;
  hasUsuario: boolean;
  tokenFB?: string;
  customerSessionId?: string;
  parametrosLink?: string;
}

export interface Claves {
  vieja: string;
  nueva: string;
  repetida: string;
}

/** Whose password is changed: the refused login, as the password-change screen got it. */
export interface CambioClaveData {
  tipo: TipoUsuario;
  idAdherente?: string | number;
  idOperador?: string | number;
  tipoDocumento?: string;
  numeroDocumento?: string;
  numeroAdherente?: string;
  usuario?: string | null;
  customerSessionId?: string;
  parametrosLink?: string;
}

type Screen = [state: string, params?: object];

/** Opens and ends the session, and decides its first screen. */
@Injectable({ providedIn: 'root' })
export class AuthService {
  private readonly resource = inject(LoginResource);
  private readonly users = inject(UserService);
  private readonly idle = inject(IdleTimer);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly firstLogin = inject(PrimerIngresoService);
  private readonly platform = inject(Platform);

  async login(form: LoginForm, device: DeviceData): Promise<void> {
    const answer = await this.resource.save({
      numeroAdherente: form.numero,
      tipoDocumento: form.tipoDocumento,
      numeroDocumento: form.dni,
      clave: form.password,
      usuario: form.usuario,
      ...versions,
      ...device,
      idDispositivo: form.tokenFB,
      customerSessionId: form.customerSessionId,
      parametrosLink: form.parametrosLink,
    });
    const { tipo, tipoDocumento, usuario, hasUsuario } = form;
    const record = this.startSession({ tipo, tipoDocumento, usuario, hasUsuario, ...answer, mandatos: answer.alertaMandatos ?? undefined });
    this.navigation.go(...this.firstScreen(record, [
      [isNew(record.onboardingNuevaCuenta), 'banca.adhesion.vincularCuentas'],
      [!!record.cuentas && String(record.tipo) === '1', 'migrado'],
      [!!record.cuentas && this.users.user.tipo === 'empresa' && anyMandate(record.alertaMandatos), 'mandatos'],
    ])); // prettier-ignore
  }

  async cambiarClave(claves: Claves, data: CambioClaveData, device: DeviceData): Promise<void> {
    const { tipo, tipoDocumento, usuario } = data;
    const answer = await this.resource.cambioClave({
      idAdherente: data.idAdherente,
      idOperador: data.idOperador,
      tipoDocumento,
      numeroDocumento: data.numeroDocumento,
      numeroAdherente: data.numeroAdherente,
      usuario,
      claveVieja: claves.vieja,
      claveNueva: claves.nueva,
      claveRep: claves.repetida,
      ...versions,
      ...device,
      esVirtual: undefined,
      customerSessionId: data.customerSessionId,
      parametrosLink: data.parametrosLink,
    });
    const record = this.startSession({ tipo, tipoDocumento, usuario, ...answer });
    void this.popups.inform('La Contraseña se ha cambiado correctamente', 'Contraseña Cambiada');
    this.navigation.go(...this.firstScreen(record, [
      [!!record.cuentas && isNew(record.onboardingNuevaCuenta), 'banca.adhesion.vincularCuentas'],
      [!!record.cuentas && this.users.user.tipo === 'persona', 'migrado'],
    ])); // prettier-ignore
  }

  /** Ends the session here even where the bank can't be told. */
  async logout(): Promise<void> {
    await this.resource.logout().catch(() => undefined);
    this.users.removeUserInformation();
    this.navigation.go('login', { showProm: true });
  }

  /** Ends a session that has lasted its time, as `logout` does, and says why. */
  async expire(): Promise<void> {
    await this.resource.logout().catch(() => undefined);
    this.users.removeUserInformation();
    this.navigation.go('login');
    void this.popups.getAlert('Su sesión ha caducado, para continuar operando ingrese nuevamente.', 'Sesión Expirada');
  }

  isAuthorized(): boolean {
    return this.getToken() !== null;
  }

  getToken(): string | null {
    return this.users.getUserToken();
  }

  getMensajeBancamovil(): Promise<{ mensaje?: string }> {
    return this.resource.getMensajeBancamovil();
  }

  private startSession(answer: LoginAnswer): LoginAnswer {
    this.idle.watch();
    const { isAndroid, isIOS } = this.platform;
    if (isAndroid) answer.actualizaVersion = answer.versionAndroidActiva;
    else if (isIOS) answer.actualizaVersion = answer.versionIOSActiva;
    this.users.saveUserInformation(answer);
    return answer;
  }

  /** The first rule that applies decides; `own` are the rules in which login and password change differ. */
  private firstScreen(record: LoginAnswer, own: [applies: boolean, state: string][]): Screen {
    if (String(record.tipo) === '2' && record.debeFirmarTyC) {
      this.firstLogin.setData(record);
      return [`banca.primer-ingreso.tyc-${this.firstLogin.getData().sFActivo ? 'activo' : 'inactivo'}`];
    }
    if (String(record.tipo) === '2' && record.firmaPrimerIngreso) {
      return [`banca.primer-ingreso.tyc-${record.firmaPrimerIngreso.operadorAptoFirma ? 'inactivo' : 'firmantes-pendientes'}`];
    }
    const first = own.find(([applies]) => applies);
    if (first) return [first[1]];
    return ['banca.cuentas', { login: true, mensaje: record.cuentas ? null : record.mensajeCuentas }];
  }
}

const versions = { version: ENV.version.version, sdkVersionLink: ENV.linkURL.SDK_VERSION };

const isNew = (account: LoginAnswer['onboardingNuevaCuenta']) => !!account && account.visto !== true;

const anyMandate = (mandatos?: Mandatos | null) => !!(mandatos?.mandatosVencidos?.length || mandatos?.mandatosProximos?.length);
