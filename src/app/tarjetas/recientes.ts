import { BankDate, instantOf } from '../shared/calendar/dates';
import { itemsDe } from '../shared/list/listas';

/** Sorts by date, the latest first. An entry without a readable date goes last. */
export const recientes = <T extends { fecha?: BankDate }>(movimientos?: T[]): T[] =>
  itemsDe(movimientos).sort((a, b) => (instantOf(b.fecha) || 0) - (instantOf(a.fecha) || 0));
