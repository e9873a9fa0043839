import { Injectable, inject } from '@angular/core';
import { UIRouter } from '@uirouter/core';
import { Subject } from 'rxjs';
import { ConnectivityMonitor } from '../connectivity/connectivity-monitor.service';
import { EventService } from '../events/event.service';
import { takeDone } from '../http/lost-answer';
import { inTime } from '../in-time';
import { logFailure } from '../log';
import { LoadingService } from '../popup/loading.service';
import { holdScreen, releaseScreen } from '../screen/guard';
import { PrimerIngresoService } from '../session/primer-ingreso.service';
import { UserDataService } from '../user/user-data.service';
import { leaveInSilence } from '../typing/leave-field';
import { wait } from '../wait';
import { StateCatalog } from './state-catalog';
import { isWithin } from './states';
import { arrayTransactionalStates } from './transactional-states';

interface Visit {
  state: string;
  params: object;
  /** The customer typed the address in the browser. */
  typed?: boolean;
}

interface Target extends Visit {
  inside: boolean;
  forgotten: string[];
}

const HOLD = 100;
const DOWNLOAD_LIMIT = 30_000;

/** Makes every change of screen: shows the loading overlay while the code downloads, checks the access, and remembers the way back. */
@Injectable({ providedIn: 'root' })
export class ScreenChanges {
  private readonly router = inject(UIRouter);
  private readonly catalog = inject(StateCatalog);
  private readonly loading = inject(LoadingService);
  private readonly connectivity = inject(ConnectivityMonitor);
  private readonly events = inject(EventService);
  private readonly user = inject(UserDataService);
  private readonly primerIngreso = inject(PrimerIngresoService);

  /** The screens on the way to the current one, which is the last entry. */
  trail: Visit[] = [];
  /** The name of the screen that showed before the current one. */
  previous = '';
  /** Emits the name of each screen that has been entered. */
  readonly landed = new Subject<string>();
  /** Emits when a screen's code could not be downloaded. */
  readonly failed = new Subject<void>();
  /** Whether the current screen belongs to `banca` and is not used by a public flow. */
  private inside = false;
  /** The change in progress. Another one that follows at once is treated as a second tap. */
  private cambio?: { to: Visit; justAsked: boolean };

  get current(): string {
    return this.router.globals.current.name ?? '';
  }

  /** Of two changes requested together the first one counts, unless the second one opens the login, which ends the session. */
  async change(to: Visit): Promise<void> {
    if (this.cambio?.justAsked && (to.state !== 'login' || this.cambio.to.state === 'login')) return;
    const cambio = (this.cambio = { to, justAsked: !!this.current });
    const hold = cambio.justAsked && wait(HOLD).then(() => (cambio.justAsked = false));
    const done = takeDone();
    const release = holdScreen();
    leaveInSilence();
    this.loading.changingScreen = true;
    try {
      const [target] = await Promise.all([inTime(this.resolve(to), DOWNLOAD_LIMIT), hold]);
      if (this.cambio === cambio) await this.enter(target);
    } catch (failure) {
      logFailure('Change of screen', failure);
      if (this.cambio !== cambio) return;
      if (done) {
        // Block this screen until another one opens: its button would repeat the completed step.
        holdScreen();
        return void this.events.broadcast('operations:unanswered', done);
      }
      // Unblock the screen before `failed` emits. If it stays blocked, it waits for a lost answer, and `StartUp` opens the accounts
      // home.
      release();
      // Emit before the alert opens: `StartUp` may end the session, which closes every popup.
      this.failed.next();
      await this.connectivity.reportLost(failure);
    } finally {
      release();
      // The new screen may have started another change already in its constructor.
      if (this.cambio === cambio) {
        this.cambio = undefined;
        this.loading.changingScreen = false;
        releaseScreen();
      }
    }
  }

  /** Downloads the requested screen, or the one that replaces it. */
  private async resolve({ state, params: given, typed }: Visit): Promise<Target> {
    const screen = await this.catalog.load(state);
    const params = { ...screen.defaults, ...Object.fromEntries(Object.entries(given).filter(([, value]) => value !== undefined)) };
    const inside = isWithin(state, 'banca') && !screen.isPublic(params);
    const instead = this.guard({ state, params }, inside) ?? screen.redirect(params, typed ? '' : this.current);
    return instead ? this.resolve({ state: instead, params: {} }) : { state, params, inside, forgotten: screen.forgotten };
  }

  /** The screen to open instead, if the customer may not enter the requested one. */
  private guard({ state, params }: Visit, inside: boolean): string | undefined {
    const token = this.user.user?.token;
    if (inside && !this.inside && this.current !== 'cambioclave' && !token) return 'login';
    const unsigned = this.primerIngreso.enLugarDe(state);
    if (unsigned) return unsigned;
    // Opening the login ends the session. So a logged-in customer who leaves a public screen goes home, unless `login` gets parameters.
    const fromPublic = !['', 'login'].includes(this.current) && !isWithin(this.current, 'banca');
    const leavesPublic = state === 'login' && fromPublic && !Object.keys(params).length;
    const repeated = arrayTransactionalStates.includes(state) && state === this.current;
    return (leavesPublic && token) || repeated ? 'banca.cuentas' : undefined;
  }

  private async enter({ state, params, inside, forgotten }: Target): Promise<void> {
    // Returning to an earlier screen removes the screens after it from the way back. The login and the home clear it.
    const again = ['login', 'banca.cuentas'].includes(state) ? 0 : this.trail.findIndex((visit) => visit.state === state);
    // After `forgetWay`, build the screen again even if it already shows: the router would keep it as it is.
    const reload = this.trail.length ? undefined : state;
    const kept = Object.fromEntries(Object.entries(params).filter(([name]) => !forgotten.includes(name)));
    this.trail = [...(again < 0 ? this.trail : this.trail.slice(0, again)), { state, params: kept }];
    this.inside = inside;
    this.previous = this.current;
    // With `location: false`, the address bar and the browser's history don't change.
    await this.router.stateService.go(state, { given: params }, { inherit: false, location: false, reload });
    this.landed.next(state);
  }
}
