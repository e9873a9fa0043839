import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import { reasonOf } from '../../core/http/outcome';
import { dayOf } from './dates';

/** Bank holidays, as days "2026-12-24". */
@Injectable({ providedIn: 'root' })
export class FeriadosService {
  private readonly feriados = inject(Api).get<{ desde: string; hasta: string }, { fecha: number | string }[]>(
    '/privado/feriados/:desde/:hasta',
  );

  /** Never rejects: after a failure it returns the error message instead of the list. */
  async getAll(desde: Date | string, hasta: Date | string): Promise<string[] | string> {
    try {
      const feriados = await this.feriados({ desde: inPath(desde), hasta: inPath(hasta) });
      return feriados.map(({ fecha }) => dayOf(fecha));
    } catch (failure) {
      return reasonOf(failure) ?? 'Error de comunicación, intentelo mas tarde.';
    }
  }

  /** For calendars: if the request fails, no day is disabled. */
  async getDiasDeshabilitados(desde: Date | string, hasta: Date | string): Promise<string[]> {
    const feriados = await this.getAll(desde, hasta);
    return Array.isArray(feriados) ? feriados : [];
  }
}

const inPath = (day: Date | string) => (typeof day === 'string' ? day : dayOf(day)).replaceAll('-', '');
