/*
 * Finds addresses in two steps: `sugerir` turns typed text into suggestions, and `detallar` turns
 * the `place_id` of one of them into address components. Callers pass the same `sessiontoken` to
 * both. Neither rejects when the request fails or takes too long, so callers must look at the
 * result and not wait for an error.
 */
import { HttpBackend, HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom, timeout } from 'rxjs';
import { ENV } from '../../core/config/env';
import { itemsDe } from '../../shared/list/listas';

export interface Lugar {
  address_components?: { long_name?: string; short_name?: string; types?: string[] }[] | null;
}

export interface Sugerencia {
  nombreNum: string;
  provincia: string;
  place_id: string;
}

/** The address search of the maps service. `HttpBackend` skips the interceptors: their headers and alerts are only for the bank. */
@Injectable({ providedIn: 'root' })
export class LugaresService {
  private readonly http = new HttpClient(inject(HttpBackend));

  async sugerir(input: string, sessiontoken: string): Promise<Sugerencia[]> {
    type Respuesta = { predictions?: { description?: string; place_id: string }[] };
    const respuesta = await this.get<Respuesta>('/autocomplete/json', { input, sessiontoken, components: 'country:AR' });
    return itemsDe(respuesta?.predictions).map(({ description, place_id }) => {
      // Splits at the first comma: "Mitre 100, Rosario, Santa Fe" gives "Mitre 100" and " Rosario,
      // Santa Fe", with the leading space kept.
      const [nombreNum, ...resto] = String(description ?? '').split(',');
      return { nombreNum, provincia: resto.join(','), place_id };
    });
  }

  async detallar(place_id: string, sessiontoken: string): Promise<Lugar | undefined> {
    type Respuesta = { status?: string; result?: Lugar };
    const respuesta = await this.get<Respuesta>('/details/json', { place_id, sessiontoken, fields: 'address_component' });
    // The service reports its own errors in the body, so an answer that arrives can still be a
    // failure. It gives undefined, like a failed request.
    return respuesta?.status === 'OK' ? respuesta.result : undefined;
  }

  /** Resolves with `undefined` if the request fails. */
  private get<T>(path: string, params: Record<string, string>): Promise<T | undefined> {
    const request = this.http.get<T>(ENV.cguMaps.urlPlace + path, { params: { ...params, key: ENV.cguMaps.apiKey } });
    // The time limit raises an error in the stream, which the same `catch` turns into undefined.
    return firstValueFrom(request.pipe(timeout(Number(ENV.timeouts.httpTimeout)))).catch(() => undefined);
  }
}
