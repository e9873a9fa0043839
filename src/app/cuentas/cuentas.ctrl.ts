/*
 * Controls the accounts home: it starts the independent tasks of the screen, decides whether the
 * accounts must be requested, and gives the template its texts. The accounts stay in
 * CuentasService and the user in UserService; the getters derive their values from there on each
 * read, so an update shows without being copied here. The constructor starts its tasks without
 * waiting for them, and only the request for the accounts reports its failure through `avisar`.
 */
import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../settings';
import { keepFromAlert } from '../core/connectivity/untold';
import { reasonOf, takeReason } from '../core/http/outcome';
import { MediaService } from '../core/media/media.service';
import { entryOpener } from '../core/menu/entry-opener';
import { MenuService } from '../core/menu/menu.service';
import { ModoDeepLinkService } from '../core/modo/modo-deep-link.service';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { SecurityDirective } from '../core/permissions/security.directive';
import { ViewcomponentDirective } from '../core/permissions/viewcomponent.directive';
import { PopupService } from '../core/popup/popup.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { esPersonaFisica } from '../core/user/user.model';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { MensajeComponent } from '../mensajes-pantalla';
import { dayInWords, dayOf, timeOf } from '../shared/calendar/dates';
import { collectorContext } from '../shared/collector/collector-context';
import { CuentasService } from '../shared/cuenta/cuentas.service';
import { AccionesComponent } from '../shared/acciones/acciones.component';
import { titleCaseFilter } from '../shared/formats/textos';
import { FormsModule } from '../shared/form/forms.module';
import { VacioComponent } from '../shared/list/vacio.component';
import { pageScript } from '../shared/page-script';
import { accesosPie, accesosRapidos, menuContextual } from './accesos';
import { AvisosDeEntrada } from './avisos-de-entrada';
import { cuentaVisible } from './cuenta-visible';
import { DatosContactoComponent } from './datos-contacto.component';
import { FeDeVidaComponent } from './fe-de-vida.component';
import { MigracionComponent } from './migracion.component';
import { MostrarSaldos } from './mostrar-saldos';
import { TenenciasComponent } from './tenencias.component';

/**
 * What the navigation hands over to the home. Both fields may be missing, and then the constructor
 * requests the accounts.
 */
export interface CuentasParams {
  /** The message for a customer without accounts. */
  mensaje?: string | null;
  /** True after a login, whose answer usually contains the balances. */
  login?: boolean;
}

/** The accounts home. */
@Component({
  selector: 'cuentas-view',
  imports: [
    AccionesComponent,
    DatosContactoComponent,
    FeDeVidaComponent,
    FormsModule,
    IconComponent,
    MensajeComponent,
    MigracionComponent,
    ScreenComponent,
    SecurityDirective,
    TenenciasComponent,
    VacioComponent,
    ViewcomponentDirective,
  ],
  providers: [AvisosDeEntrada, MostrarSaldos],
  templateUrl: './views/cuentas.html',
  styleUrl: './views/cuentas.css',
})
export class CuentasCtrl {
  private readonly service = inject(CuentasService);
  private readonly users = inject(UserService);
  private readonly popups = inject(PopupService);
  private readonly menus = inject(MenuService);
  private readonly whileShown = whileShown();
  readonly media = inject(MediaService);
  readonly navigation = inject(NavigationService);
  readonly abrir = entryOpener();
  readonly saldos = inject(MostrarSaldos);
  readonly avisos = inject(AvisosDeEntrada);

  /**
   * Field initialisers run from top to bottom, and the `user` getter reads `users`, so both
   * injected services must stay above these lines. Legal persons get no quick links.
   */
  readonly accesosRapidos = this.user.esPersonaJuridica ? [] : this.menus.offered(accesosRapidos);
  readonly accesosPie = this.menus.offered(accesosPie);
  readonly menuContextual = this.menus.offered(menuContextual);
  tenencias = false;

  constructor() {
    pageScript();
    inject(ModoDeepLinkService).chequearPedidoDeepLink();
    void collectorContext('saldosConsolidados');
    void this.saldos.leer();
    const { login, mensaje } = screenParams<'banca.cuentas'>();
    // A missing `login` counts as false, which leaves out the wallet's notice and the general
    // ones.
    void this.avisos.mostrar(!!login);
    // Stored before the request starts, because `avisar` falls back on it when the request fails.
    if (mensaje) this.user.mensajeCuentas = mensaje;
    // After a login, a list of accounts or a message is answer enough. An empty list counts as a
    // list too; only if both are missing are the accounts requested again.
    if (login && (this.user.cuentas || mensaje)) return;
    this.whileShown(this.service.ponerAlDia()).catch((fallo) => this.avisar(fallo));
  }

  /**
   * Leaves out accounts whose `promocionesModo` is 1, as a number or as text. Each read builds new
   * objects, so compare the accounts by `id` and not by identity.
   */
  get cuentas() {
    return (this.service.getAll() ?? []).filter(({ promocionesModo }) => Number(promocionesModo) !== 1).map(cuentaVisible);
  }

  get user() {
    return this.users.user;
  }

  get saludo(): string {
    // A missing name counts as empty text, which keeps "undefined" out of the greeting.
    return titleCaseFilter(`${this.user.nombreOperador ?? ''} ${this.user.apellidoOperador ?? ''}`);
  }

  /**
   * Works on the parts of the text. "29/03/2026 02:30" gives the day 29, the month 03 and the hour
   * 2, and reads "Domingo 29/03 2:30 Am".
   */
  get ultimoIngreso(): string | undefined {
    const fecha = this.user.ultimoIngreso?.string;
    const [, mes, dia] = dayOf(fecha).split('-');
    // If no day can be read, the bank's text is shown as it came, or nothing if there is none.
    if (!dia) return fecha;
    const [hora, minutos] = timeOf(fecha).split(':');
    // Twelve-hour clock: hour 0 leaves the remainder 0 and becomes 12 am, 12 becomes 12 pm, and 15
    // becomes 3 pm.
    const reloj = `${Number(hora) % 12 || 12}:${minutos} ${Number(hora) < 12 ? 'am' : 'pm'}`;
    return titleCaseFilter(`${dayInWords(fecha).split(',')[0]} ${Number(dia)}/${mes} ${reloj}`);
  }

  /** The banner below the accounts, only for natural persons who may use the MODO wallet. */
  get banner(): { imagen: string; texto: string; url: string } | undefined {
    if (!this.user.puedeOperarModo || !esPersonaFisica(this.user)) return undefined;
    // Among natural persons, the type 'persona' gets the help centre and the others get the
    // promotions.
    return this.user.tipo === 'persona'
      ? { imagen: 'HubPromo2', texto: 'Centro de ayuda', url: `${SETTINGS.publicSiteHost}/bancaorvalenta-centrodeayuda/` }
      : { imagen: 'HubPromo', texto: 'Promociones MODO', url: `${SETTINGS.modoHost}/promos-banco?ids=orvalenta` };
  }

  /** Without accounts, the reason is shown in their place. The login's message stays if the bank gives no new reason. */
  private avisar(fallo: unknown): void {
    // Accounts on view stay there, and the failure goes to a popup. The getter is already
    // filtered, so a customer whose accounts are all left out is treated as having none.
    if (this.cuentas.length) return void this.popups.failure(fallo);
    keepFromAlert(fallo);
    // `takeReason` runs only when there is neither a reason from the bank nor an earlier message.
    this.user.mensajeCuentas = reasonOf(fallo) ?? this.user.mensajeCuentas ?? takeReason(fallo);
  }
}
