/*
 * Chooses the limit for a transfer from the bank's texts and turns it into a caption and a number.
 * Each candidate may be missing, and the next one then takes its place, down to the fixed
 * `limiteUsual`.
 */
import { formatAmount, toCents } from '../core/money';
import { formatDay, today } from '../shared/calendar/dates';
import { itemsDe } from '../shared/list/listas';
import type { Limite } from '../shared/monto/monto.component';
import type { Limites } from '../shared/resources/contrato.resource';

/** Limit if the bank sends none. */
export const limiteUsual: Limite = { maximo: 10000 };

/** How much may be transferred today: the transitory limit on its day, else the daily one. */
export function limiteDe(simboloMoneda: string, limites?: Limites): Limite {
  const hoy = today();
  const { fechaDisponibilidad, limitePesos, limiteDolar } = limites?.limiteTransitorio ?? {};
  // Any symbol other than "$" takes the dollar limit. A missing amount is falsy, so the daily
  // limit applies even on that day.
  const transitorio = fechaDisponibilidad === hoy && (simboloMoneda === '$' ? limitePesos : limiteDolar);
  if (transitorio) return limite(transitorio, `Límite transitorio del día ${formatDay(hoy)}:`);
  return limiteDiario(simboloMoneda, limites) ?? limiteUsual;
}

export function limiteDiario(simboloMoneda: string | undefined, limites?: Limites): Limite | undefined {
  const diario = itemsDe(limites?.limites).find(({ monedaSimbolo }) => monedaSimbolo === simboloMoneda)?.monto;
  return diario ? limite(diario, 'Límite diario') : undefined;
}

/**
 * The maximum goes through whole cents: "1.234,56" becomes 123456 and then 1234.56.
 */
const limite = (texto: string, textoLimite: string): Limite => ({ limite: formatAmount(texto), textoLimite, maximo: toCents(texto) / 100 });
