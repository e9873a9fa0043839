import { HttpBackend, HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ENV } from '../core/config/env';

/** How the server wraps its answers, which it writes as calls of a function: they are read, never run. */
const CALLBACK = 'respuesta';

/**
 * The token server. It is no part of the bank's backend: no credential goes there, and its failures are told by who
 * asked only.
 */
@Injectable({ providedIn: 'root' })
export class TokenServer {
  private readonly http = new HttpClient(inject(HttpBackend));

  /** The JSON value of the answer; undefined when what came is none. */
  async ask(query: Record<string, string>, timeout: number): Promise<unknown> {
    const params = { ...query, callback: CALLBACK };
    const text = await firstValueFrom(this.http.get(`${ENV.endpointVU.url}a.php`, { params, responseType: 'text', timeout }));
    const [, json] = text.match(new RegExp(`^\\s*${CALLBACK}\\(([^]*)\\);?\\s*$`)) ?? [];
    try {
      return JSON.parse(json);
    } catch {
      return undefined;
    }
  }
}
