import { HttpClient, HttpHeaders } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ENV } from '../config/env';

type Values = Record<string, unknown>;

/** One backend action: what goes in, what comes out. */
export type Action<In, Out> = (...input: In extends void ? [] : [In]) => Promise<Out>;

interface ActionOptions {
  headers?: Record<string, string>;
}

export const JSON_TYPE = { 'Content-Type': 'application/json' };

/**
 * Declares the backend's actions, one line each. `:name` in a path is filled from the input, and left out without a
 * value; what is left of the input goes as the query of a GET or the JSON body of a POST.
 */
@Injectable({ providedIn: 'root' })
export class Api {
  private readonly http = inject(HttpClient);

  get<In, Out>(path: string, options: ActionOptions = {}): Action<In, Out> {
    return (...input) => {
      const { url, rest } = fill(path, input[0] as Values | undefined);
      return this.answer<Out>('GET', url, { params: texts(rest), headers: new HttpHeaders(options.headers) });
    };
  }

  post<In, Out>(path: string, options: ActionOptions = {}): Action<In, Out> {
    return (...input) => {
      const { url, rest } = fill(path, input[0] as Values | undefined);
      return this.answer<Out>('POST', url, { body: rest, headers: new HttpHeaders({ ...JSON_TYPE, ...options.headers }) });
    };
  }

  /** A file by its whole address, as the bytes that came. */
  file(url: string): Promise<Blob> {
    return this.answer<Blob>('GET', url, { responseType: 'blob' });
  }

  /** An empty answer is `undefined`. One that belongs to a session that has ended never comes: nobody is told. */
  private answer<Out>(method: string, url: string, options: object): Promise<Out> {
    return new Promise((resolve, reject) => {
      this.http.request(method, url, options).subscribe({ next: (body) => resolve((body ?? undefined) as Out), error: reject });
    });
  }
}

function fill(path: string, input: Values = {}): { url: string; rest: unknown } {
  if (Array.isArray(input)) return { url: ENV.endpoint.url + path, rest: input };
  const rest = { ...input };
  const filled = path.replace(/\/:(\w+)/g, (_, name: string) => {
    const value = rest[name];
    delete rest[name];
    return value === undefined ? '' : `/${encodeURIComponent(String(value))}`;
  });
  return { url: ENV.endpoint.url + filled, rest };
}

/** A list goes as its name repeated. */
function texts(query: unknown): Record<string, string | string[]> {
  const given = Object.entries(query as Values).filter(([, value]) => value !== undefined && value !== null);
  return Object.fromEntries(given.map(([name, value]) => [name, Array.isArray(value) ? value.map(String) : String(value)]));
}
