import { Component, Input } from '@angular/core';
import { formatDay } from '../../shared/calendar/dates';
import { Criterio, EstadoFiltro, nombreDe } from './criterio';

/** Shows a list's current filter. Projected content follows it. */
@Component({
  selector: 'debin-criterio',
  template: `
    Desde: <b>{{ dia(criterio.fechaDesde) }}</b> Hasta: <b>{{ dia(criterio.fechaHasta) }}</b>
    @if (estados && criterio.estado !== 'TODOS') {
      Estado: <b>{{ nombreDe(estados, criterio.estado) }}</b>
    }
    <ng-content />
  `,
})
export class CriterioComponent {
  readonly nombreDe = nombreDe;

  @Input({ required: true }) criterio!: Criterio;
  @Input() estados?: EstadoFiltro[];

  /** "24/12/26" */
  dia(dia: string): string {
    return formatDay(dia).replace(/\d\d(\d\d)$/, '$1');
  }
}
