import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { EventService } from '../events/event.service';
import { inTime } from '../in-time';
import { NavigationService } from '../navigation/navigation.service';
import { LoadingService } from '../popup/loading.service';
import { PopupService } from '../popup/popup.service';
import { LoginResource } from '../session/login.resource';
import { onSessionEnd } from '../session/session-end';
import { UserService } from '../user/user.service';
import { wait } from '../wait';

const TEXT =
  'Falta una parte de la aplicación, y para seguir hay que cargar la página de nuevo. Vas a tener que volver a ingresar tus datos.';
/** Milliseconds in which the customer can read the text before the page reloads. */
const READ = 4000;
const STARTED_BY_THIS = 'versionNueva';

/**
 * Reloads the page if a part of the application can't be downloaded any more, mostly because the server has a new build. The
 * login is reloaded without a question, but not twice in a row; on other screens the customer has to agree.
 */
@Injectable({ providedIn: 'root' })
export class NewBuild {
  private readonly platform = inject(Platform);
  private readonly events = inject(EventService);
  private readonly loading = inject(LoadingService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly resource = inject(LoginResource);
  private readonly users = inject(UserService);
  private again = false;
  private telling = false;

  constructor() {
    onSessionEnd(() => (this.telling = false));
  }

  start(): void {
    const { session } = this.platform;
    this.again = !!session.get(STARTED_BY_THIS);
    session.remove(STARTED_BY_THIS);
    this.events.on('application:incomplete', () => void this.tell());
  }

  private async tell(): Promise<void> {
    if (this.telling) return;
    this.telling = true;
    while (this.loading.changingScreen) await wait(100);
    const asks = this.again || !['', 'login'].includes(this.navigation.current);
    const buttons = [{ text: 'Cancelar' }, { text: 'Aceptar', onTap: () => true }];
    // Use the browser's own dialogs if the missing part is the alert.
    const answer = this.popups.ask(TEXT, 'Aviso', asks ? buttons : []).closed.catch(() => (asks ? confirm(TEXT) : alert(TEXT)));
    if (await (asks ? answer : wait(READ).then(() => true))) await this.loadAnew();
    this.telling = false;
  }

  private async loadAnew(): Promise<void> {
    this.loading.show();
    if (this.users.getUserToken()) await inTime(this.resource.logout(), 2000).catch(() => undefined);
    this.platform.session.set(STARTED_BY_THIS, true);
    this.platform.app.loadAnew();
  }
}
