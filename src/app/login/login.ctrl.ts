import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { SETTINGS } from '../../settings';
import { Platform } from '../../platform/platform';
import { CONST_CORE } from '../core/config/const-core';
import { SqliteWrapService } from '../core/database/sqlite-wrap.service';
import { listen } from '../core/events/event.service';
import { ErrorBody, errorBody } from '../core/http/error-body';
import { MediaService } from '../core/media/media.service';
import { ModalComponent } from '../core/modal/modal.component';
import { IfStateDirective } from '../core/navigation/if-state.directive';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { pageScript } from '../core/page-script';
import { PopupService } from '../core/popup/popup.service';
import { PushNotificationsService } from '../core/push/push-notifications.service';
import { IconComponent } from '../core/screen/icon.component';
import { AuthService, LoginForm } from '../core/session/auth.service';
import { DeviceDataService } from '../core/session/device-data.service';
import { StatisticsService } from '../core/statistics/statistics.service';
import { UserDataService } from '../core/user/user-data.service';
import { UserService, buttonClass } from '../core/user/user.service';
import type { TipoUsuario } from '../core/user/user.model';
import { whileShown } from '../core/while-shown';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { documentTypes } from '../shared/document-type/document-types';
import { HelpComponent } from '../shared/help/help.component';
import { PasswordComponent } from '../shared/password/password.component';
import { SelectorComponent } from '../shared/selector/selector.component';
import { CollectorSession } from './collector-session';
import { bankTypes, isComplete, noCredentials } from './login-form';
import { LoginFrameComponent } from './login-frame.component';
import { PromocionDestacadaComponent } from './promocion-destacada.component';
import { UpdatePrompt } from './update-prompt';

interface LoginParams {
  /** Why the last session ended. */
  message: string | null;
  showProm: boolean | null;
  update: ErrorBody | null;
  /** An account opening has just finished. */
  accountState: unknown;
}

@Component({
  selector: 'login-view',
  imports: [
    FormsModule, HelpComponent, IconComponent, IfStateDirective, LoginFrameComponent, ModalComponent, NumberValidationDirective, PasswordComponent,
    PromocionDestacadaComponent, SelectorComponent,
  ], // prettier-ignore
  providers: [CollectorSession, UpdatePrompt],
  templateUrl: './views/login.html',
  styleUrl: './views/login.css',
})
export class LoginCtrl {
  private readonly auth = inject(AuthService);
  private readonly users = inject(UserService);
  private readonly userData = inject(UserDataService);
  private readonly device = inject(DeviceDataService);
  private readonly database = inject(SqliteWrapService);
  private readonly push = inject(PushNotificationsService);
  private readonly statistics = inject(StatisticsService);
  private readonly popups = inject(PopupService);
  private readonly media = inject(MediaService);
  private readonly collector = inject(CollectorSession);
  private readonly storage = inject(Platform).storage;
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly isWebView = inject(Platform).isNative;
  readonly params = screenParams<LoginParams>();
  readonly bankTypes = bankTypes;
  readonly documentTypes = documentTypes;

  readonly form: LoginForm = {
    ...noCredentials,
    tipo: 'empresa',
    tipoDocumento: this.users.user.tipoDocumento ?? '01',
    hasUsuario: this.storage.get<boolean>('hasUsuario') ?? false,
  };
  showUsuario = this.storage.get<boolean>('showUsuario') ?? false;
  solicitudCuenta = false;

  constructor() {
    this.userData.updateUserType('empresa');
    if (this.auth.isAuthorized()) this.users.removeUserInformation();
    pageScript();
    this.listenToRefusals();
    const { message, update, accountState } = this.params;
    if (message) setTimeout(() => this.say(message), 200);
    if (update) inject(UpdatePrompt).show(update);
    if (accountState) this.media.openWebsite(CONST_CORE.urlConocenos);
    setTimeout(() => void this.collector.open(() => this.form.tipo === 'empresa'), 500);
  }

