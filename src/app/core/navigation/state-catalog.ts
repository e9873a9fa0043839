import { Injectable, InjectionToken, Type, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { UIRouter } from '@uirouter/core';
import { AnyState, StateTable, isWithin } from './states';

/** `first` has the states of the first download. Each function in `later` downloads the states whose names have its key as first part. */
export const STATES = new InjectionToken<{ first: StateTable; later: Record<string, () => Promise<StateTable>> }>('states');

/** The component that creates a state's controller, and the token that gives it the controller's class. */
export const SCREEN_HOST = new InjectionToken<Type<unknown>>('screen host');
export const CONTROLLER = new InjectionToken<Type<unknown>>('controller');

const rootOf = (name: string) => name.split('.')[0];
const parentOf = (name: string) => name.split('.').slice(0, -1).join('.');
/** Returns ["a", "a.b", "a.b.c"] for "a.b.c". */
const pathTo = (name: string): string[] => (name ? [...pathTo(parentOf(name)), name] : []);

/** Finds the declared states and downloads their code. A state is registered with the router only when its code has arrived. */
@Injectable({ providedIn: 'root' })
export class StateCatalog {
  private readonly router = inject(UIRouter);
  private readonly declared = inject(STATES);
  private readonly host = inject(SCREEN_HOST);
  private readonly states = new Map(Object.entries(this.declared.first));
  private readonly pending = new Map(Object.entries(this.declared.later));

  /** If a flow's states can't be downloaded, every name in it counts as existing: the change of screen then reports the failure. */
  async has(name: string): Promise<boolean> {
    await this.loadTable(rootOf(name)).catch(() => undefined);
    return this.states.get(name)?.kind === 'screen' || this.pending.has(rootOf(name));
  }

  /** The screen, ready to be entered. Fails when its code can't be downloaded. */
  async load(name: string): Promise<AnyState> {
    await this.loadTable(rootOf(name));
    const state = this.states.get(name);
    if (state?.kind !== 'screen') throw new Error(`No screen is called ${name}`);
    const path = pathTo(name);
    const controllers = await Promise.all(path.map((step) => this.states.get(step)?.controller?.() ?? UIView));
    const { stateRegistry } = this.router;
    path.forEach((step, depth) => {
      const params = this.states.get(step)?.kind === 'screen' ? { given: null } : {};
      const declaration = { name: step, component: this.host, resolve: [{ provide: CONTROLLER, useValue: controllers[depth] }], params };
      if (!stateRegistry.get(step)) stateRegistry.register(declaration);
    });
    return state;
  }

  /** Finds the screen that has this address, and reads the parameters in the address. */
  async at(address: string): Promise<{ state: string; params: object } | undefined> {
    await Promise.all([...this.pending.keys()].map((root) => this.loadTable(root)));
    for (const [state, { kind }] of this.states) {
      const urls = pathTo(state).map((step) => this.states.get(step)?.url);
      if (kind !== 'screen' || urls.includes(undefined)) continue;
      const params = this.router.urlMatcherFactory.compile(urls.join('')).exec(address);
      if (params) return { state, params };
    }
    return undefined;
  }

  /**
   * The other screens and branches in a screen's branch, beginning with those declared after it. At the top level and in
   * `banca` only the next six, because the rest is the whole application.
   */
  beside(name: string): string[] {
    const names = new Set([...Object.keys(this.declared.later), ...this.states.keys()]);
    const siblings = [...names].filter((other) => parentOf(other) === parentOf(name));
    const place = siblings.indexOf(name);
    const all = [...siblings.slice(place + 1), ...siblings.slice(0, place)];
    return ['', 'banca'].includes(parentOf(name)) ? all.slice(0, 6) : all;
  }

  /** Fetches a screen, or the first screen of a branch. */
  async loadFirst(name: string): Promise<void> {
    await this.loadTable(rootOf(name));
    const first = [...this.states].find(([other, { kind }]) => kind === 'screen' && isWithin(other, name));
    if (first) await this.load(first[0]);
  }

  private async loadTable(root: string): Promise<void> {
    const table = await this.pending.get(root)?.();
    for (const [name, state] of Object.entries(table ?? {})) if (rootOf(name) === root) this.states.set(name, state);
    this.pending.delete(root);
  }
}
