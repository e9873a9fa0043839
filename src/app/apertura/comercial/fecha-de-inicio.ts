import { dayOf, today } from '../../shared/calendar/dates';

/**
 * Validates a complete date. Corrects an impossible day, month or year only if the cursor is at the end: an edit in the
 * middle may be unfinished.
 */
export function revisarFecha(texto: string, alFinal = true): { texto: string; error?: string; valida?: true } {
  const [dia, mes, anio] = texto.split('/');
  if (alFinal && texto.length === 2 && (dia > '31' || dia === '00')) return { texto: `${dia[0]}1` };
  if (alFinal && texto.length === 5 && (mes > '12' || mes === '00')) return { texto: `${dia}/12` };
  if (texto.length !== 10) return { texto };
  const real = dayOf(texto);
  if (real > today()) return { texto, error: 'Debe ser inferior a la fecha actual' };
  if (anio < '1950') return { texto: alFinal ? `${dia}/${mes}/1950` : texto, error: 'Debe ser superior a 01/01/1950' };
  return real ? { texto, valida: true } : { texto, error: 'Fecha no válida.' };
}
