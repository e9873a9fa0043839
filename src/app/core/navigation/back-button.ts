import { DestroyRef, Injectable, inject } from '@angular/core';
import type { BackButtonEvent } from '@ionic/core';
import { alertController, modalController } from '@ionic/core/components';
import { heard } from '../../../platform/heard';
import { Platform } from '../../../platform/platform';
import { LoadingService } from '../popup/loading.service';
import { isNewsUnread } from '../popup/news';
import { PopupService } from '../popup/popup.service';
import { DOUBLE_TAP, screenIsHeld } from '../screen/guard';
import { AuthService } from '../session/auth.service';
import { UserService } from '../user/user.service';
import { NavigationService } from './navigation.service';

/** Ionic's back button has the priority 100 for an open sheet and 99 for the menu, which close first. */
const PRIORITY = 98;
const ABOVE_MENU = 99.5;
const ABOVE_SHEETS = 101;
export const ABANDON = '¿Está seguro que desea abandonar la operación?';

/**
 * Sets what the back button does while the controller's screen shows, once sheets and alerts are closed. Call it in the
 * constructor. With `asks` the action asks the customer itself, so no question about lost input comes first.
 */
export function onBackButton(action: () => unknown, { asks = false } = {}): void {
  const button = inject(BackButton);
  button.whileShown(button.own, action);
  if (asks) button.asking.add(action);
}

/** What the phone's back button does, and the browser's. */
@Injectable({ providedIn: 'root' })
export class BackButton {
  private readonly loading = inject(LoadingService);
  private readonly popups = inject(PopupService);
  private readonly users = inject(UserService);
  private readonly auth = inject(AuthService);
  private readonly navigation = inject(NavigationService);
  private readonly app = inject(Platform).app;

  /** The actions that screens and their parts have set. The newest one counts. */
  readonly own = new Set<() => unknown>();
  readonly asking = new WeakSet<() => unknown>();
  /** Each returns whether leaving the screen would lose typed input. */
  readonly typed = new Set<() => unknown>();
  /** Lists whose rows can be ticked: the back button first unticks them, and only then leaves the screen. */
  readonly ticked = new Set<{ readonly items: readonly unknown[]; readonly oculta: boolean; vaciar(): void }>();
  /** Each returns whether an operation still has to be confirmed or signed. */
  readonly unconfirmed = new Set<() => unknown>();

  private get ticks() {
    return [...this.ticked].find(({ items }) => items.length);
  }

  private get losesTyped(): boolean {
    return !!this.ticks || [...this.typed].some((loses) => loses());
  }

  private get losesOperation(): boolean {
    return [...this.unconfirmed].some((waits) => waits());
  }

  /** Whether an action is running. It may move money, so the back button is ignored until the customer sees the result. */
  private get waiting(): boolean {
    return this.loading.visible || screenIsHeld();
  }

  start(): void {
    let pressed = -DOUBLE_TAP;
    document.addEventListener('ionBackButton', (event) => {
      const { detail } = event as BackButtonEvent;
      // The other handlers run inside this one, so only this one needs `heard`.
      detail.register(
        ABOVE_SHEETS,
        heard((next) => {
          const isSecond = performance.now() - pressed < DOUBLE_TAP;
          pressed = performance.now();
          if (!isSecond && !isNewsUnread() && !this.waiting) next();
        }),
      );
      // Ionic does not close a popup without `backdropDismiss`, and would close the menu below it instead.
      const overlays = [...document.querySelectorAll<HTMLIonAlertElement | HTMLIonModalElement>('ion-alert, ion-modal')];
      const asks = overlays.some(({ backdropDismiss }) => !backdropDismiss);
      detail.register(asks ? ABOVE_MENU : PRIORITY, () => this.press());
    });
  }

  whileShown<T>(list: Set<T>, item: T, owner = inject(DestroyRef)): void {
    list.add(item);
    owner.onDestroy(() => list.delete(item));
  }

  /** Leaves the screen, but asks first if that would lose typed input. */
  abandon(action: () => unknown, onNo?: () => unknown): void {
    if (this.losesTyped) this.ask(ABANDON, action, onNo);
    else void action();
  }

  /** Leaves for another part of the application, such as an entry of the side menu. Also asks if an operation still has to be confirmed. */
  depart(action: () => unknown): void {
    if (this.losesOperation) this.ask(ABANDON, action);
    else this.abandon(action);
  }

  async press(): Promise<void> {
    if (this.waiting) return;
    const popup = (await alertController.getTop()) ?? (await modalController.getTop());
    if (popup) {
      await popup.dismiss();
      return;
    }
    if (this.ticks?.oculta === false) return this.ticks.vaciar();
    const own = [...this.own].at(-1);
    if (own && this.asking.has(own)) own();
    else if (own) this.abandon(own);
    else await this.leave();
  }

  /** Leaves a screen that has not set its own action. */
  async leave(): Promise<void> {
    const { current } = this.navigation;
    const { token } = await this.users.getUserInformation();
    const exit = () => (token ? this.navigation.go('banca.cuentas') : this.leavePublic(current));
    if (current === 'banca.cuentas') this.ask('¿Está seguro que desea salir?', () => this.auth.logout());
    else if (token && current.includes('banca.primer-ingreso.tyc')) this.auth.logout();
    else this.depart(exit);
  }

  private leavePublic(current: string): void {
    if (current === 'login') this.app.exit();
    else this.navigation.go('login');
  }

  /** Does not wait for the answer, so that the back button works meanwhile. */
  private ask(question: string, onYes: () => unknown, onNo?: () => unknown): void {
    void this.popups.confirm(question).then((yes) => (yes ? onYes() : onNo?.()));
  }
}
