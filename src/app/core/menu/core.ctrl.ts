import { NgTemplateOutlet } from '@angular/common';
import { Component, DestroyRef, inject } from '@angular/core';
import { IonMenu } from '@ionic/angular/ion-menu';
import { menuController } from '@ionic/core/components';
import { UIView } from '@uirouter/angular';
import { CONST_CORE } from '../config/const-core';
import { EventService, listen } from '../events/event.service';
import { AccesoModo } from '../modo/acceso-modo';
import { ModoBilleteraService, estadosBilletera } from '../modo/modo-billetera.service';
import { ModoPediService } from '../modo/modo-pedi.service';
import { BackButton } from '../navigation/back-button';
import { NavigationService } from '../navigation/navigation.service';
import { Prefetch } from '../navigation/prefetch';
import { isWithin } from '../navigation/states';
import { oneAtATime } from '../one-at-a-time';
import { SecurityDirective } from '../permissions/security.directive';
import { ViewcomponentDirective } from '../permissions/viewcomponent.directive';
import { CoverService } from '../popup/cover.service';
import { PopupService } from '../popup/popup.service';
import { MENU_FRAME } from '../screen/frame';
import { IconComponent } from '../screen/icon.component';
import { AuthService } from '../session/auth.service';
import { UserService } from '../user/user.service';
import { entryOpener } from './entry-opener';
import { MenuEntry, operations, services } from './menu-entries';
import { MenuService } from './menu.service';

/** The frame of the logged-in screens: shows the side menu, and handles the events that end the session. */
@Component({
  imports: [IconComponent, IonMenu, NgTemplateOutlet, SecurityDirective, UIView, ViewcomponentDirective],
  providers: [{ provide: MENU_FRAME, useExisting: CoreCtrl }],
  templateUrl: './views/core.html',
  styleUrl: './views/core.css',
})
export class CoreCtrl {
  private readonly auth = inject(AuthService);
  private readonly users = inject(UserService);
  private readonly popups = inject(PopupService);
  private readonly events = inject(EventService);
  private readonly billetera = inject(ModoBilleteraService);
  private readonly accesoModo = inject(AccesoModo);
  private readonly pedidos = inject(ModoPediService);
  private readonly menu = inject(MenuService);
  private readonly backButton = inject(BackButton);
  private readonly enter = entryOpener();
  readonly navigation = inject(NavigationService);
  readonly cover = inject(CoverService);

  private readonly wideScreen = matchMedia('(min-width: 992px)');
  /** On a wide screen the menu is always visible beside the content. Turning a tablet can change this. */
  wide = this.wideScreen.matches;
  /** Whether the menu has to close, after a tap on an entry or a change of screen. A menu that is still opening closes once it is open. */
  past = false;

  constructor() {
    const expired = 'Su sesión ha expirado. Vuelva a iniciar sesión para seguir operando';
    listen('session:expiredToken', () => this.sessionEnded(expired));
    listen('session:sessionEnded', (message) => this.sessionEnded(message || expired));
    listen('session:invalidToken', () => {
      this.auth.endSession();
      this.navigation.go('login', { message: 'El token de seguridad es inválido. Vuelva a iniciar sesión para seguir operando' });
    });
    listen('session:internalError', () =>
      this.navigation.go('login', { message: 'Ocurrió un problema interno. Vuelva a intentar más tarde' }),
    );
    listen('user:notAllowed', (text) =>
      this.popups.inform(text ?? 'Ud. no se posee los permisos necesarios para acceder a este servicio', 'Acceso denegado'),
    );
    listen('user:notAvailable', () => this.popups.inform(CONST_CORE.mensajeError.generico));
    listen('deep-link-pedido', ({ idCupon }) => this.backButton.depart(() => this.openPedido(idCupon)));
    listen('manejar-billetera-modo', (estado) => this.accesoModo.manejar(estado));
    inject(Prefetch).want(this.groups.flatMap(({ entries }) => entries.flatMap(({ state }) => state ?? [])));
    const turn = () => {
      this.wide = this.wideScreen.matches;
      // A change to the wide layout removes an open menu without `ionDidClose`. So unlock the content here, also for screen readers.
      this.cover.set(this, false);
      const content = document.getElementById('menuContent');
      content?.classList.remove('menu-content-open');
      content?.removeAttribute('aria-hidden');
    };
    this.wideScreen.addEventListener('change', turn);
    inject(DestroyRef).onDestroy(() => {
      this.wideScreen.removeEventListener('change', turn);
      this.cover.set(this, false);
    });
  }

  get user() {
    return this.users.user;
  }

  /** The company and its operator, or only the person if both are the same. */
  get names(): string[] {
    const { tipo, razonSocial, nombreOperador, apellidoOperador } = this.user;
    const operator = `${nombreOperador ?? ''} ${apellidoOperador ?? ''}`.trim();
    const words = (name: string | null) => name?.toLowerCase().split(/\s+/).sort().join();
    const isSame = tipo === 'persona' || words(razonSocial) === words(operator);
    return (isSame ? [operator || razonSocial] : [razonSocial, operator]).filter((name) => !!name) as string[];
  }

  /** False in the flows of a first login and of the mobile key, which have no menu. */
  get hasMenu(): boolean {
    return !['banca.primer-ingreso', 'banca.clave-movil'].some((flow) => isWithin(this.navigation.current, flow));
  }

  get groups(): { theme: string; entries: MenuEntry[] }[] {
    return [
      { theme: `banca-${this.user.tipo}`, entries: this.menu.offered(operations) },
      { theme: 'banca-publica', entries: this.menu.offered(services) },
    ];
  }

  open(entry: MenuEntry): void {
    this.backButton.depart(() => this.enter(entry));
    this.closeMenu();
  }

  closeMenu(): void {
    this.past = true;
    void menuController.close();
  }

  async logout(): Promise<void> {
    if (await this.popups.confirm('¿Está seguro que desea salir?')) this.auth.logout();
  }

  /**
   * Opens a payment request; `AccesoModo` handles a wallet that isn't active. Wrapped in `oneAtATime`, so that nothing can be
   * signed meanwhile.
   */
  private readonly openPedido = oneAtATime(async (idCupon: string): Promise<void> => {
    const estado = await this.billetera.getEstadoBilletera();
    if (estado !== estadosBilletera.activa) {
      this.events.broadcast('manejar-billetera-modo', estado);
      return;
    }
    try {
      const cupon = await this.pedidos.obtenerDatosPedido(idCupon);
      this.navigation.go('banca.modo.envia.detalle-envio', { cupon });
    } catch (failure) {
      void this.popups.failure(failure);
    }
  });

  private sessionEnded(message: string): void {
    this.users.removeUserInformation();
    this.navigation.go('login', { message });
  }
}
