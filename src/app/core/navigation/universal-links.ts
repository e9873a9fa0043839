/*
 * Leads a link that has opened the application to the accounts or to an order, depending on its
 * host and path. Each link waits 800 ms and then for `screenIsFree`, and only afterwards is the
 * session looked at, so a login during the wait counts. Links that match neither case are ignored.
 */
import { Injectable, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { Link, Platform } from '../../../platform/platform';
import { ModoDeepLinkService } from '../modo/modo-deep-link.service';
import { screenIsFree } from '../screen/guard';
import { PrimerIngresoService } from '../session/primer-ingreso.service';
import { UserService } from '../user/user.service';
import { BackButton } from './back-button';
import { NavigationService } from './navigation.service';

/** Links of the bank that open the application instead of a page. */
@Injectable({ providedIn: 'root' })
export class UniversalLinks {
  private readonly platform = inject(Platform);
  private readonly users = inject(UserService);
  private readonly navigation = inject(NavigationService);
  private readonly backButton = inject(BackButton);
  private readonly deepLinks = inject(ModoDeepLinkService);
  private readonly primerIngreso = inject(PrimerIngresoService);

  start(): void {
    this.platform.app.onLink((link) => setTimeout(() => this.follow(link), 800));
  }

  private async follow({ host, path, params }: Link): Promise<void> {
    await screenIsFree();
    // The host alone decides here, whatever the path. The other case also needs exactly this path.
    if (host === SETTINGS.links.openHome) this.openHome();
    else if (host === SETTINGS.links.vexomodo && path === '/pago-orvalenta') this.openPedido(params['id']);
  }

  /**
   * On iOS the tab is closed even without a session, but only a customer with a token is taken to
   * the accounts.
   */
  private openHome(): void {
    if (this.platform.installedOn === 'ios') this.platform.pages.closeTab();
    if (this.users.user.token) this.backButton.depart(() => this.navigation.go('banca.cuentas'));
  }

  /**
   * The id is acted on at once only with a token and no `pendiente`. Otherwise it is handed over
   * to be kept.
   */
  private openPedido(id: string): void {
    if (this.users.user.token && !this.primerIngreso.pendiente) this.deepLinks.ejecutarDeepLinkPedido(id);
    else this.deepLinks.guardarIdCupon(id);
  }
}
