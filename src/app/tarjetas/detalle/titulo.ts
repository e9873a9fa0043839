import { ultimosCuatro } from '../../shared/filters/cuentas';
import { titleCaseFilter } from '../../shared/filters/textos';

/** "Tarjeta Elena Vidal (1222)" */
export const tituloDe = (titular?: string, numero?: string) => `Tarjeta ${titleCaseFilter(titular)} (${ultimosCuatro(numero)})`;

export const simboloDe = (moneda?: string) => (moneda === 'pesos' ? '$' : moneda === 'dolares' ? 'U$D' : '');
