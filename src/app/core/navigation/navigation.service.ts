import { Injectable, inject } from '@angular/core';
import { Transition } from '@uirouter/core';
import { UserDataService } from '../user/user-data.service';
import { ScreenChanges } from './screen-changes';
import { StateCatalog } from './state-catalog';
import { GoParams, ParamsOf, StateName, States, isWithin } from './states';

/** Changes of screen, by the name of the state. */
@Injectable({ providedIn: 'root' })
export class NavigationService {
  private readonly changes = inject(ScreenChanges);
  private readonly catalog = inject(StateCatalog);
  private readonly user = inject(UserDataService);

  /** The name of the screen that shows. */
  get current(): string {
    return this.changes.current;
  }

  /** The name of the screen that showed before it. */
  get previous(): string {
    return this.changes.previous;
  }

  /** For a name that comes from the bank: nothing unless a screen has it. */
  async screenNamed(name: string): Promise<StateName | undefined> {
    return (await this.catalog.has(name)) ? (name as StateName) : undefined;
  }

  /** The parameters stay in memory. */
  go<N extends StateName>(state: N, ...[params]: GoParams<N>): void {
    void this.changes.change({ state, params: params ?? {} });
  }

  /**
   * To the screen that led here, or to one more `steps` before it, built anew from the parameters that it had. Where there
   * is none, to the home, without a session to the login.
   */
  back(steps = 1): void {
    const start = { state: this.user.getUserToken() ? 'banca.cuentas' : 'login', params: {} };
    const previous = this.changes.trail.at(-1 - steps);
    // What the login and the home were told on arrival is not told again.
    void this.changes.change(previous && !['login', 'banca.cuentas'].includes(previous.state) ? previous : start);
  }

  /** What the screens up to here were for is done: no way back leads into them. */
  forgetWay(): void {
    this.changes.trail = [];
  }

  /** For a screen with a public twin: of a state and its twin, the one on the side where the customer is. */
  twin<N extends string>(state: N): N | `banca.${N}` {
    return isWithin(this.current, 'banca') ? `banca.${state}` : state;
  }
}

/** The parameters that the screen of this name was entered with. To be called while its controller is being built. */
export function screenParams<N extends keyof States>(): ParamsOf<N> {
  return inject(Transition).params()['given'];
}
