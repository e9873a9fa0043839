import { toCents } from '../core/money';
import { dayInWords, dayOf, formatDay, today } from '../shared/calendar/dates';
import { formatCurrency } from '../shared/formats/importes';
import type { Movimiento, MovimientosDelDia } from './movimiento.resource';

/** A day's movements as they are shown. */
export interface Dia {
  fecha: string;
  esHoy: boolean;
  movimientos: Movimiento[];
}

const importe = (texto?: string) => (toCents(texto) === 0 ? undefined : formatCurrency(texto));

export function leerDia({ fechaMovimientos, movimientos }: MovimientosDelDia): Dia {
  const dia = dayOf(fechaMovimientos);
  return {
    fecha: dayInWords(dia) || formatDay(fechaMovimientos),
    esHoy: dia === today(),
    movimientos: (movimientos ?? []).map(({ descripcion, credito, debito }) => ({
      descripcion,
      credito: importe(credito),
      // The template adds the minus sign, but some of the bank's debits already have one.
      debito: importe(debito)?.replace('-', ''),
    })),
  };
}
