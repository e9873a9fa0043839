import type { Type } from '@angular/core';

type Controller = () => Promise<Type<unknown>>;

/** A line of a feature's `*.states.ts`. `Params` is what its controller reads, `Given` what `go` must hand it. */
export class State<Params = NoParams, Given = Params> {
  declare readonly types: { params: Params; given: Given };
  defaults: object = {};
  forgotten: string[] = [];
  /** Where the customer is sent instead, if anywhere. */
  redirect: (params: Record<string, unknown>, from: string) => string | undefined = () => undefined;
  isPublic: (params: object) => boolean = () => false;

  constructor(
    readonly kind: 'screen' | 'branch',
    readonly url?: string,
    readonly controller?: Controller,
  ) {}

  /** Parameters that the screen has unless `go` hands it others. */
  preset<K extends keyof Params>(defaults: Pick<Params, K>): State<Params, Omit<Given, K> & Partial<Pick<Params, K>>> {
    this.defaults = defaults;
    return this as never;
  }

  /**
   * Sends a customer to another screen if this parameter is missing, for example after typing the address. Of several
   * parameters one is enough.
   */
  needs(param: (keyof Params & string) | (keyof Params & string)[], otherwise: string): this {
    return this.unless((params) => [param].flat().some((name) => params[name] != null), otherwise);
  }

  /** A parameter for one visit, such as a secret: it is missing when the customer comes back to the screen. */
  once(param: keyof Params & string): this {
    this.forgotten.push(param);
    return this;
  }

  /** For a later step of a flow: a customer who comes from elsewhere, or typed the address, is sent to another screen. */
  onlyFrom(flow: string, otherwise: string): this {
    return this.unless((_params, from) => isWithin(from, flow), otherwise);
  }

  private unless(fits: (...visit: Parameters<State['redirect']>) => boolean, otherwise: string): this {
    const { redirect } = this;
    this.redirect = (...visit) => redirect(...visit) ?? (fits(...visit) ? undefined : otherwise);
    return this;
  }

  /** Lets a public flow open this screen of `banca` without a session, if the parameters pass the test. Other screens still need one. */
  publicWhen(test: (params: Params) => boolean): this {
    this.isPublic = test as (params: object) => boolean;
    return this;
  }
}

/** A screen, with its address below that of its branch. Its code is a download of its own. */
export const screen = <Params extends object = NoParams>(url: string, controller: Controller) =>
  new State<Params>('screen', url, controller);

/**
 * Groups the screens whose names begin with the branch's name. Their addresses begin with its `url`; without one they have no
 * address. They show in the `<ui-view>` of `frame`, if given. Declare the branch's entry screen first: the first one is
 * downloaded ahead.
 */
export const branch = (url?: string, frame?: Controller) => new State<never>('branch', url, frame);

export type AnyState = Pick<State, 'kind' | 'url' | 'controller' | 'defaults' | 'forgotten' | 'redirect' | 'isPublic'>;
export type StateTable = Record<string, AnyState>;

/** Adds a public twin to each of the given states of `banca`. The twin's name lacks "banca.". */
export function withPublicTwins<T extends StateTable>(states: T) {
  const twins = Object.entries(states).map(([name, state]) => [name.replace(/^banca\./, ''), state]);
  return { ...states, ...Object.fromEntries(twins) } as T & { [N in keyof T as N extends `banca.${infer Twin}` ? Twin : never]: T[N] };
}

export const isWithin = (state: string, branch: string): boolean => state === branch || state.startsWith(`${branch}.`);

/** Every feature's states by name. `app.states.ts` fills it in, so that core imports no feature. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface States {}

export type StateName = keyof States;
type NoParams = Record<string, never>;
export type ParamsOf<N extends keyof States> = States[N]['types']['params'];
export type GivenTo<N> = N extends StateName ? States[N]['types']['given'] : never;

/** What follows the name in a call of `go`: parameters may be left out where the screen requires none. */
export type GoParams<N> = Record<never, never> extends GivenTo<N> ? [params?: GivenTo<N>] : [params: GivenTo<N>];
