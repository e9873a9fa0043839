/*
 * Sends usage events and reads one switch, both at addresses under `/publico`.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';

interface EventoUso {
  codigo: string;
  componente: string;
}

@Injectable({ providedIn: 'root' })
export class StatisticsService {
  /**
   * Must stay above the fields that use it in their initialisers.
   */
  private readonly api = inject(Api);

  readonly sendEventStatistics = this.api.note<EventoUso>('/publico/evento/estadistica');
  /** Whether accounts can be opened online. */
  readonly getCorteControl = this.api.get<void, { onboardingHabilitado?: boolean }>('/publico/cortedecontrol');
}
