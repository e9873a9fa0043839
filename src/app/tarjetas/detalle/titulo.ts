/*
 * Builds the short texts that name a card and mark a currency.
 */
import { ultimosCuatro } from '../../shared/formats/cuentas';
import { titleCaseFilter } from '../../shared/formats/textos';

/** "Tarjeta Elena Vidal (1222)" */
export const tituloDe = (titular?: string, numero?: string) => `Tarjeta ${titleCaseFilter(titular)} (${ultimosCuatro(numero)})`;

/**
 * An unknown or missing currency gives an empty string, not a default sign.
 */
export const simboloDe = (moneda?: string) => (moneda === 'pesos' ? '$' : moneda === 'dolares' ? 'U$D' : '');
