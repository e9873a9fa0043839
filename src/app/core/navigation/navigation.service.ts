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

  /** The name of the screen that showed before the current one. */
  get previous(): string {
    return this.changes.previous;
  }

  /** Checks a name that comes from the bank: `undefined` if no screen has it. */
  async screenNamed(name: string): Promise<StateName | undefined> {
    return (await this.catalog.has(name)) ? (name as StateName) : undefined;
  }

  /** Opens a screen. Its parameters stay in memory and never appear in the address. */
  go<N extends StateName>(state: N, ...[params]: GoParams<N>): void {
    void this.changes.change({ state, params: params ?? {} });
  }

  /**
   * Goes back by one screen, or by `steps`, and builds that screen again with its old parameters. Without a previous screen it
   * goes to the accounts home, or without a session to the login.
   */
  back(steps = 1): void {
    const start = { state: this.user.getUserToken() ? 'banca.cuentas' : 'login', params: {} };
    const previous = this.changes.trail.at(-1 - steps);
    // The login and the home get no old parameters: they would show their message again.
    void this.changes.change(previous && !['login', 'banca.cuentas'].includes(previous.state) ? previous : start);
  }

  /** Clears the way back after a completed task, so that `back` can't return to its screens. */
  forgetWay(): void {
    this.changes.trail = [];
  }

  /** The name of a screen that also has a public twin: with "banca." if the customer is in `banca` now, otherwise without it. */
  twin<N extends string>(state: N): N | `banca.${N}` {
    return isWithin(this.current, 'banca') ? `banca.${state}` : state;
  }
}

/** The parameters that the screen of this name was entered with. To be called while its controller is being built. */
export function screenParams<N extends keyof States>(): ParamsOf<N> {
  return inject(Transition).params()['given'];
}