  readonly login = oneAtATime(async () => {
    if (!isComplete(this.form)) {
      this.say('Debe completar todos los datos.', 'Ingreso');
      return;
    }
    const { tokenFB } = this.push;
    try {
      const form = { ...this.form, ...this.collector.session, tokenFB };
      await this.auth.login(form, await this.device.gather());
      this.push.subscribe(form.tipo).catch(() => undefined);
      this.form.password = '';
    } catch (failure) {
      const { codigoError, mensaje } = errorBody(failure);
      if (Number(codigoError) === 11) this.navigation.go('migrado', { data: mensaje });
    }
  });

  async chooseBankType(tipo: TipoUsuario): Promise<void> {
    if (tipo === 'persona') {
      const answer = await this.whileShown(this.users.getFlagLogin('LOGIN_PERSONA')).catch(() => undefined);
      if (answer?.data?.active === false) {
        this.navigation.go('bajaPersona');
        return;
      }
    } else {
      void this.collector.start();
    }
    Object.assign(this.form, { tipo, numero: '', usuario: '' });
    this.userData.updateUserType(tipo);
  }

  setLocalStorage(): void {
    this.form.usuario = '';
    this.storage.set('hasUsuario', this.form.hasUsuario);
  }

  setShowUsuarioLocalStorage(): void {
    this.storage.set('showUsuario', this.showUsuario);
  }

  goToSuggestion(): void {
    this.media.openWebsite(`${SETTINGS.publicSiteHost}/personas/asalariados/medios-automaticos/seguridad-en-los-medios-automaticos`);
  }

  abrirBeneficios(): void {
    this.media.openWebsite(CONST_CORE.urlBeneficios);
  }

  async goToClaveMovil(): Promise<void> {
    const hasSeed = await this.database.getSeed().then(this.database.existsSeed, () => false);
    this.navigation.go(hasSeed ? 'clave-movil.generar-token' : 'clave-movil.acerca-de');
  }

  /** Each choice of the new-account sheet is counted before it leads on. */
  async solicitar(codigo: 'OB_SOLICITAR_CUENTA' | 'OB_SOLICITAR_CLAVE', state: string): Promise<void> {
    this.solicitudCuenta = false;
    try {
      await this.statistics.sendEventStatistics({ codigo, componente: 'OB' });
      this.navigation.go(state);
    } catch (failure) {
      this.navigation.go('cuentas-comerciales.error', { error: errorBody(failure) });
    }
  }

  private listenToRefusals(): void {
    const updatePrompt = inject(UpdatePrompt);
    listen('session:errorLogin', ({ mensaje = '' }) => {
      this.clear();
      this.say(mensaje);
    });
    listen('session:errorConnect', () => {
      this.clear();
      const text = 'El servicio de Banca Móvil no se encuentra disponible en este momento. Intente nuevamente más tarde.';
      setTimeout(() => void this.popups.getAlert(text, 'Error de Login.'), 200);
    });
    listen('session:userBlocked', () => this.navigation.go('claveBloqueada'));
    listen('session:passExpired', (answer) => {
      const { tipoDocumento, usuario } = this.form;
      this.changePassword({ ...answer, tipoDocumento, usuario });
    });
    listen('session:firstPass', (answer) => {
      if (this.form.tipo === 'persona') {
        this.changePassword(answer);
        return;
      }
      this.clear();
      setTimeout(() => this.say(answer.mensaje ?? '', 'Error.'), 200);
    });
    listen('session:update', (answer) => {
      this.clear();
      updatePrompt.show(answer);
    });
    listen('application:paused', () => setTimeout(() => this.clear(), 500));
  }

  private changePassword(answer: ErrorBody): void {
    const { customerSessionId } = this.collector.session;
    this.navigation.go('cambioclave', { ...answer, tipo: this.form.tipo, customerSessionId });
  }

  private clear(): void {
    Object.assign(this.form, noCredentials);
  }

  private say(message: string, title = 'Error de Login.'): void {
    void this.popups.getAlert(message, title, [{ text: 'Aceptar', type: buttonClass(this.form.tipo) }]);
  }
}
