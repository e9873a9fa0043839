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
  /** Nothing in the application has led there. */
  typed?: boolean;
}

interface Target extends Visit {
  inside: boolean;
  forgotten: string[];
}

const HOLD = 100;
const DOWNLOAD_LIMIT = 30_000;

/** Every change of screen passes here: held behind the loading overlay while its code comes, guarded, and remembered. */
@Injectable({ providedIn: 'root' })
export class ScreenChanges {
  private readonly router = inject(UIRouter);
  private readonly catalog = inject(StateCatalog);
  private readonly loading = inject(LoadingService);
  private readonly connectivity = inject(ConnectivityMonitor);
  private readonly events = inject(EventService);
  private readonly user = inject(UserDataService);
  private readonly primerIngreso = inject(PrimerIngresoService);

  /** The way to the screen that shows, which is its last entry. */
  trail: Visit[] = [];
  /** The name of the screen that showed before this one. */
  previous = '';
  /** Tells the name of each screen that has been entered. */
  readonly landed = new Subject<string>();
  /** Tells of a change whose code could not be downloaded. */
  readonly failed = new Subject<void>();
  /** The screen that shows is one of `banca`, and not there for a public flow. */
  private inside = false;
  /** The change on its way. A second one that follows at once is a second tap. */
  private cambio?: { to: Visit; justAsked: boolean };

  get current(): string {
    return this.router.globals.current.name ?? '';
  }

  /** Of two changes asked for together the first one counts, unless the second ends the session. */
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
        // Until another screen shows: this one would do it again.
        holdScreen();
        return void this.events.broadcast('operations:unanswered', done);
      }
      // A screen that is held from here on waits for a lost answer, and is left.
      release();
      // This may end the session, which would take the alert along.
      this.failed.next();
      await this.connectivity.reportLost(failure);
    } finally {
      release();
      // A screen may send the customer on while it is being built.
      if (this.cambio === cambio) {
        this.cambio = undefined;
        this.loading.changingScreen = false;
        releaseScreen();
      }
    }
  }

  /** Where a change really leads, with the code of that screen at hand. */
  private async resolve({ state, params: given, typed }: Visit): Promise<Target> {
    const screen = await this.catalog.load(state);
    const params = { ...screen.defaults, ...Object.fromEntries(Object.entries(given).filter(([, value]) => value !== undefined)) };
    const inside = isWithin(state, 'banca') && !screen.isPublic(params);
    const instead = this.guard({ state, params }, inside) ?? screen.redirect(params, typed ? '' : this.current);
    return instead ? this.resolve({ state: instead, params: {} }) : { state, params, inside, forgotten: screen.forgotten };
  }

  /** The screen that a customer is let into instead of the one asked for, if it isn't that. */
  private guard({ state, params }: Visit, inside: boolean): string | undefined {
    const token = this.user.user?.token;
    if (inside && !this.inside && this.current !== 'cambioclave' && !token) return 'login';
    const unsigned = this.primerIngreso.enLugarDe(state);
    if (unsigned) return unsigned;
    // The login would end the session: unless that is told a reason, the way out of a public screen leads home.
    const fromPublic = !['', 'login'].includes(this.current) && !isWithin(this.current, 'banca');
    const leavesPublic = state === 'login' && fromPublic && !Object.keys(params).length;
    const repeated = arrayTransactionalStates.includes(state) && state === this.current;
    return (leavesPublic && token) || repeated ? 'banca.cuentas' : undefined;
  }

  private async enter({ state, params, inside, forgotten }: Target): Promise<void> {
    // A screen met again ends what lay between, and the login and the home end every flow.
    const again = ['login', 'banca.cuentas'].includes(state) ? 0 : this.trail.findIndex((visit) => visit.state === state);
    // After a way that is done with, the screen that shows already is built anew like any other.
    const reload = this.trail.length ? undefined : state;
    const kept = Object.fromEntries(Object.entries(params).filter(([name]) => !forgotten.includes(name)));
    this.trail = [...(again < 0 ? this.trail : this.trail.slice(0, again)), { state, params: kept }];
    this.inside = inside;
    this.previous = this.current;
    // The address bar and the browser's history never learn the way through the application.
    await this.router.stateService.go(state, { given: params }, { inherit: false, location: false, reload });
    this.landed.next(state);
  }
}
