import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { completed } from '../http/complete';
import { refusal } from '../http/outcome';
import { NavigationService } from '../navigation/navigation.service';
import { PopupService } from '../popup/popup.service';
import { PushNotificationsService } from '../push/push-notifications.service';
import { UserService } from '../user/user.service';
import type { TipoUsuario } from '../user/user.model';
import { DeviceDataService } from './device-data.service';
import { firstScreen } from './first-screen';
import { SessionTimer } from './session-timer';
import { LoginAnswer, LoginResource } from './login.resource';
import { PrimerIngresoService } from './primer-ingreso.service';

/** The fraud-detection collector's session during which the customer filled in the form. */
export interface CollectorData {
  customerSessionId?: string;
  parametrosLink?: 'Started' | 'Not Started';
}

/** What the customer typed. A cleared field is null. */
export interface LoginForm {
  tipo: TipoUsuario;
  /** The company's customer number ("número de adherente"). */
  numero: string | null;
  tipoDocumento: string;
  dni: string | null;
  password: string | null;
  /** The person's user name, where `hasUsuario` says that there is one. */
  usuario: string | null;
  hasUsuario: boolean;
}

export interface Claves {
  vieja: string;
  nueva: string;
  repetida: string;
}

/** The customer whose password is changed: the data of the refused login. */
export interface CambioClaveData extends CollectorData {
  tipo: TipoUsuario;
  idAdherente?: string | number;
  idOperador?: string | number;
  tipoDocumento?: string;
  numeroDocumento?: string;
  numeroAdherente?: string;
  usuario?: string | null;
}

/** Removes leading zeros, which old documents have: with them the bank would not find the customer. */
const asNumber = (digits: string | null) => digits && Number(digits);

/** Opens and ends the session. */
@Injectable({ providedIn: 'root' })
export class AuthService {
  private readonly resource = inject(LoginResource);
  private readonly device = inject(DeviceDataService);
  private readonly push = inject(PushNotificationsService);
  private readonly users = inject(UserService);
  private readonly sessionTimer = inject(SessionTimer);
  private readonly primerIngreso = inject(PrimerIngresoService);
  private readonly popups = inject(PopupService);
  private readonly navigation = inject(NavigationService);
  private readonly platform = inject(Platform);

  async login(form: LoginForm, collector: CollectorData): Promise<void> {
    const { tipo, tipoDocumento, usuario, hasUsuario } = form;
    const answer = await this.resource.save({
      numeroAdherente: asNumber(form.numero),
      tipoDocumento,
      numeroDocumento: asNumber(form.dni),
      clave: form.password,
      usuario,
      ...(await this.device.gather()),
      idDispositivo: this.push.tokenFB,
      ...collector,
    });
    const session = completed({ tipo, tipoDocumento, usuario, hasUsuario }, answer);
    this.startSession(session);
    this.push.subscribe(tipo).catch(() => undefined);
    this.navigation.go(...firstScreen(session, 'login'));
  }

  /** The bank answers a change of password like a login, so a session starts. */
  async cambiarClave(claves: Claves, data: CambioClaveData): Promise<void> {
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
      ...(await this.device.gather()),
      esVirtual: undefined,
      customerSessionId: data.customerSessionId,
      parametrosLink: data.parametrosLink,
    });
    const session = completed({ tipo, tipoDocumento, usuario }, answer);
    this.startSession(session);
    void this.popups.inform('La Contraseña se ha cambiado correctamente', 'Contraseña Cambiada');
    this.navigation.go(...firstScreen(session, 'cambioClave'));
  }

  logout(): void {
    this.endSession();
    this.navigation.go('login', { showProm: true });
  }

  /** Ends a session that has reached its time limit, and shows the reason. */
  expire(): void {
    this.endSession();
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

  private startSession(answer: LoginAnswer): void {
    if (!answer.token) throw refusal(answer);
    const { installedOn } = this.platform;
    const { versionAndroidActiva, versionIOSActiva } = answer;
    const actualizaVersion = installedOn ? { android: versionAndroidActiva, ios: versionIOSActiva }[installedOn] : answer.actualizaVersion;
    this.users.saveUserInformation({ ...answer, actualizaVersion, mandatos: answer.alertaMandatos ?? undefined });
    this.primerIngreso.setData(answer);
    this.sessionTimer.watch();
  }

  /** Removes the customer's data without waiting for the bank: the logout request already has the token. */
  endSession(): void {
    this.resource.logout().catch(() => undefined);
    this.users.removeUserInformation();
  }
}
