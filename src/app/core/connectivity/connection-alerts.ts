import { Injectable, inject } from '@angular/core';
import { CONST_CORE } from '../config/const-core';
import { EventService } from '../events/event.service';
import { Lookup, lostAnswerText } from '../http/lost-answer';
import { NavigationService } from '../navigation/navigation.service';
import { LoadingService } from '../popup/loading.service';
import { ALERT_DELAY, PopupService } from '../popup/popup.service';
import { screenIsHeld } from '../screen/guard';
import { PrimerIngresoService } from '../session/primer-ingreso.service';
import { onSessionEnd } from '../session/session-end';
import { UserService } from '../user/user.service';
import { wait } from '../wait';
import { ConnectivityMonitor } from './connectivity-monitor.service';
import { isAnyUntold, replaceAlert } from './untold';

/**
 * Shows one alert for all requests that fail together because the bank can't be reached, unless a list, a result or another
 * alert shows their failures first.
 */
@Injectable({ providedIn: 'root' })
export class ConnectionAlerts {
  private readonly connectivity = inject(ConnectivityMonitor);
  private readonly events = inject(EventService);
  private readonly loading = inject(LoadingService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly primerIngreso = inject(PrimerIngresoService);
  private readonly users = inject(UserService);

  /** The alert about a lost answer is open: another alert would close it before the customer has read it. */
  private leading = false;

  constructor() {
    onSessionEnd(() => {
      replaceAlert();
      this.leading = false;
    });
  }

  start(): void {
    this.connectivity.startWatching();
    this.events.on('connection:error', () => {
      void this.tell(CONST_CORE.mensajeError.genericoExtendido, 'Aviso');
    });
    this.events.on('connection:disconnected', () => {
      void this.tell('No posee conexión a internet. Verifique y vuelva a intentarlo', 'Sin conexión');
    });
    this.events.on('operations:unanswered', (lookup) => void this.leadTo(lookup));
  }

  /** Every button of this alert opens another screen, because the customer could send the operation again on the current one. */
  private async leadTo(lookup: Lookup): Promise<void> {
    replaceAlert();
    const operates = this.users.user.token && !this.primerIngreso.pendiente;
    const home: Lookup = { texto: 'Ir al inicio', state: operates ? 'banca.cuentas' : 'login' };
    const ways = lookup.state ? [home, lookup] : [home];
    const buttons = ways.map((way) => ({ text: way.texto, onTap: () => way }));
    this.leading = true;
    const { closed } = this.popups.ask(lostAnswerText(lookup), 'Aviso', buttons);
    const { state, params } = ((await closed.finally(() => (this.leading = false))) as Lookup | undefined) ?? home;
    this.navigation.forgetWay();
    this.navigation.go(state!, params);
  }

  private async tell(text: string, title: string): Promise<void> {
    await wait(100);
    // Wait for the next screen or the running operation, which may show the failure itself. During a payment no alert may
    // suggest another try.
    while (this.loading.changingScreen || screenIsHeld()) await wait(100);
    if (this.leading) replaceAlert();
    if (isAnyUntold()) {
      // Ignore a failed download of the alert's own code: only another alert could report it.
      this.popups.getAlert(text, title).catch(() => undefined);
      await wait(ALERT_DELAY);
      replaceAlert();
    }
    this.connectivity.control = true;
  }
}
