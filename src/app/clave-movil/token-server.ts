import { HttpBackend, HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ENV } from '../core/config/env';

/** The server answers with a call of this function (JSONP). The answer is only read, never run. */
const CALLBACK = 'respuesta';

/**
 * The token server, which is not part of the bank's backend. `HttpBackend` skips the interceptors: no credential is
 * sent, and only the caller shows a failure.
 */
@Injectable({ providedIn: 'root' })
export class TokenServer {
  private readonly http = new HttpClient(inject(HttpBackend));

  /** The JSON value of the answer, or undefined if it can't be read. */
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
