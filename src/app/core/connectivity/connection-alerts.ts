import { Injectable, inject } from '@angular/core';
import { CONST_CORE } from '../config/const-core';
import { EventService } from '../events/event.service';
import { Lookup, lostAnswerText } from '../http/lost-answer';
import { NavigationService } from '../navigation/navigation.service';
import { PopupService } from '../popup/popup.service';
import { UserService } from '../user/user.service';
import { ConnectivityMonitor } from './connectivity-monitor.service';

const publicScreens = ['login', 'cajerosysucursales.home', 'banca.promocion.listado', 'promocion.listado'];
const publicParts = ['banca.clave-movil.certificacion-cel-', 'qr'];
const publicBranches = [
  'banca.seguridad',
  'banca.whatsapp',
  'banca.claves',
  'banca.celular.bienvenida',
  'banca.clave-cajero-automatico.menu-tarjetas',
  'banca.turnosFiliales.home',
  'banca.cajerosysucursales.home',
  'banca.mesaayuda',
];

/** Tells the customer, once for all requests that fail together, that the bank can't be reached. */
@Injectable({ providedIn: 'root' })
export class ConnectionAlerts {
  private readonly connectivity = inject(ConnectivityMonitor);
  private readonly events = inject(EventService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly users = inject(UserService);
  private alert?: Promise<unknown>;

  start(): void {
    this.connectivity.startWatching();
    this.events.on('connection:error', () => {
      const { current } = this.navigation;
      const isPublic = publicScreens.includes(current) || publicParts.some((part) => current.includes(part));
      this.tell(CONST_CORE.mensajeError.genericoExtendido, 'Aviso', isPublic);
    });
    this.events.on('connection:disconnected', () => {
      const isPublic = publicBranches.some((branch) => this.navigation.current.startsWith(branch));
      this.tell('No posee conexión a internet. Verifique y vuelva a intentarlo', 'Sin conexión', isPublic);
    });
    this.events.on('operations:unanswered', (lookup) => void this.leadTo(lookup));
  }

  /** For whoever has just had a request fail after which "try again" is bad advice: the alert does not open. */
  withdraw(): void {
    if (this.alert) this.popups.withdraw(this.alert);
  }

  /** However the alert is left, it is for another screen: the one below would do it again. */
  private async leadTo(lookup: Lookup): Promise<void> {
    this.withdraw();
    const home: Lookup = { texto: 'Ir al inicio', state: this.users.user.token ? 'banca.cuentas' : 'login' };
    const ways = lookup.state ? [home, lookup] : [home];
    const buttons = ways.map((way) => ({
      text: way.texto,
      type: way === ways.at(-1) ? this.users.buttonClass : undefined,
      onTap: () => way,
    }));
    const { state, params } = ((await this.popups.ask(lostAnswerText(lookup), 'Aviso', buttons).closed) as Lookup | undefined) ?? home;
    this.navigation.forgetWay();
    this.navigation.go(state!, params);
  }

  private tell(text: string, title: string, isPublic: boolean): void {
    this.alert = this.popups.getAlert(text, title, [{ text: 'Aceptar', type: isPublic ? 'button-royal' : this.users.buttonClass }]);
  }
}
