import { Pipe, PipeTransform } from '@angular/core';
import { BankDate, formatDay, timeOf } from '../shared/calendar/dates';

/** The symbol of the currency codes "032" and "840", which may also be numbers. */
export const simboloDe = (moneda?: string | number): string => ({ 32: '$', 840: 'U$S' })[Number(moneda)] ?? '';

@Pipe({ name: 'disponible' })
export class DisponiblePipe implements PipeTransform {
  transform(valor: string | number | null | undefined): string {
    return String(valor ?? '').trim() || 'No disponible';
  }
}

/** "24/12/2026 08:53hs" */
@Pipe({ name: 'diaYHora' })
export class DiaYHoraPipe implements PipeTransform {
  transform(momento: BankDate): string {
    const hora = timeOf(momento);
    return hora && `${formatDay(momento)} ${hora}hs`;
  }
}
