import { Component, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { SETTINGS } from '../../settings';
import { listen } from '../core/events/event.service';
import { ErrorBody } from '../core/http/error-body';
import { codeOf, reasonOf, takeReason } from '../core/http/outcome';
import { MediaService } from '../core/media/media.service';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { AuthService, LoginForm } from '../core/session/auth.service';
import { UserService } from '../core/user/user.service';
import type { TipoUsuario } from '../core/user/user.model';
import { whileShown } from '../core/while-shown';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { documentTypes } from '../shared/document-type/document-types';
import { FormsModule } from '../shared/form/forms.module';
import { HelpComponent } from '../shared/help/help.component';
import { pageScript } from '../shared/page-script';
import { PasswordComponent } from '../shared/password/password.component';
import { SelectorComponent } from '../shared/selector/selector.component';
import { AccesosComponent } from './accesos.component';
import { CollectorSession } from './collector-session';
import { EnlacesComponent } from './enlaces.component';
import { bankTypes, isComplete, sinCredenciales } from './login-form';
import { MarcoIngresoComponent } from './marco-ingreso.component';
import { PromocionDestacadaComponent } from './promocion-destacada.component';
import { UpdatePrompt } from './update-prompt';

const CONOCENOS = `${SETTINGS.publicSiteHost}/nuestrobanco/institucional/conocenos`;

export interface LoginParams {
  /** Why the last session ended. */
  message?: string;
  showProm?: boolean;
  update?: ErrorBody;
  /** The customer has finished an account opening and tapped the link about the bank: its web page opens. */
  accountState?: unknown;
}

/** The login screen. Every session starts and ends here. */
@Component({
  selector: 'login-view',
  imports: [
    AccesosComponent,
    EnlacesComponent,
    FormsModule,
    HelpComponent,
    MarcoIngresoComponent,
    NumberValidationDirective,
    PasswordComponent,
    PromocionDestacadaComponent,
    SelectorComponent,
  ],
  providers: [CollectorSession, UpdatePrompt],
  templateUrl: './views/login.html',
  styleUrl: './views/login.css',
})
export class LoginCtrl {
  private readonly auth = inject(AuthService);
  private readonly users = inject(UserService);
  private readonly collector = inject(CollectorSession);
  private readonly updatePrompt = inject(UpdatePrompt);
  private readonly popups = inject(PopupService);
  private readonly navigation = inject(NavigationService);
  private readonly storage = inject(Platform).storage;
  private readonly whileShown = whileShown();
  readonly params = screenParams<'login'>();
  readonly bankTypes = bankTypes;
  readonly documentTypes = documentTypes;

  readonly form: LoginForm = {
    ...sinCredenciales,
    tipo: 'empresa',
    tipoDocumento: '01',
    hasUsuario: this.storage.get<boolean>('hasUsuario') ?? false,
  };
  showUsuario = this.storage.get<boolean>('showUsuario') ?? false;

  constructor() {
    this.users.updateUserType('empresa');
    if (this.auth.isAuthorized()) this.users.removeUserInformation();
    pageScript();
    this.listenToRefusals();
    const { message, update, accountState } = this.params;
    if (message) setTimeout(() => this.popups.inform(message, 'Error de Login.'), 200);
    if (update) this.updatePrompt.show(update);
    if (accountState) inject(MediaService).openWebsite(CONOCENOS);
  }

  readonly login = oneAtATime(async () => {
    if (!isComplete(this.form)) {
      void this.popups.inform('Debe completar todos los datos.', 'Ingreso');
      return;
    }
    try {
      await this.auth.login(this.form, this.collector.data);
      this.form.password = '';
    } catch (fallo) {
      if (codeOf(fallo) === 11) this.navigation.go('migrado', { data: reasonOf(fallo) });
      else void this.popups.failure(fallo, undefined, 'Error de Login.');
    }
  });

  /** The form stays the one for companies until the bank answers whether persons may log in. */
  readonly elegirBanca = oneAtATime(async (tipo: TipoUsuario) => {
    if (tipo === 'persona') {
      const active = await this.whileShown(this.users.getFlagLogin('LOGIN_PERSONA')).catch(() => undefined);
      if (active === false) {
        this.navigation.go('bajaPersona');
        return;
      }
    } else void this.collector.start();
    Object.assign(this.form, { tipo, numero: '', usuario: null });
    this.users.updateUserType(tipo);
  });

  rememberHasUsuario(): void {
    this.form.usuario = null;
    this.storage.set('hasUsuario', this.form.hasUsuario);
  }

  rememberShowUsuario(): void {
    this.storage.set('showUsuario', this.showUsuario);
  }

  /** The interceptor reports most refused logins as events, handled here. `login` shows an error message for the others. */
  private listenToRefusals(): void {
    listen('session:errorLogin', (answer) => {
      this.clear();
      void this.popups.inform(takeReason(answer), 'Error de Login.');
    });
    listen('session:errorConnect', () => {
      this.clear();
      const text = 'El servicio de Banca Móvil no se encuentra disponible en este momento. Intente nuevamente más tarde.';
      setTimeout(() => this.popups.getAlert(text, 'Error de Login.'), 200);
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
      setTimeout(() => this.popups.inform(takeReason(answer), 'Error.'), 200);
    });
    listen('session:update', (answer) => {
      this.clear();
      this.updatePrompt.show(answer);
    });
    listen('application:paused', () => setTimeout(() => this.clear(), 500));
  }

  private changePassword(answer: ErrorBody): void {
    const { customerSessionId } = this.collector.data;
    this.navigation.go('cambioclave', { ...answer, tipo: this.form.tipo, customerSessionId });
  }

  private clear(): void {
    Object.assign(this.form, sinCredenciales);
  }
}
