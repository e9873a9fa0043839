import { Injectable, inject } from '@angular/core';
import { HookResult, RejectType, Transition, UIRouter } from '@uirouter/core';
import { Platform } from '../../../platform/platform';
import { LoadingService } from '../popup/loading.service';
import { UserDataService } from '../user/user-data.service';
import { NavigationService } from './navigation.service';
import { arrayTransactionalStates } from './transactional-states';

/** Every change of screen passes here: held behind the loading overlay, guarded, and remembered once it has landed. */
@Injectable({ providedIn: 'root' })
export class ScreenLoop {
  private readonly router = inject(UIRouter);
  private readonly navigation = inject(NavigationService);
  private readonly loading = inject(LoadingService);
  private readonly user = inject(UserDataService);
  private readonly storage = inject(Platform).storage;

  /** While set, changes of screen are not held. */
  cambio = false;
  private readonly held = new WeakSet<Transition>();

  start(): void {
    const { transitionService, stateService, urlService } = this.router;
    transitionService.onBefore({}, (change) => this.begin(change), { priority: 100 });
    transitionService.onSuccess({}, (change) => this.complete(change.to().name!));
    transitionService.onError({}, (change) => {
      const superseded = change.error().type === RejectType.SUPERSEDED;
      if (!this.held.has(change) && !superseded) this.loading.hide();
    });
    // Nobody waits for a change of screen, and one that is held or refused is no fault.
    stateService.defaultErrorHandler(() => undefined);
    urlService.listen();
  }

  /**
   * Held twice for 50 ms: the repeat starts before `cambio` is set and is held once more. Of two changes asked for
   * together the first therefore lands last, and is the screen that stays. A change that began in the address bar goes
   * on like any other: the router has meanwhile put the old address back, and there it stays.
   */
  private begin(change: Transition): HookResult {
    if (!this.cambio) {
      this.held.add(change);
      this.loading.show();
      const target = change.targetState();
      setTimeout(() => {
        const options = { ...target.options(), source: 'unknown', location: false } as const;
        void this.router.stateService.transitionTo(target.name(), target.params(), options);
        this.cambio = true;
      }, 50);
      return false;
    }
    const [to, from] = [change.to().name!, change.from().name!];
    const needsSession = to.includes('banca') && !from.includes('banca') && from !== 'cambioclave';
    if (!needsSession || this.user.user?.token) return undefined;
    this.navigation.go('login');
    return false;
  }

  private complete(state: string): void {
    this.loading.hide();
    if (arrayTransactionalStates.includes(state) && state === this.storage.get('lastState')) {
      this.navigation.go('banca.cuentas');
      return;
    }
    this.storage.set('lastState', state);
    this.cambio = false;
  }
}
