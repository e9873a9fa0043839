import { HttpClient, HttpContext, HttpContextToken } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ENV } from '../config/env';
import { ConnectivityMonitor } from '../connectivity/connectivity-monitor.service';
import { EventService } from '../events/event.service';
import { shownScreen } from '../screen/guard';
import { UserDataService } from '../user/user-data.service';
import { errorBody } from './error-body';
import { Lookup, PREPARED_OPERATIONS, doubtful, markDone, whereToLook } from './lost-answer';
import { mayBeDone, reasonOf, withoutHoles } from './outcome';

type Values = Record<string, unknown>;

/** One backend action: what goes in, what comes out. */
export type Action<In, Out> = (...input: In extends void ? [] : [In]) => Promise<Out>;

export interface ActionOptions {
  headers?: Record<string, string>;
  /** The screen stays usable meanwhile: no loading overlay. */
  quiet?: boolean;
  /** The answer is a file, returned as a `Blob`. */
  file?: boolean;
  /** Time limit in milliseconds, for answers that take the bank longer than usual. */
  timeLimit?: number;
}

interface PostOptions<In> extends ActionOptions {
  /** Builds the body if it is not just the input without the path's values. */
  body?: (input: In) => unknown;
  query?: (input: In) => object;
}

export const JSON_TYPE = { 'Content-Type': 'application/json' };
export const QUIET = new HttpContextToken(() => false);
export const TIME_LIMIT = new HttpContextToken(() => Number(ENV.timeouts.httpTimeout));
/** Marks a request sent by `note`: its failure is not shown. */
export const NOTE = new HttpContextToken(() => false);

/**
 * Declares the backend's actions, one line each. `:name` in a path is replaced by that field of the input, or removed if the
 * field has no value; the other fields become the query of a GET or the JSON body of a POST. An input that is a list or a
 * single value is the whole body; a text is sent without quotes.
 */
@Injectable({ providedIn: 'root' })
export class Api {
  private readonly http = inject(HttpClient);
  private readonly connectivity = inject(ConnectivityMonitor);
  private readonly events = inject(EventService);
  private readonly customer = inject(UserDataService);

  get<In, Out>(path: string, options: ActionOptions = {}): Action<In, Out> {
    return (...[input]) => {
      const { url, rest } = fill(path, input);
      return this.answer<Out>('GET', url, options, { params: asQuery(rest) });
    };
  }

  post<In, Out>(path: string, { body, query, ...options }: PostOptions<In> = {}): Action<In, Out> {
    const headers = { ...JSON_TYPE, ...options.headers };
    return (...[input]) => {
      const { url, rest } = fill(path, input);
      const content = { body: body ? body(input as In) : rest, params: asQuery(query?.(input as In) ?? {}) };
      return this.answer<Out>('POST', url, { ...options, headers }, content);
    };
  }

  /**
   * Wraps an action that creates, changes or deletes something at once. If its answer gets lost, the bank may have done it: an
   * alert sends the customer to `lookup` to check, and the promise never settles, so that the caller can't offer the step
   * again.
   */
  act<In, Out>(send: Action<In, Out>, lookup: Lookup, answer?: { hears: true }): Action<In, Out>;
  /** `speaks`: the caller reads in the answer what was done, so an empty answer counts as lost. Without `speaks` it counts as a success. */
  act<In, Out extends object | undefined>(send: Action<In, Out>, lookup: Lookup, answer: { speaks: true }): Action<In, Out>;
  act<In, Out>(send: Action<In, Out>, lookup: Lookup, answer: { speaks?: true; hears?: true } = {}): Action<In, Out> {
    const { speaks, hears } = answer;
    // With `hears` a lost answer rejects like any other failure: the caller reports it, or lets the customer try again.
    const isTold = (lost?: boolean) => lost && !hears && this.events.broadcast('operations:unanswered', lookup);
    /** The screen on which an answer got lost. */
    let lost: { on?: Element } | undefined;
    return (...input) => {
      const leaves = this.connectivity.isOnline();
      return new Promise((resolve, reject) => {
        send(...input).then(
          (answer) => {
            if (isTold(speaks && isBlank(answer))) return;
            markDone(lookup);
            resolve(answer);
          },
          (failure: object) => {
            const isLost = mayBeDone(failure);
            if (isTold(isLost)) return;
            if (isLost && leaves) lost = { on: shownScreen() };
            if (lost && lost.on === shownScreen()) {
              doubtful.add(failure);
              if (!isLost) addDoubt(failure, lookup);
            }
            reject(failure);
          },
        );
      });
    };
  }

