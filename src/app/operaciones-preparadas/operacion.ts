/*
 * Decides from an operation's flags whether it can be signed, activated or opened, and writes its
 * amount; a missing flag counts as a refusal.
 */
import { formatCurrency } from '../shared/formats/importes';
import type { Operacion, OperacionPreparada } from './operaciones-preparadas.resource';

export const esFirmable = (op: OperacionPreparada): boolean =>
  !!(op.aptaFirma && op.operadorPerteneceAEsquema && op.operadorTienePermisoDeFirma);

export const esActivable = (op: OperacionPreparada): boolean => !!op.aptaActivacion;

export const tieneDetalle = (op: OperacionPreparada): boolean => !!(op.mostrarDetalle && op.operadorCuentaHabilitado);

/**
 * 'U$S' and '1.000,00' give 'U$S 1.000,00'. Without a symbol, `trim` removes the leading space;
 * without an amount the text is empty, with no lone symbol.
 */
export const conMoneda = (op: Pick<Operacion, 'monedaSimbolo' | 'importeTotal'>): string =>
  op.importeTotal ? `${op.monedaSimbolo ?? ''} ${formatCurrency(op.importeTotal)}`.trim() : '';

/** The amount of a prepared operation. It is only shown in pesos and dollars. */
export const importe = (op: Operacion): string => (op.monedaSimbolo === '$' || op.monedaSimbolo === 'U$S' ? conMoneda(op) : '');
