import { Pipe, PipeTransform } from '@angular/core';
import { formatDay, timeOf } from '../calendar/dates';

/** "24/12/2026", of a moment in any of the bank's forms. */
@Pipe({ name: 'dia' })
export class DiaPipe implements PipeTransform {
  readonly transform = formatDay;
}

/** "08:53", in Buenos Aires. */
@Pipe({ name: 'hora' })
export class HoraPipe implements PipeTransform {
  readonly transform = timeOf;
}