  /**
   * Creates an operation. A company's operation may already wait for its signers when the answer gets lost, so it is sent with
   * `act`. A person's operation has no effect until it is signed.
   */
  create<In, Out extends object | undefined>(path: string, options: PostOptions<In> = {}): Action<In, Out> {
    const send = this.post<In, Out>(path, options);
    const forSigners = this.act(send, PREPARED_OPERATIONS, { speaks: true });
    return (...input) => (this.customer.user?.tipo === 'empresa' ? forSigners : send)(...input);
  }

  /** Sends the bank a note, such as a statistic, without waiting for the answer. */
  note<In>(path: string): (input: In) => void {
    return (input) => {
      const { url, rest } = fill(path, input);
      const context = new HttpContext().set(QUIET, true).set(NOTE, true);
      this.http.post(url, rest, { headers: JSON_TYPE, context }).subscribe({ error: () => undefined });
    };
  }

  /** Downloads the file at a complete address. */
  file(url: string): Promise<Blob> {
    return this.answer<Blob>('GET', url, { file: true });
  }

  /** An empty answer resolves to `undefined`. If the session has ended meanwhile, the promise never settles. */
  private answer<Out>(method: string, url: string, { headers, quiet = false, file, timeLimit }: ActionOptions, content = {}): Promise<Out> {
    const context = new HttpContext().set(QUIET, quiet);
    if (timeLimit) context.set(TIME_LIMIT, timeLimit);
    const request = this.http.request(method, url, { ...content, headers, context, responseType: file ? 'blob' : 'json' });
    return new Promise((resolve, reject) => request.subscribe({ next: (body) => resolve(withoutHoles(body) ?? undefined), error: reject }));
  }
}

/** Adds a warning to the reason of a refusal: the previous try may have reached the bank, and may be why this one is refused. */
function addDoubt(failure: object, lookup: Lookup): void {
  const mensaje = [reasonOf(failure), `El intento anterior pudo haber llegado al banco. ${whereToLook(lookup)}`]
    .filter(Boolean)
    .join('<br>');
  Object.assign(failure, { error: { ...errorBody(failure), mensaje } });
}

/** An answer in which no field has a value. */
const isBlank = (answer: unknown): boolean =>
  answer === undefined || (typeof answer === 'object' && Object.values(answer!).every((field) => field === null));

function fill(path: string, input: unknown = {}): { url: string; rest: object } {
  if (typeof input !== 'object' || Array.isArray(input)) return { url: ENV.endpoint.url + path, rest: input as object };
  const rest: Values = { ...input };
  const filled = path.replace(/\/:(\w+)/g, (_, name: string) => {
    const value = rest[name];
    delete rest[name];
    return value === undefined || value === null ? '' : `/${encodeURIComponent(String(value))}`;
  });
  return { url: ENV.endpoint.url + filled, rest };
}

/** Leaves out `null` and `undefined`, but sends empty texts. A list repeats its name for each value. */
export function asQuery(values: object): Record<string, string | string[]> {
  const given = Object.entries(values).filter(([, value]) => value !== undefined && value !== null);
  return Object.fromEntries(given.map(([name, value]) => [name, Array.isArray(value) ? value.map(String) : String(value)]));
}
